import { connectedStores } from '@/config/connectedStores';
import type { Amount } from '@/config/money/decimal';
import { PayWayType } from '@/config/enums/prepayment';
import { TransportStatusForDriver } from '@/config/enums/waybills';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { text } from '@/i18n/TranslateFactory';
import { readTime } from '@/platform/chinaTime';
import type { DeliveryTerms } from '@/services/bill/order';
import {
  contractRow,
  getSendInfoData,
  infoRows,
  isAmount,
  join,
  type Absent,
  type AttachedFile,
  type InfoRow,
} from './cardFields';

/** A waybill, plan or order with the terms that its parties agreed on. */
interface AgreedOrder extends DeliveryTerms {
  status?: string;
  unitName?: string;
  /** Its contract. */
  url?: string | AttachedFile;
}

const BEFORE_LOADING: readonly (string | undefined)[] = [
  TransportStatusForDriver.GoingLoad,
  TransportStatusForDriver.Loadable,
  TransportStatusForDriver.WaitAccept,
];

/** The days that the transport may take; once it is under way its deadline, and in the end how that was kept. */
export function getTransitDayTips(
  {
    transitDay,
    receivingTime,
    arrivedTime,
    status,
  }: Pick<AgreedOrder, 'transitDay' | 'receivingTime' | 'arrivedTime' | 'status'>,
  always = false,
): string {
  if (always || BEFORE_LOADING.includes(status)) return transitDay ? transitDay + text('components.car_176') : '';
  if (status === TransportStatusForDriver.OnRoad)
    return receivingTime ? receivingTime + text('components.car_186') : '';
  if (!receivingTime || !arrivedTime || !transitDay) return '';
  const isLate = readTime(arrivedTime).isAfter(readTime(receivingTime));
  return text(isLate ? 'components.car_192' : 'components.car_192_1');
}

/** An amount with its unit; nothing for none. */
const measured = (amount: Amount, ...unit: readonly (string | Absent)[]) =>
  isAmount(amount) && join(String(amount), ...unit);

const agreedTerms = (order: AgreedOrder) =>
  infoRows([
    ['components.car_229', order.projectName],
    ['components.car_230', order.cargoDamageType_Text],
    ['components.car_231', order.cargoDamageVerifyType_Text],
    ['components.car_232', isAmount(order.lossRate) && order.lossRate_Text],
    ['components.car_233', order.moreVerifyType_Text],
    ['components.car_234', measured(order.moreCompensation, order.lossUnit_Text)],
    ['components.car_235', measured(order.moreCompensationMultiple, text('components.car_235_1'))],
    ['components.car_236', order.riseWeightVerifyType_Text],
    ['components.car_237', measured(order.riseWeight, order.riseWeightUnit_Text)],
    ['components.car_238', order.deliveryTime],
    ['components.car_615', connectedStores.AuthFieldSettingStore.DistanceWay?.isRequired && order.distanceType_Text],
  ]);

const goodsValue = ({ goodsPrice }: AgreedOrder, unit: string | Absent) =>
  measured(FormatDecimal.formatMoneyNumber(goodsPrice), text('components.cre_9_1'), '/', unit);

const payment = ({ payWay, payWay_Text }: AgreedOrder) => payWay !== PayWayType.None && payWay_Text;

const vehicleTerms = (order: AgreedOrder) =>
  infoRows([
    [
      'components.car_242',
      measured(FormatDecimal.formatAmountNumber(order.axisNumber), ' ', text('components.car_220')),
    ],
    ['components.tel_35', order.driveAge],
    ['components.car_244', order.carAge],
    ['components.sub_36', order.carTypeName],
    // The server writes "undefined" where none is asked for.
    ['components.car_246', order.emissionTypeNameStr !== 'undefined' && order.emissionTypeNameStr],
    ['components.car_247', measured(FormatDecimal.formatMeterNumber(order.carLength), ' ', text('components.car_50'))],
    ['components.sub_32', measured(FormatDecimal.formatWeightNumber(order.capacity), ' ', text('components.goo_16_1'))],
    ['components.est_26', order.comment],
  ]);

/** The terms of a waybill. */
export function handleDeliveryInfoCardData(waybill: AgreedOrder | Absent): InfoRow[] {
  if (!waybill) return [];
  return getSendInfoData([
    ...agreedTerms(waybill),
    ...infoRows([
      ['components.car_239', getTransitDayTips(waybill)],
      ['components.car_240', goodsValue(waybill, text('components.goo_16_1'))],
      ['components.car_241', payment(waybill)],
    ]),
    ...vehicleTerms(waybill),
    contractRow(text('components.del_43'), waybill.url),
  ]);
}

/** The terms of a plan or order, with its contract under the given title. */
export function handleDeliveryInfo(order: AgreedOrder | Absent, contractTitle?: string): InfoRow[] {
  if (!order) return [];
  return getSendInfoData([
    ...agreedTerms(order),
    ...infoRows([
      ['components.car_239', getTransitDayTips(order, true)],
      ['components.car_240', goodsValue(order, order.unitName)],
      ['components.car_605', !!order.payWay && payment(order)],
    ]),
    ...vehicleTerms(order),
    ...(contractTitle ? [contractRow(contractTitle, order.url)] : []),
  ]);
}
