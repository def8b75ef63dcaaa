import { client, get } from '@/network/operation';

export const WalletViewServiceProxy = client('PayCenter/WalletView', {
  getView: get('viewNode').result(),
});
