import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { ActionBar } from '@/components/card/ActionBar';
import { BillExtras } from '@/components/card/BillExtras';
import { WaybillItemCard } from '@/components/card/BillItemCard';
import { TabPagedList, type ListQuery } from '@/components/list/TabPagedList';
import { RecordScreen } from '@/components/RecordScreen';
import type { AgreementStatus } from '@/config/enums/agreements';
import { OrderIdentityEnum } from '@/config/enums/documents';
import { TransportFeeFromEnum } from '@/config/enums/fees';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { Images } from '@/config/pictures/images';
import { getPatternSet } from '@/config/settings/limitPoints';
import { text } from '@/i18n/TranslateFactory';
import { inSameTone } from '@/network/quietly';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { TimeViewType } from '@/platform/ListDateUtils';
import { Actions } from '@/platform/router';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import type { Waybill } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';
import { CarrierOrderCards } from './CarrierOrderCards';
import { detailActions } from './detailActions';
import { hasActions } from './orderActions';

interface CarrierDetailProps {
  orderId?: string;
  title?: string;
  orderIdentity?: OrderIdentityEnum;
  /** Whether accepting needs the contract ticked: only the opener's word counts. */
  agreementStatus?: AgreementStatus;
  /** The record of the card that was tapped. */
  data?: CarrierOrder;
  /** Told whenever the order has changed. */
  dispatchCallBack?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    CarrierDetail: CarrierDetailProps;
  }
}

const renderWaybill = (waybill: Waybill) => <WaybillItemCard waybill={waybill} />;

/** One carrier order, the waybills that were dispatched on it, and what can be done with it. */
@observer
export class CarrierDetail extends RecordScreen<CarrierDetailProps, CarrierOrder> {
  @observable private accessor hasWaybills = false;
  private readonly extras = new BillExtras();
  private isListed = false;

  private readonly actions = detailActions({
    hasCard: !!this.props.data,
    leave: () => {
      this.close();
      this.report();
    },
  });

  protected override async load() {
    const { orderId, agreementStatus, data } = this.props;
    const goOn = inSameTone();
    const order = await this.fetchSignal(() => BillReview.getCarrierOrderService().getDetail(orderId));
    if (!order) return undefined;
    goOn(() => this.extras.load(order.billCode, order.carrierId, TransportFeeFromEnum.CarrierOrder));
    return { ...order, agreementStatus, subContractType: order.subContractType ?? data?.subContractType };
  }

  /** Whenever the waybills begin anew the order comes with them, so that its quantities agree with the rows. */
  private loadWaybills = async ({ startTime, endTime, paging }: ListQuery) => {
    const isFirstPage = paging.SkipCount === 0;
    if (isFirstPage && this.isListed) void this.reload();
    this.isListed = true;
    const page = await this.fetchSignal(() =>
      BillReview.getConsignmentService().getListForCarrierOrderDetail.byKey({
        'Condition.CarrierOrderId': this.props.orderId,
        'Condition.OrderDateStart': startTime,
        'Condition.OrderDateEnd': endTime,
        'Condition.Status': TransportStatusEnum.None,
        ...paging,
      }),
    );
    if (isFirstPage) runInAction(() => (this.hasWaybills = !!page?.items?.length));
    return page;
  };

  /** A message and a plan's detail hand over no refresh: events reach them. */
  private report = () => {
    const { dispatchCallBack } = this.props;
    if (dispatchCallBack) return void dispatchCallBack();
    AppEventBus.emit(AppEvent.updateList);
    AppEventBus.emit(AppEvent.updateSourceDetail);
  };

  protected override navigation(order: CarrierOrder | undefined) {
    const title = this.props.title ?? text('manage.car_557');
    if (!order?.scrambleIdentify) return { title };
    const { scrambleIdentify, carrierName: enterpriseName } = order;
    return {
      title,
      rightIcon: Images.common.qrcode_icon,
      rightLabel: text('manage.ord_66'),
      onRight: () =>
        Actions.open('OrderQRCode', {
          dataSource: order,
          scrambleIdentify,
          enterpriseName,
          orderLabel: text('manage.car_551'),
        }),
    };
  }

  protected override renderRecord(order: CarrierOrder) {
    const { extras, hasWaybills } = this;
    const isShipper = this.props.orderIdentity === OrderIdentityEnum.Shipper;
    return (
      <>
        <TabPagedList
          requestApi={this.loadWaybills}
          renderItem={renderWaybill}
          pageSize={20}
          timeViewType={TimeViewType.按天视图}
          isShowSearch={false}
          header={() => <CarrierOrderCards {...{ order, extras, isShipper, hasWaybills }} />}
        />
        {hasActions(order) && (
          <ActionBar
            actions={this.actions}
            item={order}
            hasLines={getPatternSet().every(Boolean)}
            onDone={this.report}
          />
        )}
      </>
    );
  }
}
