import { getInputLimit } from '@/components/card/quantities';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { figure } from '@/config/money/decimal';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { isSure } from '@/network/take';
import { JurisdictionNode } from '@/stores/pay/channels';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayStore } from '@/stores/pay/PayStore';
import type { DispathStore } from './DispathStore';

type Check = readonly [fails: boolean, message: TextKey, num?: string];

const { Ton, Cube } = GoodsUnitTypeEnum;

function truckChecks({
  crew,
  freight,
  dataSource: order,
  dispathInterface,
  isByTruck,
  weightUnit,
}: DispathStore): Check[] {
  const [quantity, price] = [figure(freight.quantity), figure(freight.price)];
  const limit = getInputLimit(order.unitType, order.proportion);
  const isLimited = !isByTruck && !BusinessSettingStore.storeObj.isOpenOverWeight;
  // What is left may then be counted in trucks.
  const isPublishedByTruck = [order.publishUnitType, order.biddingPublishUnitType].includes(Cube);
  const keepsToResidue = isLimited && isSure('settings') && !dispathInterface.isPlan && !isPublishedByTruck;
  return [
    [!crew.selectDriver?.driverId, 'appLogisticsHint:toast.pleaseselectadriver'],
    [!crew.selectCar?.carId, 'appLogisticsHint:toast.pleaseselectavehicle'],
    [!isByTruck && freight.quantity === '', 'appLogisticsHint:toast.pleasefillquantity'],
    [
      // A limit that hasn't come yet refuses nothing.
      isLimited && (quantity <= 0 || (quantity > limit && isSure('settings'))),
      'appLogisticsHint:toast.assignedquantitylimit',
      limit + weightUnit,
    ],
    [
      keepsToResidue && quantity > (order.residueQty ?? Infinity),
      'appLogisticsHint:toast.notexceedremaining',
      weightUnit,
    ],
    [order.unitType === Ton && price > 100_000, 'appLogisticsHint:toast.pricecannotexceed100000'],
    [isByTruck && price > 100_000_000, 'appLogisticsHint:toast.pricecannotexceed100000000'],
  ];
}

function advanceChecks({ advance, total, dataSource: order, isByTruck }: DispathStore): Check[] {
  const { isPrePay, arrivalNode, preMoney, form } = advance;
  if (!isPrePay) return [];
  const hasWay: Check = [!form.payWay, 'dispathData.disd123'];
  if (!PayStore.isOpenPay) return [hasWay];
  const isTooMuch = figure(preMoney) > figure(total);
  const channelPays = [JurisdictionNode.BankPrePay, JurisdictionNode.SupportPrePay].some((node) =>
    PayNodeStore.mayHave(node),
  );
  return [
    hasWay,
    [!arrivalNode?.value, 'appLogisticsHint:toast.pleaseselectthearrivaltime'],
    [preMoney === '', 'appLogisticsHint:toast.pleaseenteradvancepaymentamount'],
    [figure(preMoney) === 0, 'appLogisticsHint:toast.amountmustbegreaterthan0'],
    [order.unitType === Ton && isTooMuch, 'appLogisticsHint:toast.cannotbetotalprice'],
    [isByTruck && isTooMuch, 'appLogisticsHint:toast.cannotbetotalshippingprice'],
    [!channelPays && !form.isOffline, 'appLogisticsHint:toast.prepaymentisnotsupported'],
  ];
}

/** The first thing that keeps the form from being sent, in words for the user. */
export function filterData(store: DispathStore): string | undefined {
  const [, message, num = ''] = [...truckChecks(store), ...advanceChecks(store)].find(([fails]) => fails) ?? [];
  return message && text(message, { num });
}
