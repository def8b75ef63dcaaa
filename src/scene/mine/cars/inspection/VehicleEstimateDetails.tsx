/*
 * Draws a stored inspection read-only from the record in its props, without a request for it.
 * Rows, photos and remark come in the order of the recording screen, with the same row, section
 * and wording helpers; an icon and a coloured word stand where that screen has its pills.
 */
import { Image, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CardColumn } from '@/components/card/InfoCard';
import { NavBar } from '@/components/NavBar';
import { ImageUploader, ModeType } from '@/components/photo/ImageUploader';
import type { CarEvaluateTypeEnum } from '@/config/enums/inspection';
import { InspectionImages } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { CarEvaluateRecord } from '@/services/bill/consignment';
import { Section, statusText, titleOf, VehicleItem } from './inspectionParts';

interface VehicleEstimateDetailsProps {
  carEvaluateDetail: CarEvaluateRecord;
  /**
   * Chooses the title alone; the record is shown as given, whatever its own type.
   */
  carEvaluateType: CarEvaluateTypeEnum;
}

declare module '@/platform/router' {
  interface SceneProps {
    VehicleEstimateDetails: VehicleEstimateDetailsProps;
  }
}

/**
 * Stands in for photos or a remark that is missing or empty; with both absent it appears twice.
 */
const Nothing = () => <Text style={[styles.remark, styles.nothing]}>{text('components.pic_75')}</Text>;

/** An inspection as it was recorded. */
export function VehicleEstimateDetails({ carEvaluateDetail, carEvaluateType }: VehicleEstimateDetailsProps) {
  // Fields may be absent: no `evaluateInfo` gives no rows and no placeholder, while an `imgIds` of
  // length 0 falls to `Nothing`, as does an empty remark.
  const { evaluateInfo, imgIds, remark } = carEvaluateDetail;
  return (
    <View style={styles.scene}>
      <NavBar title={titleOf(carEvaluateType)} isShowGradient />
      <CardColumn>
        {evaluateInfo?.map((item, index) => (
          <VehicleItem key={index} item={item}>
            <Image source={InspectionImages[item.status ? 'normal_icon' : 'abnormality_icon']} style={styles.icon} />
            <Text style={item.status ? styles.normal : styles.abnormal}>{statusText(item.status)}</Text>
          </VehicleItem>
        ))}
        <Section title="manage.veh_68">
          {imgIds?.length ? <ImageUploader mode={ModeType.Task} isEdit={false} images={imgIds} /> : <Nothing />}
        </Section>
        <Section title="manage.veh_83">
          {remark ? (
            <Text selectable style={styles.remark}>
              {remark}
            </Text>
          ) : (
            <Nothing />
          )}
        </Section>
      </CardColumn>
    </View>
  );
}

/**
 * `nothing` comes after `remark` in the style list, so its colour replaces that of `remark`.
 */
const styles = StylesUtil.create({
  scene: { flex: 1 },
  icon: { width: 16, height: 16 },
  normal: { fontSize: 14, color: Colors.success },
  abnormal: { fontSize: 14, color: Colors.warning },
  remark: { padding: 12, fontSize: 14, lineHeight: 20, color: Colors.dimText },
  nothing: { color: Colors.faintText },
});
