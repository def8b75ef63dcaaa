import { EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import { PublicIsEnabled } from '@/config/enums/dictionaries';
import { InformationFeeTypeEnum } from '@/config/enums/fees';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { LinePayableEnum, LineTypeEnum } from '@/config/enums/routes';
import { type Amount, decimal, figure } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { text } from '@/i18n/TranslateFactory';
import { Loads } from '@/network/Loads';
import { excuseRead } from '@/network/refusals';
import { isExcused } from '@/network/take';
import { Toast } from '@/platform/toast';
import type { LinePrice } from '@/services/bill/order';
import { AuthApi, BillReview } from '@/services/facades';
import { AuthFieldSettingStore } from '../certification/AuthFieldSettingStore';
import { AuthStore } from '../certification/AuthStore';

/** Empty while prices by line are switched off. */
export interface LineLookup {
  /** Whatever the server said. With `isSifangBusiness`, who handles four-party business takes this one. */
  readonly answer?: LinePrice;
  /** The same, where it is a price that holds for this account. */
  readonly linePrice?: LinePrice;
}

const holds = ({ lineType, isSifangDoBusiness }: LinePrice) =>
  (lineType === LineTypeEnum.Regular || lineType === LineTypeEnum.Voluntarily) &&
  (!isSifangDoBusiness || AuthStore.enterpriseAuthType === EnterpriseAuthTypeEnum.Business);

async function lookUp(request: () => Promise<LinePrice | null>): Promise<LineLookup> {
  await Loads.need('autoPricing', 'fixedPricing');
  if (!AuthFieldSettingStore.isAutoDenominated && !AuthFieldSettingStore.isFixedPrice) {
    // A switch that may have broken down says nothing of the price.
    if (isExcused('autoPricing', 'fixedPricing')) throw excuseRead([], 'pricing');
    return {};
  }
  const answer = await request();
  if (answer?.isSifangDoBusiness) await Loads.need('certification');
  return answer ? { answer, linePrice: holds(answer) ? answer : undefined } : {};
}

/** The price of a plan's line. */
export const getAutoPriceData = (orderId: string) =>
  lookUp(() => BillReview.getSourceOrderService().getOrderAutoPrice({ orderId }));

/** The price of a carrier order's line. */
export const getCarrierLinePrice = (carrierOrderId: string) =>
  lookUp(() => BillReview.getCarrierOrderService().getCarrierLinePrice({ carrierOrderId }));

/** The price that holds for a plan. One of a four-party business takes its line's, whatever the kind of line. */
export async function planLinePrice(orderId: string): Promise<LinePrice | undefined> {
  const { answer, linePrice } = await getAutoPriceData(orderId);
  return answer?.isSifangBusiness ? answer : linePrice;
}

/** The advance that a line sets for a freight, if any: a share of it, or an amount. */
export function linePayableOf({ linePayable, linePayableVal }: LinePrice, freight: Amount): string | undefined {
  if (!linePayableVal || linePayable === LinePayableEnum.No) return undefined;
  return linePayable === LinePayableEnum.Scale
    ? FormatDecimal.formatMoneyNumber(decimal(figure(freight)).times(figure(linePayableVal)).div(100))
    : String(linePayableVal);
}

/** Tells what the platform charges for this shipper's waybills, and what is left to pay it from. */
export async function getInformationFeeTips(enterpriseId: string | undefined): Promise<void> {
  const rule = await AuthApi.getEnterpriseInformationFeeService()
    .getInformationFeeByPartyB(enterpriseId ?? undefined)
    .catch(() => undefined);
  if (rule?.isEnabled !== PublicIsEnabled.Enable) return;
  const value = rule.informationFeeVal ?? 0;
  const fee =
    rule.informationFeeType === InformationFeeTypeEnum.One
      ? `${text('appLogisticsHint:toast.perwaybill')}${value}`
      : `${text('appLogisticsHint:toast.platformchargeratio')}${value}%`;
  Toast.info(`${text('appLogisticsHint:toast.informationbalance')}${rule.balance ?? 0}，${fee}`);
}

/** The quantity that a dispatch sends: a truckload counts 1. */
export const handlePlanQty = (unitType: GoodsUnitTypeEnum | undefined, quantity: Amount): number =>
  unitType === GoodsUnitTypeEnum.Cube ? 1 : figure(quantity);
