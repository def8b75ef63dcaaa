import { TabListComponent, type TabListProps } from '@/components/list/TabListComponent';
import { pagedList } from '@/components/list/TabPagedList';
import { PayStatusEnum } from '@/config/enums/settlement';
import { text } from '@/i18n/TranslateFactory';
import { DateType, TimeViewType } from '@/platform/ListDateUtils';
import { BillReview } from '@/services/facades';
import { SettlementCard } from './SettlementCard';

declare module '@/platform/router' {
  interface SceneProps {
    SettlementTab: TabListProps;
  }
}

const DriverSettlementList = (payStatus: PayStatusEnum) =>
  pagedList({
    timeViewType: TimeViewType.按天视图,
    dateType: DateType.半年,
    placeholder: text('pay.set_217'),
    requestApi: ({ queryKey, startTime, endTime, paging }) =>
      BillReview.getSettleAccountService().getWaitPayConsignmentList.byKey({
        'Condition.PayStatus': payStatus,
        'Condition.KeyValue': queryKey,
        'Condition.BeginDate': startTime,
        'Condition.EndDate': endTime,
        'Condition.IsOnlyCount': false,
        ...paging,
      }),
    keyOf: (row) => row.feeId,
    renderItem: (row, { onRefresh }) => <SettlementCard row={row} update={onRefresh} />,
  });

/** The freights that an enterprise owes its drivers, or has paid them. */
export class SettlementTab extends TabListComponent {
  protected override getTabData() {
    return {
      tabTitle: text('pay.set_50'),
      firstIndex: 1,
      routes: [
        { key: 'all', title: text('pay.bal_73_1'), ...DriverSettlementList(PayStatusEnum.None) },
        { key: 'wait', title: text('pay.set_25'), ...DriverSettlementList(PayStatusEnum.Pay) },
        { key: 'finish', title: text('pay.set_26'), ...DriverSettlementList(PayStatusEnum.Payed) },
      ],
    };
  }
}
