/*
 * Declares the single query that checks a bank card number with PayCenter.
 */
import { client, get } from '@/network/operation';

export interface BankCardCheck {
  validated: boolean;
  message?: string;
}

export const BankLogoServiceProxy = client('PayCenter/BankLogo', {
  getCardInfo: get('CardNumber').result<BankCardCheck>(),
});
