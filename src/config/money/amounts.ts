import { type Amount, figure } from './decimal';
import { FormatDecimal } from './FormatDecimal';
import { text } from '@/i18n/TranslateFactory';

/** An amount that the server lacks shows as 0. */
export const money = (amount: Amount): string => FormatDecimal.formatMoneyNumber(figure(amount));

export const inYuan = (amount: Amount): string => money(amount) + text('pay.ban_52_1');
