/*
 * Gives the package's components their wording by short names. Each name in `keys` becomes a
 * getter on `appData` that looks its text up anew, so a component must read it while drawing: a
 * copy kept in a constant would stay in the old language.
 */
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';

/**
 * To add a text, add a line here; the getter and its type follow. `satisfies` rejects a key that
 * the built-in texts don't have, while `as const` keeps the names exact.
 */
const keys = {
  networkNotConnected: 'components.ini_51',
  networkNotSmooth: 'components.ini_52',
  loadingNow: 'components.ini_53',
  notData: 'components.ini_54',
  networkConnectionFailed: 'components.def_63',
  checkYourNetwork: 'components.def_64',
  noDataYet: 'components.pic_75',
  systemError: 'components.ini_58',
  clickReturnHome: 'components.ini_59',
  returnHome: 'components.ini_60',
  keywordSearch: 'components.sea_32',
  yearUnit: 'components.ini_68',
  monthUnit: 'components.ini_69',
  dayUnit: 'components.ini_70',
  hoursUnit: 'components.ini_71',
  minutesUnit: 'components.ini_72',
  secondsUnit: 'components.ini_73',
  expiredTips: 'components.ini_74',
  expiringSoonTips: 'components.ini_75',
  selectTimeTitle: 'components.ini_76',
  currentTime: 'components.ini_77',
  selectedTimeCannotLess: 'components.ini_78',
  selectedTimeCannotGreater: 'components.ini_79',
  longTerm: 'components.ini_80',
  confirm: 'components.ini_81',
  cancel: 'components.ini_82',
  loadFailed: 'appLogisticsHint:toast.failedtogetdata',
  tryAgain: 'components.retry',
} as const satisfies Record<string, TextKey>;

/**
 * Spelled out because `Object.defineProperties` can't tell the compiler which names it has added.
 */
type BasicTexts = { readonly [Name in keyof typeof keys]: string };

/** The texts that the package's own components show, in the language in force when they are read. */
export const AppBasicModule = {
  appData: Object.defineProperties(
    {},
    Object.fromEntries(Object.entries(keys).map(([name, key]) => [name, { enumerable: true, get: () => text(key) }])),
  ) as BasicTexts,
};
