import { observableRef, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { settled } from 'kiv-app-basic-module/settled';
import { CardDataUtil } from '@/components/card/CardDataUtil';
import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { GoodsRouteCard } from '@/components/card/GoodsRouteCard';
import { CardColumn } from '@/components/card/InfoCard';
import { LineInfoCard } from '@/components/card/LineInfoCard';
import { CarrierInfoCard, ShipperInfoCard } from '@/components/card/partyCards';
import { getTransportFeeRelationList, TransitFeeCard } from '@/components/card/TransitFeeCard';
import { RecordScreen } from '@/components/RecordScreen';
import { TransportFeeFromEnum } from '@/config/enums/fees';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { WaybillDetail } from '@/services/bill/consignment';
import type { TransportFee } from '@/services/bill/transportFee';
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

async function findContract(billCode: string | undefined): Promise<string | undefined> {
  const service = BillReview.getAgreementInfoService();
  if (!billCode || !(await service.hasAgreement(billCode))?.hasAgreement) return undefined;
  return (await service.fileShowBySysCode(billCode))?.urls?.[0];
}

/** One waybill. Its contract and its fees come after it, and nothing waits for them. */
@observer
export class WayBillDetail extends RecordScreen<WayBillDetailProps, WaybillDetail> {
  @observableRef private accessor contractUrl: string | undefined;
  @observableRef private accessor feeList: readonly TransportFee[] | undefined;

  protected override async load() {
    const waybill = await this.fetchSignal(() =>
      BillReview.getConsignmentService().getDetail(this.props.consignmentId),
    );
    if (!waybill) return undefined;
    const fees = getTransportFeeRelationList(waybill.orderId ?? undefined, TransportFeeFromEnum.Consignment);
    void settled(fees.then((list) => runInAction(() => (this.feeList = list))));
    void settled(findContract(waybill.billCode).then((url) => runInAction(() => (this.contractUrl = url))));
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
    const terms = CardDataUtil.handleDeliveryInfoCardData({ ...waybill, url: this.contractUrl });
    return (
      <CardColumn>
        <TaskCard waybill={waybill} />
        <GoodsRouteCard item={CardDataUtil.handleWayBillDetailInfoCardData(waybill)} />
        <CarrierInfoCard carrierInfo={CardDataUtil.handleCarrierInfoCardData(waybill)} />
        <ShipperInfoCard data={CardDataUtil.handleShipperInfo(waybill)} />
        <DriverInfoCard waybill={waybill} />
        <DeliveryInfoCard source={terms} sysCode={waybill.billCode} />
        <TransitFeeCard feeList={this.feeList} />
        <LineInfoCard data={waybill} />
        <SeeInspectCard inspections={waybill.carEvaluateDetail} />
      </CardColumn>
    );
  }
}
