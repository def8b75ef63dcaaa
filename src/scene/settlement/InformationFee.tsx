/*
 * Shows an account's balance and running totals, then the income, expenses and entries of a chosen
 * month. The month in the state drives two requests: fetchData for the figures and requestApi for
 * the pages of entries. Choosing a month sets it, raises the choice counter and calls reload once
 * the state is updated, so the new month is the one read. The counter is also the list's key, so a
 * new value mounts a fresh list.
 */
import { Image, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { MonthStrip } from '@/components/list/MonthStrip';
import { RowCard, rowTexts } from '@/components/list/RowCard';
import { type ListQuery, TabPagedList } from '@/components/list/TabPagedList';
import { NavBar } from '@/components/NavBar';
import { CommonUtil } from '@/config/CommonUtil';
import { InformationFeeOperateTypeEnum } from '@/config/enums/fees';
import { money } from '@/config/money/amounts';
import { type Amount, figure } from '@/config/money/decimal';
import { Images } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { now, readTime, writeTime } from '@/platform/chinaTime';
import { Colors } from '@/platform/colors';
import type { InformationFeeBalance, InformationFeeEntry } from '@/services/auth/informationFee';
import { AuthApi } from '@/services/facades';

declare module '@/platform/router' {
  interface SceneProps {
    InformationFee: object;
  }
}

interface State {
  /** 2024-03 */
  month: string;
  /** Counts the choices of a month: each begins the bill anew, one of the same month too. */
  choice: number;
  /** The last answer, with the month that it is about. */
  figures?: InformationFeeBalance & { month: string };
}

/**
 * Turns a month into its first and last day, taking the length from the calendar: 2024-02 gives
 * 2024-02-01 and 2024-02-29.
 */
const getStartEndTime = (month: string) => ({
  StrTime: `${month}-01`,
  EndTime: `${month}-${readTime(month).daysInMonth()}`,
});

const { Recharge, Refund } = InformationFeeOperateTypeEnum;

/** The servers may tell an expense as a negative number, and 0 has no sign. */
const spent = (amount: Amount) => money(-Math.abs(figure(amount)));

function renderEntry({ informationFeeOperateType: type, ...entry }: InformationFeeEntry) {
  // Recharges and refunds get a plus sign and the theme colour. Any other type, a new one
  // included, is shown as an expense with a minus.
  const isIncome = type === Recharge || type === Refund;
  return (
    <RowCard
      end={
        <Text style={[styles.amount, isIncome && styles.income]}>
          {isIncome ? `+${money(entry.amount)}` : spent(entry.amount)}
        </Text>
      }
    >
      <Text style={rowTexts.name}>
        {[entry.informationFeeOperateType_Text, entry.orderNo].filter(Boolean).join('-')}
      </Text>
      <Text style={rowTexts.note}>{entry.creationTime}</Text>
    </RowCard>
  );
}

/**
 * The amount arrives as finished text, so it can also be the dashes of an unknown figure. Totals
 * other than the main one take the fill style and share their row equally.
 */
const Total = ({ title, amount, isMain }: { title: TextKey; amount: string; isMain?: boolean }) => (
  <View style={!isMain && styles.fill}>
    <Text style={styles.totalTitle}>{`${text(title)}(${text('mine.inf_136_1')})`}</Text>
    <Text style={[styles.total, isMain && styles.balance]}>{amount}</Text>
  </View>
);

/** The account from which information fees are paid, and its bill of a month. */
export class InformationFee extends BaseScreen<object, State> {
  /**
   * Starts at the current month by the China clock, written in the same YYYY-MM form that
   * getStartEndTime expects.
   */
  override state: State = { month: writeTime(now(), 'YYYY-MM'), choice: 0 };

  override async fetchData() {
    // Read before the await, since the user may choose another month while the request runs. The
    // answer must be stored under the month it was asked for.
    const { month } = this.state;
    const answer = await this.fetchSignal(() =>
      AuthApi.getEnterpriseInformationFeeService().getBalanceInfo.byKey(getStartEndTime(month)),
    );
    // The old figures stay in place until this point, so the balance does not fall back to dashes
    // while another month loads.
    this.setState({ figures: { ...answer, month } });
  }

  /**
   * Takes the same date range as the figures, so entries and monthly totals cover the same days.
   * Being an arrow property, it keeps its receiver when handed to the list.
   */
  private requestApi = ({ paging }: ListQuery) => {
    const { StrTime, EndTime } = getStartEndTime(this.state.month);
    return AuthApi.getEnterpriseInformationFeeService().getBalanceDetailList.byKey({
      'Condition.StrTime': StrTime,
      'Condition.EndTime': EndTime,
      ...paging,
    });
  };

  override renderView() {
    const { month, choice, figures } = this.state;
    // The balance and the running totals show as soon as there has been any answer, whichever
    // month it was for.
    const known = (amount?: number) => (figures ? money(amount) : '--');
    // Monthly sums need an answer for the month on display. If the state says 2024-04 while the
    // figures are of 2024-03, both show dashes until the new answer arrives.
    const ofMonth = (name: TextKey, amount: string) => `${text(name)}：${figures?.month === month ? amount : '--'}`;
    return (
      <View style={styles.fill}>
        <NavBar title={text('mine.inf_46')} />
        <View style={styles.card}>
          <View style={styles.ground}>
            <Image source={Images.mine.blance_bg} resizeMode="stretch" style={styles.picture} />
          </View>
          <Total title="mine.inf_136" amount={known(figures?.balance)} isMain />
          <View style={styles.row}>
            <Total title="mine.inf_141" amount={known(figures?.totalRecharge)} />
            <Total title="mine.inf_145" amount={known(figures?.totalCharging)} />
          </View>
        </View>
        <MonthStrip
          month={readTime(month)}
          words={{ year: 'mine.inf_32', month: 'mine.inf_32_1', title: 'mine.inf_103' }}
          startTime={[1980]}
          length={50}
          totals={[
            ofMonth('mine.inf_123', `+${money(figures?.recharge)}`),
            ofMonth('mine.inf_124', spent(figures?.charging)),
          ]}
          onMonth={(chosen) => this.setState({ month: chosen.format('YYYY-MM'), choice: choice + 1 }, this.reload)}
        />
        <TabPagedList
          key={choice}
          isShowSearch={false}
          pageSize={CommonUtil.PAGE_SIZE_TWENTY}
          requestApi={this.requestApi}
          renderItem={renderEntry}
        />
      </View>
    );
  }
}

const styles = StylesUtil.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row' },
  card: { gap: 14, marginHorizontal: 16, marginTop: 8, padding: 16, borderRadius: 12, overflow: 'hidden' },
  ground: { position: 'absolute', inset: 0 },
  picture: { width: '100%', height: '100%' },
  totalTitle: { fontSize: 13, color: Colors.white },
  total: { marginTop: 2, fontSize: 17, fontWeight: '600', color: Colors.white },
  balance: { fontSize: 30 },
  amount: { fontSize: 17, fontWeight: '600', color: Colors.text },
  income: { color: Colors.theme },
});
