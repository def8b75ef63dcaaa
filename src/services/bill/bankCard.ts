import { client, get } from '@/network/operation';

export interface PayType {
  label?: string;
  value?: string;
}

export const BankCardServiceProxy = client('Bill/BankCard', {
  getPayTypes: get().result<PayType[]>(),
});
