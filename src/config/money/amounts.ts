import { type Amount, amountText, decimal, figure } from './decimal';
import { FormatDecimal } from './FormatDecimal';
import { text } from '@/i18n/TranslateFactory';

/** An amount that the server lacks shows as 0. */
export const money = (amount: Amount): string => FormatDecimal.formatMoneyNumber(figure(amount));

/** An amount as the server has written it, whatever the operator's decimals. One that it lacks shows as 0. */
export const asGiven = (amount: Amount): string =>
  amountText(typeof amount === 'number' ? decimal(amount) : amount) || '0';

export const inYuan = (amount: Amount): string => money(amount) + text('pay.ban_52_1');

export const givenInYuan = (amount: Amount): string => asGiven(amount) + text('pay.ban_52_1');
