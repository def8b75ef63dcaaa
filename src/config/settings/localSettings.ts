import { observable } from 'mobx';
import type { DictionaryEntry } from '@/services/auth/dataDictionary';

/** Business settings that are read outside screens, too. The business settings store fills them. */
export const localSettings = observable(
  {
    /** The largest load of a car, in tons. */
    maximumTonnage: 99,
    /** The largest load of a ship, in tons, as the server writes it. */
    vesselMaximumTonnage: '99',
    plateTypeList: [] as DictionaryEntry[],
    carTypeList: [] as DictionaryEntry[],
    drivingLicenseTypeList: [] as DictionaryEntry[],
  },
  undefined,
  { deep: false },
);

const WITHOUT_LIMIT = 99000;

/** The largest load of a car in kilograms. */
export const getAuthMaximumTonnage = (): number => Math.round(localSettings.maximumTonnage * 1000) || WITHOUT_LIMIT;

/** The largest load of a ship in tons. */
export const getVessetMaximumTonnage = (): number =>
  localSettings.vesselMaximumTonnage ? parseFloat(localSettings.vesselMaximumTonnage) : WITHOUT_LIMIT;
