import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CardButton } from '@/components/buttons/CardButton';
import { CardDataUtil } from '@/components/card/CardDataUtil';
import { demand } from '@/components/form/demand';
import { FlowAuthStatusEnum } from '@/config/enums/documents';
import { TaxValueMode } from '@/config/enums/fees';
import { StatementSettlementStatusEnum } from '@/config/enums/settlement';
import { money } from '@/config/money/amounts';
import { figure, sum } from '@/config/money/decimal';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { NewWayBillCard } from '@/scene/home/waybill/cards/NewWayBillCard';
import type { SettlementRow } from '@/services/bill/settlement';
import { openFreight } from './freightLookups';

interface SettlementCardProps {
  row: SettlementRow;
  update: () => void;
}

function Payable({ row, update }: SettlementCardProps) {
  const payable = sum(row.realFee, -figure(row.alreadyPayMoney));
  const status = row.authStatus === FlowAuthStatusEnum.Checking ? undefined : row.settleStatus;
  const isUntouched = status === StatementSettlementStatusEnum.Settle;
  return (
    <View style={styles.foot}>
      <Text style={styles.words}>
        {text('pay.set_102')}：<Text style={styles.amount}>￥{money(payable)}</Text>
        {row.taxValueMode === TaxValueMode.HaveTax && `(${text('pay.adj_62')}${row.taxMoney ?? 0})`}
      </Text>
      {isUntouched && <CardButton text={text('pay.adj_346')} onClick={() => openFreight('Adjustment', row, update)} />}
      {(isUntouched || status === StatementSettlementStatusEnum.Settleing) && (
        <CardButton
          type="main"
          text={text('pay.pay_59')}
          checkParam={() => demand(payable >= 0, 'appLogisticsHint:toast.paymentamountcannotbenegative', 'plain')}
          onClick={() => openFreight('AdjustmentPay', row, update)}
        />
      )}
    </View>
  );
}

/** A waybill with what is still to be paid for it. */
export const SettlementCard = ({ row, update }: SettlementCardProps) => (
  <NewWayBillCard
    item={CardDataUtil.handleDriverSttleData(row)}
    callBack={() => Actions.open('WayBillDetail', { consignmentId: row.consignmentId })}
    baseView={() => <Payable row={row} update={update} />}
  />
);

const styles = StylesUtil.create({
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 4,
    minHeight: 50,
    marginTop: 8,
    marginRight: -5,
    marginBottom: -6,
    paddingTop: 5,
    borderTopWidth: 1,
    borderColor: Colors.line,
  },
  words: { flex: 1, fontSize: 13, color: Colors.dimText },
  amount: { fontSize: 16, fontWeight: '600', color: Colors.amount },
});
