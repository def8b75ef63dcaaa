import { actionBound, observable, observableRef } from 'mobx';
import { CardDataUtil } from '@/components/card/CardDataUtil';
import { CommonUtil } from '@/config/CommonUtil';
import { VehiclesType } from '@/config/enums/cars';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { getVessetMaximumTonnage } from '@/config/settings/localSettings';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { forAWhile } from '@/network/take';
import type { CarrierAcceptance, PictureRequirements } from '@/services/bill/consignment';
import type { ReceiptDetail } from '@/services/bill/receipt';
import { BillReview } from '@/services/facades';
import { Questions } from '@/stores/Questions';
import { getPicMaxNum, PoundPicConfig } from './PoundPicConfig';
import { TransportNodeUtil, type NodePictures, type NodeTime, type TransportNodeInfo } from './TransportNodeUtil';

/** What the detail of a receipt or of a waybill says of the goods. */
type Goods = Pick<ReceiptDetail, 'unitType' | 'unitName' | 'proportion' | 'vehiclesType' | 'driverDeliveryTime'>;

/** All that a draft begins with. */
export interface NodeSource<Detail extends Goods = Goods> {
  readonly consignmentId: string;
  readonly detail: Detail;
  readonly nodes: TransportNodeInfo;
  readonly demands: NodeDemands;
}

/** What is demanded of the form. */
export class NodeDemands {
  readonly questions = new Questions();
  @observableRef accessor pictures: PictureRequirements = {};
  /** The shipper wants to know when the truck left the works. */
  @observable accessor isShowDeliveryTime = false;

  load(consignmentId: string): Promise<unknown> {
    const { questions } = this;
    const deliveryTime = () =>
      BillReview.getConsignmentService().getShipperSettingByConsignmentId(consignmentId, 'DriverDeliveryTimeSet');
    return Promise.all([
      questions.ask(
        'number of pictures',
        () => ServerConfigStore.getProcessSetting(),
        () => {},
      ),
      questions.ask('pictures', PoundPicConfig.getPicConfig, (pictures) => (this.pictures = pictures)),
      questions.ask('delivery time', deliveryTime, (setting) => (this.isShowDeliveryTime = setting?.value === '1')),
    ]);
  }
}

/** The record, its nodes and what is demanded of them, side by side. */
export async function loadNodeSource<Detail extends Goods>(
  consignmentId: string,
  getDetail: (id: string) => Promise<Detail | null>,
): Promise<NodeSource<Detail> | undefined> {
  const demands = new NodeDemands();
  const [detail, nodes] = await Promise.all([
    getDetail(consignmentId),
    TransportNodeUtil.getTransportInfo(consignmentId),
    forAWhile(demands.load(consignmentId)),
  ]);
  return detail ? { consignmentId, detail, nodes, demands } : undefined;
}

export interface NodeValues extends Pick<
  TransportNodeInfo,
  NodeTime | NodePictures | 'signCode' | `${'load' | 'sign'}Remark`
> {
  /** As typed, in the unit of the goods; in tons where a truck is hired whole. */
  addWeight: string;
  removeWeight: string;
  driverDeliveryTime: string;
}

const ONE_OR_TWO = { min: 1, max: 2, limitText: '1' };

/** Which setting demands the pictures of each node, and how many they are. */
const pictureRules = {
  addImages: ['requireLoadPoundPic', () => getPicMaxNum(ServerConfigStore.loadable)],
  removeImages: ['requireUnLoadPoundPic', () => getPicMaxNum(ServerConfigStore.acceptance)],
  arriveGoodsImages: ['requireGoingLoadPoundPic', () => ONE_OR_TWO],
  arriveStationImages: ['requireArrivedPoundPic', () => ONE_OR_TWO],
} as const;

/** The nodes of one waybill while the user fills them in or corrects them. */
export class NodeDraft<Detail extends Goods = Goods> {
  @observable accessor values: NodeValues;
  readonly unitType: GoodsUnitTypeEnum;

  constructor(
    readonly source: NodeSource<Detail>,
    unitType = source.nodes.unitType || source.detail.unitType,
  ) {
    const { nodes, detail } = source;
    this.unitType = unitType || GoodsUnitTypeEnum.Ton;
    const isWholeTruck = [this.unitType, nodes.unitType].includes(GoodsUnitTypeEnum.Cube);
    this.values = {
      ...nodes,
      addWeight: isWholeTruck ? nodes.addTonNumber : nodes.addUnitAmount,
      removeWeight: isWholeTruck ? nodes.removeTonNumber : nodes.removeUnitAmount,
      driverDeliveryTime: CommonUtil.retainDate(detail.driverDeliveryTime, 'minute'),
    };
  }

  get questions(): Questions {
    return this.source.demands.questions;
  }

  @actionBound change(changes: Partial<NodeValues>) {
    Object.assign(this.values, changes);
  }

  /** What quantities are typed in. */
  get unitText(): string {
    return CardDataUtil.getWeightUnit(this.source.detail, this.unitType);
  }

  /** The most that one vehicle loads. */
  get inputLimit(): number {
    const { proportion, vehiclesType } = this.source.detail;
    const tonnage = vehiclesType === VehiclesType.CargoVessel ? getVessetMaximumTonnage() : undefined;
    return CardDataUtil.getInputLimit(this.unitType, proportion, tonnage);
  }

  pictureRule(pictures: NodePictures) {
    const [setting, counts] = pictureRules[pictures];
    return { isRequired: this.source.demands.pictures[setting] === 1, ...counts() };
  }

  /** The body of a sign-off, and the most of a confirmation's. */
  getAcceptance({ hasRemarks }: { hasRemarks: boolean }): CarrierAcceptance {
    const { values, unitType, source } = this;
    const weighed = (quantity: string, remark: string | undefined) => ({
      tonNumber: CardDataUtil.getTransportTonCount(unitType, quantity, source.detail.proportion),
      unitAmount: TransportNodeUtil.getUnitAmount(unitType, quantity),
      ...(hasRemarks && { remark }),
    });
    return {
      consignmentId: source.consignmentId,
      acceptanceCode: values.signCode,
      transportList: TransportNodeUtil.getTransportList(
        values,
        weighed(values.addWeight, values.loadRemark),
        weighed(values.removeWeight, values.signRemark),
      ),
      driverDeliveryTime: values.driverDeliveryTime,
    };
  }
}
