import type { EViewType, EWalletChannel } from '@/config/enums/payCenter';
import { client, get } from '@/network/operation';

/** What a place of the payment centre opens. */
export interface WalletView {
  walletChannel?: EWalletChannel;
  /** A view node, an address or an HTML text, as the type says. */
  content?: string;
  viewType?: EViewType;
}

export const WalletViewServiceProxy = client('PayCenter/WalletView', {
  getView: get('viewNode').result<WalletView>(),
});
