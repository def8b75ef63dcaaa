import { client, get } from '@/network/operation';

/** What a place of the payment centre opens. */
export interface WalletView {
  walletChannel: string;
  /** A view node, an address or an HTML text, as the type says. */
  content: string;
  viewType: string;
}

export const WalletViewServiceProxy = client('PayCenter/WalletView', {
  getView: get('viewNode').result<WalletView>(),
});
