import { client, get } from '@/network/operation';

export const BankLogoServiceProxy = client('PayCenter/BankLogo', {
  getCardInfo: get('CardNumber').result(),
});
