import { observer } from 'mobx-react';
import { BillExtras } from '@/components/card/BillExtras';
import { CardDataUtil } from '@/components/card/CardDataUtil';
import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { GoodsRouteCard } from '@/components/card/GoodsRouteCard';
import { CardColumn } from '@/components/card/InfoCard';
import { LineInfoCard } from '@/components/card/LineInfoCard';
import { CarrierInfoCard, ShipperInfoCard } from '@/components/card/partyCards';
import { TransitFeeCard } from '@/components/card/TransitFeeCard';
import { RecordScreen } from '@/components/RecordScreen';
import { TransportFeeFromEnum } from '@/config/enums/fees';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { text } from '@/i18n/TranslateFactory';
import { inSameTone } from '@/network/quietly';
import { Actions } from '@/platform/router';
import type { WaybillDetail } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';
import { DriverInfoCard } from './cards/DriverInfoCard';
import { SeeInspectCard } from './cards/SeeInspectCard';
import { TaskCard } from './cards/TaskCard';
import { canTrack } from './canTrack';

interface WayBillDetailProps {
  consignmentId?: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    WayBillDetail: WayBillDetailProps;
  }
}

/** One waybill. Its contract and its fees come after it, and nothing waits for them. */
@observer
export class WayBillDetail extends RecordScreen<WayBillDetailProps, WaybillDetail> {
  protected override readonly looksAgain = true;

  private readonly extras = new BillExtras();

  protected override async load() {
    const goOn = inSameTone();
    const waybill = await this.fetchSignal(() =>
      BillReview.getConsignmentService().getDetail(this.props.consignmentId),
    );
    if (waybill) goOn(() => this.extras.load(waybill.billCode, waybill.orderId, TransportFeeFromEnum.Consignment));
    return waybill;
  }

  protected override navigation(waybill: WaybillDetail | undefined) {
    const { consignmentId } = this.props;
    const hasTrack = waybill?.status === TransportStatusEnum.Acceptance && canTrack(waybill);
    return {
      title: text('manage.way_132'),
      rightTitle: hasTrack ? text('manage.way_133') : undefined,
      onRight: () => Actions.open('WaybillTrack', { title: text('manage.way_105'), consignmentId }),
    };
  }

  protected override renderRecord(waybill: WaybillDetail) {
    const terms = CardDataUtil.handleDeliveryInfoCardData({ ...waybill, url: this.extras.contractUrl });
    return (
      <CardColumn>
        <TaskCard waybill={waybill} />
        <GoodsRouteCard item={CardDataUtil.handleWayBillDetailInfoCardData(waybill)} />
        <CarrierInfoCard carrierInfo={CardDataUtil.handleCarrierInfoCardData(waybill)} />
        <ShipperInfoCard data={CardDataUtil.handleShipperInfo(waybill)} />
        <DriverInfoCard waybill={waybill} />
        <DeliveryInfoCard source={terms} sysCode={waybill.billCode} />
        <TransitFeeCard feeList={this.extras.feeList} />
        <LineInfoCard data={waybill} />
        <SeeInspectCard inspections={waybill.carEvaluateDetail} />
      </CardColumn>
    );
  }
}
