/*
 * Tests a plate number against the one pattern that fits the vehicle: the farm tractor types are
 * matched first, and for the rest the energy type picks the new-energy or the ordinary pattern.
 */
import { text } from '@/i18n/TranslateFactory';
import type { Car } from './carRecord';

const PROVINCE = '[京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼使领]';
/** Without I and O, which look like digits. */
const LETTER = 'A-HJ-NP-Z';

const farmPlate = new RegExp(`^${PROVINCE}\\d{7}$`);
/**
 * Six characters follow the first two: 京A12345D passes by the first branch, 京AD12345 by the
 * second, and 京A1234D5 by none.
 */
const newEnergyPlate = new RegExp(`^${PROVINCE}[A-Z](\\d{5}[${LETTER}]|[${LETTER}]\\d{5}|[${LETTER}]{2}\\d{4})$`);
const ordinaryPlate = new RegExp(
  `^${PROVINCE}[A-Z]([\\d${LETTER}]{4}[\\d${LETTER}挂学警港澳]|\\d{4}[\\u4E00-\\u9FA5])$`,
);

const farmTractors = ['stores.cre_34', 'stores.cre_34_1', 'stores.cre_34_2'] as const;

export const NEW_ENERGY_PLATE_LENGTH = 8;

export const isNewEnergyPlate = (energyTypeName: string) => energyTypeName.includes(text('stores.cre_787'));

export function checkPlateNumber(plate: string, { carType, energyTypeName }: Pick<Car, 'carType' | 'energyTypeName'>) {
  if (farmTractors.some((type) => text(type) === carType)) return farmPlate.test(plate);
  return (isNewEnergyPlate(energyTypeName) ? newEnergyPlate : ordinaryPlate).test(plate);
}
