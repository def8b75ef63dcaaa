import { CommonUtil } from '@/config/CommonUtil';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { showFindUnitNameText, showPriceUnitText, showUnitNameText } from '@/config/money/unitTexts';
import { text } from '@/i18n/TranslateFactory';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import type { GoodsUnit, PriceUnit, Quantity, RouteEnds } from '@/services/bill/order';
import type { DriverScramble, Scramble } from '@/services/bill/scramble';
import { cloneAndAdd, infoRows, join, overlay, type Absent, type InfoRow } from './cardFields';
import { getWeightUnit } from './quantities';
import { StatusColorUtil } from './StatusColorUtil';

/** A grab offer. */
export const handleSourceCardData = overlay((offer: Scramble) => {
  const status = offer.driverScrambleStatus_Text ?? '';
  return {
    status_Text: status === text('components.car_525') ? '' : status,
    comment: offer.comment || '',
    publishTime: offer.orderDate || '',
    pickupCompany: offer.deliveryName,
    pickupAddress: offer.deliveryAddress,
    pickupContact: offer.deliveryContacts,
    pickupDistance: offer.receivingDistance,
    pickupTel: offer.deliveryTel || offer.deliveryMobileNo,
    dischargeCompany: offer.receivingName,
    dischargeAddress: offer.receivingAddress,
    dischargeContact: offer.receivingContacts,
    dischargeTel: offer.receivingTel || offer.receivingMobileNo,
    goods: offer.goodsName,
    planQty: offer.qty,
    unit: showFindUnitNameText(offer),
    weightUnit: getWeightUnit(offer, offer.unitType),
    truckNetWeight: offer.showLoadingAmount,
    signNetWeight: offer.showAcceptanceAmount,
    priceUnit: offer.priceUnit_txt,
  };
});

/** The head of a carrier order. */
export const handleCarrierBasicInfo = overlay((order: CarrierOrder) => ({
  status: order.status_Text,
  pickupCompany: order.deliveryName,
  pickupAddress: order.deliveryAddress,
  pickupContact: order.deliveryContacts,
  pickupTel: order.deliveryMobileNo,
  dischargeCompany: order.receivingName,
  dischargeAddress: order.receivingAddress,
  dischargeContact: order.receivingContacts,
  dischargeTel: order.receivingMobileNo,
  goods: order.goodsName,
  amount: order.planQty,
  unit: order.unitName,
  price: FormatDecimal.formatMoneyNumber(order.freightPrice),
  priceUnit: order.priceUnit_txt,
}));

type RemainingOrder = GoodsUnit &
  Pick<
    CarrierOrder,
    'residueQty' | 'assignableQty' | 'scrambleResidueQty' | 'biddingPublishUnitType' | 'biddingPublishUnitType_Text'
  >;

/** What is left of an order: 剩余12吨，可调度10吨，可抢单2吨。 */
export function handleCarrierDetailYellowBackgroundText(order: RemainingOrder | Absent, isShort = false): string {
  if (!order) return '';
  const { formatWeightNumber } = FormatDecimal;
  const isByVehicle = order.biddingPublishUnitType === GoodsUnitTypeEnum.Cube;
  const unit = isByVehicle ? order.biddingPublishUnitType_Text : order.unitName;
  const remaining = join(text('components.car_682'), formatWeightNumber(order.residueQty), unit);
  if (isShort) return remaining;
  const assignable = join(text('components.car_683'), formatWeightNumber(order.assignableQty), unit);
  const grabs = text('components.car_684') + text('source.pub_839');
  return `${remaining}，${assignable}，${grabs}${formatWeightNumber(order.scrambleResidueQty)}${showFindUnitNameText(order)}。`;
}

/** Number and goods of the order that is being dispatched. */
export function handleDeliveryCarInfo(
  order: GoodsUnit & PriceUnit & { billCode?: string; goodsName?: string; planQty?: Quantity; freightPrice?: Quantity },
): InfoRow[] {
  const goods = [
    order.goodsName,
    join(order.planQty || 0, showUnitNameText(order)),
    join(order.freightPrice, showPriceUnitText(order, order.freightUnit_Text ?? '')),
  ];
  return infoRows([
    ['components.scr_44', order.billCode ?? ''],
    ['components.car_722', goods.join(' | ')],
  ]);
}

/** A carrier order as `CarrierCard` draws it. */
export const dispathToCarrier = <Order extends CarrierOrder>(order: Order) => ({
  ...order,
  runStatus_Text: order.status_Text,
  unit: showUnitNameText(order),
  statusColor: StatusColorUtil.handleStatusColor(order.status_Text),
  adPrice: order.freightPrice,
  distance: order.receivingDistance,
  priceUnit_Text: order.priceUnit_txt,
});

/** An exception as `CarrierCard` draws it. */
export const exceptToCarrier = <
  Exception extends RouteEnds &
    PriceUnit &
    GoodsUnit & { carrierName?: string; billCode?: string; freightPrice?: number },
>(
  exception: Exception,
) => ({
  ...exception,
  carrierName: CommonUtil.getContent(exception.carrierName, 15),
  carrierCode: exception.billCode,
  unit: showUnitNameText(exception),
  adPrice: exception.freightPrice,
  distance: exception.receivingDistance,
  priceUnit_txt: exception.priceUnit_txt || exception.freightUnit_Text,
});

/** The carrier of a grab offer. */
export const handleScramCarrierInfo = (offer: Scramble | Absent) =>
  offer ? { ...offer, billCode: offer.carrierOrderCode } : undefined;

/** Both ends of the way, with names that fit. */
export const handleAddressData = overlay((grab: RouteEnds) => ({
  deliveryContacts: CommonUtil.getContent(grab.deliveryContacts, 10),
  receivingContacts: CommonUtil.getContent(grab.receivingContacts, 10),
}));

/** A driver's grab with what its row leaves to the offer. */
export const handlePoolData = <Offer extends object>(offer: Offer, grab: DriverScramble) => cloneAndAdd(offer, grab);
