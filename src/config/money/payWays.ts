import type { TextKey } from '@/i18n/builtInTexts';
import { SettleAccountPayWayEnum } from '../enums/settlement';

export interface PayWayRules {
  readonly text: TextKey;
  /** Stands for it in the operator's settings. */
  readonly digit: string;
  /** Advances may be paid so whatever the settings say. */
  readonly alwaysPrePays?: true;
  /** What the wallet channel has to offer for an advance. */
  readonly prePaySwitch?: 'supportPrePay' | 'bankPrePay';
  /** When only the platform can make the payment. */
  readonly platformPays?: 'always' | 'withoutFuelCard';
}

/** The ways to pay, in the order in which they are offered. */
const table = {
  [SettleAccountPayWayEnum.Balance]: {
    text: 'stores.acc_239',
    digit: '3',
    alwaysPrePays: true,
    prePaySwitch: 'supportPrePay',
  },
  [SettleAccountPayWayEnum.Bankcard]: {
    text: 'stores.acc_180',
    digit: '5',
    prePaySwitch: 'bankPrePay',
    platformPays: 'always',
  },
  [SettleAccountPayWayEnum.Oilcard]: { text: 'stores.acc_187', digit: '4', platformPays: 'withoutFuelCard' },
  [SettleAccountPayWayEnum.Offonline]: { text: 'stores.acc_248', digit: '2', alwaysPrePays: true },
} as const;

export type PayWay = keyof typeof table;
export const payWays: Readonly<Record<PayWay, PayWayRules>> = table;

export const isPayWay = (value: unknown): value is PayWay => typeof value === 'string' && Object.hasOwn(table, value);

const all = Object.keys(table).filter(isPayWay);

/** The ways that a setting names by their digits. */
export const settleWaysOf = (digits: string): readonly PayWay[] =>
  all.filter((way) => digits.includes(payWays[way].digit));

export const prePayWaysOf = (digits: string): readonly PayWay[] =>
  all.filter((way) => payWays[way].alwaysPrePays || digits.includes(payWays[way].digit));

/** The kinds of offline payment that have rules of their own. The servers know them by these names alone. */
export const OfflinePayType = { WriteOff: '核销', BankTransfer: '银行转账' } as const;
