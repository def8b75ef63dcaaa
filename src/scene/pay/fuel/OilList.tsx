/*
 * Shows the records of one fuel card by month, either the transfers to it or the payments with it.
 * recordsOf fixes the card number and returns the loader that MonthlyList calls with a month, a
 * kind and the paging. The rows that come back pass through recordOf, which turns each into the
 * props of a MoneyRecord.
 */
import type { ListQuery } from '@/components/list/TabPagedList';
import { OilCardDepositChannel, OilCardDepositWay, OilCardTransferStatus } from '@/config/enums/oilCards';
import { money } from '@/config/money/amounts';
import { sum } from '@/config/money/decimal';
import { PayImages } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import type { ChinaTime } from '@/platform/chinaTime';
import type { OilCardRecord } from '@/services/bill/oilCard';
import { BillReview } from '@/services/facades';
import { MoneyRecord, type MoneyRecordProps, type Tone } from '../ledger/MoneyRecord';
import { MonthlyList, type MonthPage } from '../ledger/MonthlyList';

interface OilListProps {
  cardNum: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    OilList: OilListProps;
  }
}

const { PlatformTransfer, PayOilCard } = OilCardDepositWay;

const KINDS = [
  { title: 'pay.bal_76', kind: PlatformTransfer },
  { title: 'pay.bal_72', kind: PayOilCard },
] as const;

/** The server tells no total, so the month comes as one page, and is added up here. */
const WHOLE_MONTH = 100_000;

/**
 * A status that is not listed gives undefined, and the text then keeps its ordinary colour.
 */
const TONES: Readonly<Partial<Record<OilCardTransferStatus, Tone>>> = {
  transfering: 'stressed',
  planning: 'stressed',
  transferFailed: 'failed',
  paymentFailed: 'failed',
};

const recordsOf =
  (cardNum: string) =>
  async (month: ChinaTime, kind: OilCardDepositWay, paging: ListQuery['paging']): Promise<MonthPage<OilCardRecord>> => {
    // February 2024 is asked for as 2024-2-01 to 2024-2-29: the month goes without a leading zero,
    // the day with one.
    const page = await BillReview.getOilCardService().getMyOilCardOrderList.byKey({
      'Condition.DepositWay': kind,
      'Condition.DepositChannel': OilCardDepositChannel.None,
      'Condition.Status': OilCardTransferStatus.None,
      'Condition.TradeStartTime': month.startOf('month').format('YYYY-M-DD'),
      'Condition.TradeEndTime': month.endOf('month').format('YYYY-M-DD'),
      'Condition.OilCardNum': cardNum,
      ...paging,
    });
    const items = page?.items ?? [];
    // Adds up only the rows of this answer. MonthlyList replaces its totals with each page instead
    // of adding to them, so the figure is right only while one page holds the whole month.
    const total = sum(...items.map(({ transferAmount }) => transferAmount));
    return { items, totals: [[kind === PlatformTransfer ? 'pay.bal_73' : 'pay.bal_72', total]] };
  };

/**
 * Amounts begin with a minus here, and a transfer to the card turns that into a plus. A record of
 * any other way than the two kinds keeps the plain form, with neither picture nor status.
 */
function recordOf(record: OilCardRecord): MoneyRecordProps {
  const { depositWay, status_Text, transactionStatus } = record;
  const amount = money(record.transferAmount);
  const plain = {
    title: text('pay.bal_76'),
    extra: `${text('pay.oil_192')}:${record.transferSerialNum ?? ''}`,
    time: record.tradeTime,
    amount: `-${amount}`,
  };
  // Only the wording of pay.oil_174 is replaced, by one that suits the kind of record; other
  // statuses appear as the server words them. The comparison is between displayed texts, so it
  // depends on the language of both.
  const withState = (done: TextKey) => ({
    ...plain,
    status: status_Text === text('pay.oil_174') ? text(done) : status_Text,
    statusTone: transactionStatus && TONES[transactionStatus],
  });

  // The amount must come after the spread, or the minus of the plain form would win.
  if (depositWay === PlatformTransfer)
    return {
      ...withState('pay.bal_51'),
      picture: PayImages.balance_recharge,
      amount: `+${amount}`,
      amountTone: 'stressed',
    };
  return depositWay === PayOilCard
    ? { ...withState('pay.oil_180'), picture: PayImages.zhi_icon, title: text('pay.bal_72') }
    : plain;
}

const renderItem = (record: OilCardRecord) => <MoneyRecord {...recordOf(record)} />;

/** What came onto one fuel card in a month, or what was paid with it. */
export const OilList = ({ cardNum }: OilListProps) => (
  <MonthlyList
    title="pay.oil_239"
    kinds={KINDS}
    pageSize={WHOLE_MONTH}
    load={recordsOf(cardNum)}
    renderItem={renderItem}
  />
);
