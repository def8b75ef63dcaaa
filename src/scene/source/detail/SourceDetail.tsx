import { observer } from 'mobx-react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { FetchPage } from 'kiv-app-basic-module/CommonListController';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ActionBar } from '@/components/card/ActionBar';
import { WaybillItemCard } from '@/components/card/BillItemCard';
import { NavBar } from '@/components/NavBar';
import { AssignMode, SourceOrderTrend } from '@/config/enums/plans';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Actions } from '@/platform/router';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import type { Waybill } from '@/services/bill/consignment';
import { SourceOrderDetailStore as store, type PlanRecord } from '@/stores/source/SourceOrderDetailStore';
import { deleteSource, getBottomBtn } from './detailActions';
import { PlanCards, PlanCarrierOrderCard } from './planCards';

interface SourceDetailProps {
  orderId: string;
  /** Says whether carrier orders are made from the plan, or waybills. */
  sourceOrderTrend?: SourceOrderTrend;
  /** The plan has been deleted. */
  sourceListRefresh?: () => unknown;
  /** False for who only looks on. */
  isShowBtn?: boolean;
}

declare module '@/platform/router' {
  interface SceneProps {
    SourceDetail: SourceDetailProps;
  }
}

const renderOrder = ({ item }: { item: CarrierOrder }) => <PlanCarrierOrderCard order={item} />;
const renderWaybill = ({ item }: { item: Waybill }) => <WaybillItemCard waybill={item} />;

const onRight = (plan: PlanRecord) =>
  plan.scrambleIdentify &&
  Actions.open('OrderQRCode', {
    dataSource: plan,
    scrambleIdentify: plan.scrambleIdentify,
    enterpriseName: plan.shipperName,
    orderLabel: text('source.sou_489'),
  });

/** A plan, what has been made from it, and what can be done with it. */
@observer
export class SourceDetail extends BaseScreen<SourceDetailProps> {
  /** The list's header reads it, which may not read the properties of this screen. */
  private readonly orderId = this.props.orderId;
  private list: { onRefresh(): unknown } | null = null;

  /** The store may have turned to another plan, for a screen above this one. */
  private get isInStore() {
    return store.orderId === this.orderId;
  }

  private get plan() {
    const { dataSource } = store;
    return this.isInStore ? dataSource : undefined;
  }

  override initData() {
    this.listen(AppEvent.updateSourceDetail, this.publicCallBack);
  }

  override clearData() {
    if (this.isInStore) store.removeData();
  }

  /** Every page of the list brings the plan anew. */
  private publicCallBack = () => void this.list?.onRefresh();

  private onChanged = () => {
    this.publicCallBack();
    AppEventBus.emit(AppEvent.updateList);
  };

  private onDeleted = () => {
    this.props.sourceListRefresh?.();
    this.close();
  };

  private listHeader = () => {
    const { plan } = this;
    return plan ? <PlanCards plan={plan} hasRows={store.carrierList.length > 0} /> : null;
  };

  private listOf<Row>(fetchPage: FetchPage<Row>, renderItem: (row: { item: Row }) => ReactNode) {
    const { isShowBtn = true } = this.props;
    return (
      <CommonList<Row>
        ref={(list) => void (this.list = list)}
        header={this.listHeader}
        renderItem={renderItem}
        onFetch={(request) => {
          store.setOrderId(this.orderId);
          store.setShowBtn(isShowBtn);
          return fetchPage(request);
        }}
      />
    );
  }

  override renderView() {
    const { plan } = this;
    const { sourceOrderTrend, isShowBtn = true } = this.props;
    const hasCode = plan?.assignMode === AssignMode.Scramble && !!plan.scrambleIdentify;
    return (
      <View style={styles.screen}>
        <NavBar
          title={text('source.sou_505')}
          rightIcon={hasCode ? Images.common.qrcode_icon : undefined}
          rightLabel={text('manage.ord_66')}
          onRight={() => plan && onRight(plan)}
        />
        {sourceOrderTrend === SourceOrderTrend.Consignment
          ? this.listOf(store.getConsignmentList, renderWaybill)
          : this.listOf(store.getCarrierList, renderOrder)}
        {plan && isShowBtn && this.renderButtons(plan)}
      </View>
    );
  }

  private renderButtons(plan: PlanRecord) {
    const actions = getBottomBtn(plan).map((action) =>
      action === deleteSource ? { ...action, onDone: this.onDeleted } : action,
    );
    return (
      <ActionBar actions={actions} item={plan} onDone={this.onChanged} hasLines isOff={plan.isSameAgency === false} />
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
});
