import { client, get } from '@/network/operation';

export const BankCardServiceProxy = client('Bill/BankCard', {
  getPayTypes: get().result(),
});
