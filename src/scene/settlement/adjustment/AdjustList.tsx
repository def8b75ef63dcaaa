/*
 * Renders the fee adjustments it is given, each with a remove button, and a button below that asks
 * for a new one. It changes nothing itself: additions and removals go to the caller through the
 * callbacks, and the new list comes back as a prop.
 */
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CardButton } from '@/components/buttons/CardButton';
import { infoRows } from '@/components/card/cardFields';
import { InfoRows } from '@/components/card/InfoRows';
import { IconButton } from '@/components/form/rows/IconButton';
import { givenInYuan } from '@/config/money/amounts';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { TransportFee } from '@/services/bill/transportFee';
import type { FeeAdjustment } from './AdjustmentStore';
import { askForFee } from './askForFee';

interface AdjustListProps {
  /**
   * May hold entries marked isDel. They are skipped when drawing but still count in the index used
   * as key, so marking one leaves the keys of the others unchanged.
   */
  adjustData: readonly FeeAdjustment[];
  onAdd: (fee: TransportFee) => void;
  /**
   * Receives the very object from adjustData, not its position.
   */
  onRemove: (fee: FeeAdjustment) => void;
}

/**
 * Pairs each label key with its value; the type's text is preferred, with the raw type as
 * fallback.
 */
const linesOf = (fee: TransportFee) =>
  infoRows([
    ['pay.adj_96', fee.name],
    ['pay.adj_100', fee.m_Type_Text || fee.type],
    ['pay.adj_104', givenInYuan(fee.fee)],
    ['pay.adj_108', fee.operInfo],
    ['pay.adj_112', fee.createTime],
    ['pay.pay_112', fee.remark],
  ]);

/** The fees that raise or lower a freight. */
export const AdjustList = ({ adjustData, onAdd, onRemove }: AdjustListProps) => (
  <View style={styles.list}>
    {adjustData.map(
      (fee, index) =>
        !fee.isDel && (
          <View key={index} style={styles.fee}>
            <View style={styles.lines}>
              <InfoRows rows={linesOf(fee)} />
            </View>
            <IconButton label={text('source.ord_633')} icon={Images.common.icon_reduce} onPress={() => onRemove(fee)} />
          </View>
        ),
    )}
    <View style={styles.add}>
      <CardButton text={`+ ${text('pay.adj_32')}`} onceTouchTime={500} onClick={() => askForFee(onAdd)} />
    </View>
  </View>
);

const styles = StylesUtil.create({
  list: { gap: 10 },
  fee: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderColor: Colors.line,
  },
  lines: { flex: 1 },
  add: { alignItems: 'center', marginVertical: -6 },
});
