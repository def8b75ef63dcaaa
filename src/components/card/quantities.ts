import { decimal, type Amount } from '@/config/money/decimal';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { localSettings } from '@/config/settings/localSettings';
import { text } from '@/i18n/TranslateFactory';
import { isAmount, join, type Absent } from './cardFields';

type UnitType = string | Absent;

const isTons = (unitType: UnitType) => unitType === GoodsUnitTypeEnum.Ton || unitType === GoodsUnitTypeEnum.Cube;

/** With the decimals that weights have. */
const weight = (amount: Amount) => Number(FormatDecimal.formatWeightNumber(amount));

/** The quantity of a waybill. A vehicle that was hired whole counts as one. */
export function getWeght(unitType: UnitType, unitText: string | Absent, quantity: Amount): string {
  if (unitType === GoodsUnitTypeEnum.Cube) return join(1, unitText);
  return isAmount(quantity) ? join(FormatDecimal.formatWeightNumber(quantity), unitText) : '';
}

export function getWeightUnit(record: { unitName?: string } | Absent, unitType: UnitType): string {
  if (!unitType) return '';
  if (isTons(unitType)) return text('components.goo_16_1');
  return unitType === GoodsUnitTypeEnum.Square ? text('components.car_894') : (record?.unitName ?? '');
}

/** Tons in a quantity of goods. */
export function getTransportTonCount(unitType: UnitType, quantity: Amount, proportion?: Amount): number {
  if (!unitType) return 0;
  return weight(isTons(unitType) ? quantity : decimal(quantity).times(decimal(proportion)));
}

/** Goods in so many tons; none where nobody knows what one of them weighs. */
export function getTransportCount(unitType: UnitType, tons: Amount, proportion?: Amount): number {
  if (!unitType) return 0;
  if (isTons(unitType)) return weight(tons);
  return isAmount(proportion) ? weight(decimal(tons).div(decimal(proportion))) : 0;
}

/** The largest quantity that a vehicle may be given, by default a lorry. */
export function getInputLimit(
  unitType?: UnitType,
  proportion?: Amount,
  tonnage: number = localSettings.maximumTonnage,
): number {
  return isTons(unitType) ? tonnage : getTransportCount(unitType, tonnage, proportion) || tonnage;
}
