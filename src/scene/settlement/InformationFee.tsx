import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { RowType } from 'kiv-app-basic-module/RowType';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { pickTime } from 'kiv-app-basic-module/time/pickTime';
import { BaseScreen } from '@/components/BaseScreen';
import { RowCard, rowTexts } from '@/components/list/RowCard';
import { type ListQuery, TabPagedList } from '@/components/list/TabPagedList';
import { NavBar } from '@/components/NavBar';
import { CommonUtil } from '@/config/CommonUtil';
import { InformationFeeOperateTypeEnum } from '@/config/enums/fees';
import { money } from '@/config/money/amounts';
import { figure } from '@/config/money/decimal';
import { Images } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { now, readTime, writeTime } from '@/platform/chinaTime';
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
  /** The last answer, with the month that it is about. */
  figures?: InformationFeeBalance & { month: string };
}

const getStartEndTime = (month: string) => ({
  StrTime: `${month}-01`,
  EndTime: `${month}-${readTime(month).daysInMonth()}`,
});

const { Recharge, Refund } = InformationFeeOperateTypeEnum;

function renderEntry({ informationFeeOperateType: type, ...entry }: InformationFeeEntry) {
  const isIncome = type === Recharge || type === Refund;
  return (
    <RowCard
      end={
        <Text style={[styles.amount, isIncome && styles.income]}>{(isIncome ? '+' : '-') + money(entry.amount)}</Text>
      }
    >
      <Text style={rowTexts.name}>
        {[entry.informationFeeOperateType_Text, entry.orderNo].filter(Boolean).join('-')}
      </Text>
      <Text style={rowTexts.note}>{entry.creationTime}</Text>
    </RowCard>
  );
}

const Total = ({ title, amount, isMain }: { title: TextKey; amount?: number; isMain?: boolean }) => (
  <View style={!isMain && styles.fill}>
    <Text style={styles.totalTitle}>{`${text(title)}(${text('mine.inf_136_1')})`}</Text>
    <Text style={[styles.total, isMain && styles.balance]}>{money(amount)}</Text>
  </View>
);

/** The account from which information fees are paid, and its bill of a month. */
export class InformationFee extends BaseScreen<object, State> {
  override state: State = { month: writeTime(now(), 'YYYY-MM') };

  override async fetchData() {
    const { month } = this.state;
    const answer = await this.fetchSignal(() =>
      AuthApi.getEnterpriseInformationFeeService().getBalanceInfo.byKey(getStartEndTime(month)),
    );
    this.setState({ figures: { ...answer, month } });
  }

  private requestApi = ({ paging }: ListQuery) => {
    const { StrTime, EndTime } = getStartEndTime(this.state.month);
    return AuthApi.getEnterpriseInformationFeeService().getBalanceDetailList.byKey({
      'Condition.StrTime': StrTime,
      'Condition.EndTime': EndTime,
      ...paging,
    });
  };

  private pickMonth = () =>
    pickTime({
      rowType: RowType.ComTimesPicker,
      label: text('mine.inf_103'),
      timeType: 'm',
      format: 'YY-MM',
      startTime: [1980],
      select: this.state.month,
      onChange: (month) => this.setState({ month: String(month) }, this.reload),
    });

  override renderView() {
    const { month, figures } = this.state;
    const shown = readTime(month);
    const ofMonth = (sign: '+' | '-', amount?: number) =>
      figures?.month === month ? sign + money(Math.abs(figure(amount))) : '--';
    return (
      <View style={styles.fill}>
        <NavBar title={text('mine.inf_46')} />
        <View style={styles.card}>
          <View style={styles.ground}>
            <Image source={Images.mine.blance_bg} resizeMode="stretch" style={styles.picture} />
          </View>
          <Total title="mine.inf_136" amount={figures?.balance} isMain />
          <View style={styles.row}>
            <Total title="mine.inf_141" amount={figures?.totalRecharge} />
            <Total title="mine.inf_145" amount={figures?.totalCharging} />
          </View>
        </View>
        <OnceTouch style={styles.month} onPress={this.pickMonth}>
          <Text style={rowTexts.name}>
            {shown.year() + text('mine.inf_32') + (shown.month() + 1) + text('mine.inf_32_1')}
          </Text>
          <Image source={Images.down_arrow_icon} resizeMode="contain" style={styles.arrow} />
          <View style={styles.fill} />
          <Text style={rowTexts.note}>{`${text('mine.inf_123')}：${ofMonth('+', figures?.recharge)}`}</Text>
          <Text style={rowTexts.note}>{`${text('mine.inf_124')}：${ofMonth('-', figures?.charging)}`}</Text>
        </OnceTouch>
        <TabPagedList
          key={month}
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
  totalTitle: { fontSize: 13, color: '#FFF' },
  total: { marginTop: 2, fontSize: 17, fontWeight: '600', color: '#FFF' },
  balance: { fontSize: 30 },
  month: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48, marginBottom: -6, paddingHorizontal: 20 },
  arrow: { width: 18, height: 18, marginLeft: -6 },
  amount: { fontSize: 17, fontWeight: '600', color: '#333' },
  income: { color: '#FFA632' },
});
