/*
 * Shows the entries of the wallet by month, with the sums that the server gives for money out and
 * in. MonthlyList calls load for each page and draws each entry through recordOf, which picks the
 * sign, picture, title and the scene to open from the entry's source and direction. The kinds on
 * offer depend on PayNodeStore, which is why the component is an observer.
 */
import { observer } from 'mobx-react';
import type { ListQuery } from '@/components/list/TabPagedList';
import { BalanceTradeTypeEnum, DataSourceTypeEnum, type ETransactionStatus } from '@/config/enums/payCenter';
import { decimal } from '@/config/money/decimal';
import { PayImages } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import type { ChinaTime } from '@/platform/chinaTime';
import { Actions } from '@/platform/router';
import { PayCenter } from '@/services/facades';
import type { BalanceEntry } from '@/services/payCenter/wallet';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { MoneyRecord, type MoneyRecordProps, type Tone } from './MoneyRecord';
import { MonthlyList, type MonthPage, type RecordKind } from './MonthlyList';

const { None, Recharge, Withdraw, MoneyIn, MoneyOut } = BalanceTradeTypeEnum;

const KINDS: readonly RecordKind<BalanceTradeTypeEnum>[] = [
  { title: 'pay.bal_76', kind: Recharge },
  { title: 'pay.bal_79', kind: Withdraw },
  { title: 'pay.bal_82', kind: MoneyIn },
  { title: 'pay.bal_85', kind: MoneyOut },
];

/**
 * Other statuses have no entry here and keep the ordinary colour.
 */
const TONES: Readonly<Partial<Record<ETransactionStatus, Tone>>> = { 成功: 'stressed', 失败: 'failed' };

async function load(
  month: ChinaTime,
  kind: BalanceTradeTypeEnum,
  paging: ListQuery['paging'],
): Promise<MonthPage<BalanceEntry>> {
  // The server wants the month alone: March 2024 goes out as 2024-3.
  const page = await PayCenter.getWalletService().getPaymentList.byKey({
    'Condition.Date': month.format('YYYY-M'),
    'Condition.TradeType': kind,
    ...paging,
  });
  // Money out is shown without its sign, so both -12.5 and 12.5 come out as 12.5. Money in keeps
  // the sign it has. An answer without a page gives an empty list.
  return {
    items: page?.items ?? [],
    totals: [
      ['pay.bal_72', decimal(page?.totalInfo?.OutMoney).abs()],
      ['pay.bal_73', decimal(page?.totalInfo?.InMoney)],
    ],
  };
}

function recordOf(item: BalanceEntry): MoneyRecordProps {
  const { id, dataSourceType, tradeType, transactionStatus } = item;
  // The amount is printed as it was sent: 50 becomes "50", and "+50" in the incoming form below. A
  // zero stays "0", because only null and undefined turn into the empty text.
  const plain = { time: item.createTime, amount: String(item.tradeMoney ?? '') };
  const incoming = { ...plain, amount: `+${plain.amount}` };
  // Used for recharges and withdrawals only; the other entries show no status.
  const state = { status: item.transactionStatus_Text, statusTone: transactionStatus && TONES[transactionStatus] };
  // Hands over the whole entry, since BillReceivablesDetails takes both its head and the id of the
  // settlement from it.
  const bills = (title: string) => () => Actions.open('BillReceivablesDetails', { title, item });

  // The source is tested before the direction. A recharge that also counts as MoneyIn would
  // otherwise be titled with a payer and open the receipts.
  if (dataSourceType === DataSourceTypeEnum.充值) {
    const onPress = () => Actions.open('RechargeDetail', { title: text('pay.bal_60'), id });
    return { ...incoming, ...state, picture: PayImages.balance_recharge, title: text('pay.bal_76'), onPress };
  }
  if (dataSourceType === DataSourceTypeEnum.提现) {
    const onPress = () => Actions.open('BalanceCashDetail', { orderNumber: id });
    return { ...plain, ...state, picture: PayImages.balance_withdraw, title: text('pay.bal_79'), onPress };
  }
  if (tradeType === MoneyIn) {
    const extra = `${text('pay.bal_205')}:${item.dataSourceTitle ?? ''}`;
    const onPress = bills(text('pay.bal_182'));
    return { ...incoming, picture: PayImages.shou_icon, title: item.payerName, extra, onPress };
  }
  return tradeType === MoneyOut
    ? { ...plain, picture: PayImages.zhi_icon, title: item.receiverName, onPress: bills(text('pay.bal_188')) }
    : { ...plain, title: text('pay.bal_76'), onPress: bills('') };
}

const renderItem = (item: BalanceEntry) => <MoneyRecord {...recordOf(item)} />;

/** The ledger of the wallet. */
export const BalanceList = observer(function BalanceList() {
  // Only the recharge depends on the store. The unfiltered kind stands first because MonthlyList
  // begins with the first, and it also keeps the array from being empty whatever the filter
  // leaves.
  const kinds = KINDS.filter(({ kind }) => kind !== Recharge || PayNodeStore.isSupportCharge());
  return (
    <MonthlyList
      title="pay.bal_221"
      kinds={[{ title: 'pay.bal_73_1', kind: None }, ...kinds]}
      pageSize={20}
      load={load}
      renderItem={renderItem}
    />
  );
});
