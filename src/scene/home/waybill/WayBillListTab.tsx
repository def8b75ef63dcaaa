import { CardDataUtil } from '@/components/card/CardDataUtil';
import { TabListComponent, type TabListProps } from '@/components/list/TabListComponent';
import { listConditions, pagedList, type RowPlace } from '@/components/list/TabPagedList';
import { TestBill } from '@/components/TestIds';
import { CommonUtil } from '@/config/CommonUtil';
import { OrderIdentityEnum } from '@/config/enums/documents';
import type { ConsignmentSearchStatus } from '@/config/enums/waybills';
import { Actions } from '@/platform/router';
import type { Waybill } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';
import { NewWayBillCard } from './cards/NewWayBillCard';
import { hiddenPrice, sideTabs, type Sides } from './sideTabs';

interface WayBillListTabProps extends Sides, TabListProps {
  status: ConsignmentSearchStatus;
}

declare module '@/platform/router' {
  interface SceneProps {
    WayBillListTab: WayBillListTabProps;
  }
}

const unfiltered = {
  'Condition.InsuredStatus': 'none',
  'Condition.SettleStatus': 'none',
  'Condition.PayStatus': 'none',
  'Condition.IsPrePayEnum': 'none',
  'Condition.IsPrePay': 'none',
  'Condition.ReceiptFilterStatus': 'none',
  'Condition.CarEvaluateType': 'none',
  'Condition.VehiclesType': 'none',
};

function evaluateCall(waybill: Waybill, onRefresh: () => void) {
  CommonUtil.evaluateOver = onRefresh;
  CommonUtil.ConsignmentId = waybill.id;
  CommonUtil.order = waybill;
  Actions.open('EvaluateTab');
}

/** The waybills of one status. */
export class WayBillListTab extends TabListComponent<WayBillListTabProps> {
  protected override getTabData() {
    return sideTabs('manage.way_47', this.props, (side) =>
      pagedList({
        requestApi: (query) =>
          BillReview.getConsignmentService().getConsignmentListApp.byKey({
            ...listConditions(query),
            ...unfiltered,
            'Condition.OrderIdentity': side,
            'Condition.Status': this.props.status,
          }),
        renderItem: (row, place) => this.renderItem({ ...row, orderIdentity: row.orderIdentity ?? side }, place),
      }),
    );
  }

  private renderItem(waybill: Waybill, { index, onRefresh }: RowPlace) {
    const card = CardDataUtil.handleNewWayBillCardData(waybill);
    const showJudgeBtn = card.showJudgeBtn && waybill.orderIdentity !== OrderIdentityEnum.Carrier;
    return (
      <NewWayBillCard
        item={{ ...card, ...hiddenPrice(this.props), showJudgeBtn }}
        testID={`${this.props.orderIdentity}-${TestBill.billTrail}-${index}`}
        callBack={() => Actions.open('WayBillDetail', { consignmentId: waybill.id })}
        onRefresh={onRefresh}
        evaluateCall={() => evaluateCall(waybill, onRefresh)}
      />
    );
  }
}
