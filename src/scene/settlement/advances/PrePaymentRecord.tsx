import { createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseScreen } from '@/components/BaseScreen';
import { type CardAction, CardActions } from '@/components/card/CardActions';
import { SelectTab } from '@/components/list/SelectTab';
import { type ListQuery, type PagedListHandle, type RowPlace, TabPagedList } from '@/components/list/TabPagedList';
import { NavBar } from '@/components/NavBar';
import { runPayment } from '@/components/payment/runPayment';
import { CommonUtil } from '@/config/CommonUtil';
import { ConfirmStatusEnum, PrePayReceiveStatusEnum } from '@/config/enums/prepayment';
import { text } from '@/i18n/TranslateFactory';
import type { PrePayRecord } from '@/services/bill/pay';
import { BillReview } from '@/services/facades';
import { AdvanceCard } from './AdvanceCard';
import { advancesOn, getRecords } from './advanceRecords';

declare module '@/platform/router' {
  interface SceneProps {
    PrePaymentRecord: object;
  }
}

interface State {
  currentTab: PrePayReceiveStatusEnum;
}

const selectTabs = [
  { value: PrePayReceiveStatusEnum.Receive, title: 'mine.pre_25' },
  { value: PrePayReceiveStatusEnum.Received, title: 'mine.pre_26' },
] as const;

/** One that has none of these may also have gone back to its payer. */
const onItsWay: readonly PrePayRecord['confirmStatus'][] = [ConfirmStatusEnum.Confirming, ConfirmStatusEnum.Confirmed];

/** Lets an advance go to its driver. Answers whether it has. */
const confirmPayment = ({ prePayId, consignmentId, consignmentNo, currentPrePayMoney }: PrePayRecord) =>
  runPayment({
    subject: prePayId,
    amount: currentPrePayMoney,
    send: () => BillReview.getPayServiceProxy().confirmPrePayToDriver({ prePayId, consignmentId }),
    watch: async () => async () =>
      (await advancesOn(consignmentNo)).find(
        (row) => row.prePayId === prePayId && onItsWay.includes(row.confirmStatus),
      ),
  });

const actions: readonly CardAction<PrePayRecord>[] = [
  {
    text: 'mine.pre_98',
    isShown: ({ confirmStatus }) => confirmStatus === ConfirmStatusEnum.Confirm,
    question: 'mine.pre_70',
    effect: confirmPayment,
  },
];

const renderRecord = (row: PrePayRecord, { onRefresh }: RowPlace) => (
  <AdvanceCard row={row} title={text('stores.sup_123')} amount={row.currentPrePayMoney}>
    <CardActions actions={actions} item={row} onDone={onRefresh} />
  </AdvanceCard>
);

/** The advances that are still held back from their drivers, and those that have reached them. */
export class PrePaymentRecord extends BaseScreen<object, State> {
  override state: State = { currentTab: PrePayReceiveStatusEnum.Receive };
  private readonly list = createRef<PagedListHandle>();

  private setSelectTab = (currentTab: PrePayReceiveStatusEnum) =>
    currentTab === this.state.currentTab ? this.list.current?.onRefresh() : this.setState({ currentTab });

  private requestApi = (query: ListQuery) => getRecords(this.state.currentTab, query);

  override renderView() {
    const { currentTab } = this.state;
    const tabs = selectTabs.map(({ value, title }) => ({ value, label: text(title) }));
    return (
      <View style={styles.screen}>
        <NavBar title={text('mine.sup_89')} />
        <SelectTab tabs={tabs} chosen={currentTab} onChoose={this.setSelectTab} />
        <TabPagedList
          ref={this.list}
          filter={currentTab}
          pageSize={CommonUtil.PAGE_SIZE_TWENTY}
          placeholder={text('manage.inv_36')}
          requestApi={this.requestApi}
          renderItem={renderRecord}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
