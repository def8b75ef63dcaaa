import { text } from '@/i18n/TranslateFactory';
import { decimal, sum, type Amount } from './decimal';
import { GoodsUnitTypeEnum } from '../enums/goods';

type Text = string | null | undefined;

const inTons = (weight: Amount) => `(${weight ?? ''}${text('commons.uis_40')})`;

export const showUnitText = (record: { goodsUnit_txt?: Text } | null | undefined, fallback: string) =>
  record ? record.goodsUnit_txt || fallback : '';

/** What goods are counted in: planned, sent or left over. Prices are for one of it. */
export const showUnitNameText = (
  record: { unitName?: Text; unitType_Text?: Text } | null | undefined,
  fallback = record?.unitType_Text ?? '',
) => (record ? record.unitName || fallback : '');

export const showPriceUnitText = (record: { priceUnit_txt?: Text } | null | undefined, fallback: string) =>
  record ? record.priceUnit_txt || fallback : '';

/** A unit with what one of it weighs: "袋 (30吨)". */
export const showProportionUnitText = (weight: Amount, unit = '') =>
  weight && weight !== '0' ? `${unit} ${inTons(weight)}` : unit;

interface PublishedGoods {
  publishUnitType?: Text;
  publishUnitType_Text?: Text;
  unitType?: Text;
  unitName?: Text;
  /** Tons that one vehicle carries. */
  scrambleCarQty?: Amount;
}

/** The unit of a waybill's quantity; goods weighed in tons may have been sent by the vehicle. */
export function showPublishUnitText(record: PublishedGoods | null | undefined, withQuantity = false): string {
  if (!record) return '';
  if (record.publishUnitType !== GoodsUnitTypeEnum.Cube || record.unitType !== GoodsUnitTypeEnum.Ton) {
    return record.unitName ?? '';
  }
  return (record.publishUnitType_Text ?? '') + (withQuantity ? inTons(record.scrambleCarQty) : '');
}

/** What is on offer or bid for is counted in: trucks, or the unit of the goods. */
export const showFindUnitNameText = (record: PublishedGoods) =>
  record.publishUnitType === GoodsUnitTypeEnum.Cube
    ? record.publishUnitType_Text || text('stores.bid_125')
    : showUnitNameText(record, record.publishUnitType_Text ?? '');

/** Goods that are counted and priced otherwise are on offer by the truck: no number of the one suits the other. */
export const isOfferedByTruck = ({ publishUnitType, unitType }: PublishedGoods) =>
  publishUnitType === GoodsUnitTypeEnum.Cube && unitType !== GoodsUnitTypeEnum.Cube;

/** Drops decimals that are all zero: "12.00" shows as "12", "12.50" as it is. */
export function showFormatPrice(price: Amount): string {
  const written = String(price ?? '');
  const [whole = '', decimals] = written.split('.');
  return decimals !== undefined && Number(decimals) === 0 ? whole : written;
}

interface DriverReceipts {
  walletAmount?: Amount;
  offonlineAmount?: Amount;
  oilcardAmount?: Amount;
}

/** What a driver's account received this month. */
export function paymentReminder(receipts: DriverReceipts | null | undefined): string {
  if (!receipts) return '';
  const cash = sum(receipts.walletAmount, receipts.offonlineAmount);
  const oilCard = receipts.oilcardAmount || 0;
  if (cash === 0 && decimal(oilCard).isZero()) return text('manage.dis_178') + text('manage.dis_179');
  const yuan = text('manage.ord_240_3');
  const money = `${text('manage.dis_178_1')}${cash}${yuan}，${text('manage.dis_180')}${oilCard}${yuan}`;
  return text('manage.dis_178') + money;
}
