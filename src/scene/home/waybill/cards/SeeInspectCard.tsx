/*
 * Shows up to two tiles, loading and unloading, for the inspections found among a waybill's
 * records. The fixed list of kinds is matched against the records, so the tiles keep its order
 * however the records are sorted. A press on a tile opens the details with the very record that
 * was matched, without fetching it here.
 */
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { join, type Absent } from '@/components/card/cardFields';
import { CardTextStyles } from '@/components/card/CardTextStyles';
import { InfoCard } from '@/components/card/InfoCard';
import { CarEvaluateTypeEnum } from '@/config/enums/inspection';
import { InspectionImages } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import type { CarEvaluateRecord } from '@/services/bill/consignment';

/**
 * `as const` keeps each name a literal, which `text` needs in order to accept it as a key. A
 * further kind added here gets its tile with no other change.
 */
const kinds = [
  { type: CarEvaluateTypeEnum.ZhuangChe, name: 'manage.veh_98', icon: InspectionImages.load_icon },
  { type: CarEvaluateTypeEnum.ShouChe, name: 'manage.veh_99', icon: InspectionImages.unload_icon },
] as const;

/** The inspections that a waybill's vehicle has had. */
export function SeeInspectCard({ inspections }: { inspections: readonly CarEvaluateRecord[] | Absent }) {
  // `flatMap` filters and pairs in one step: a kind without a record adds an empty array and
  // vanishes. With an unloading record alone, the result is one tile, and its `inspection` is
  // known to be defined.
  const tiles = kinds.flatMap((kind) => {
    // The first record of a kind wins, and later ones of the same kind aren't shown. Absent
    // `inspections` give undefined for both kinds.
    const inspection = inspections?.find(({ carEvaluateType }) => carEvaluateType === kind.type);
    return inspection ? [{ ...kind, inspection }] : [];
  });
  // Keeps an empty card with nothing but a title off the screen.
  if (tiles.length === 0) return null;
  return (
    <InfoCard title={text('manage.veh_61')}>
      <View style={styles.row}>
        {tiles.map(({ type, name, icon, inspection }) => (
          <View key={type} style={styles.column}>
            <OnceTouch
              style={styles.tile}
              onPress={() =>
                Actions.open('VehicleEstimateDetails', { carEvaluateDetail: inspection, carEvaluateType: type })
              }
            >
              <View style={styles.name}>
                <Image source={icon} style={styles.icon} />
                <Text style={CardTextStyles.infoCardTitle}>{text(name)}</Text>
              </View>
              <Text style={CardTextStyles.billCardTime}>{inspection.inspectTime}</Text>
            </OnceTouch>
            <Text style={CardTextStyles.infoCardKey}>{join(text('manage.veh_100'), '：', inspection.inspectName)}</Text>
          </View>
        ))}
      </View>
    </InfoCard>
  );
}

/**
 * `flex: 1` on the column lets two tiles share the width equally and a single one fill it.
 */
const styles = StylesUtil.create({
  row: { flexDirection: 'row', gap: 10 },
  column: { flex: 1, gap: 8 },
  tile: { gap: 6, padding: 12, borderRadius: 8, backgroundColor: Colors.page },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  icon: { width: 16, height: 16 },
});
