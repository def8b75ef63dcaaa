import { EViewType, EWalletChannel } from '@/config/enums/payCenter';
import { OilCardServiceProxy } from '@/services/bill/oilCard';
import { PayArouseServiceProxy } from '@/services/bill/pay';
import { WalletServiceProxy } from '@/services/payCenter/wallet';
import { WalletViewServiceProxy } from '@/services/payCenter/walletView';

import type { Document, Documents } from '../documents';
import type { Platform } from '../model/platform';
import { serve } from '../routes';

/** The id is the enterprise's. */
export interface Wallet extends Document {
  /** Yuan. */
  readonly balance: number;
}

export const walletsOf = (documents: Documents) => documents.collection<Wallet>('wallets');

export const wallet = ({ documents }: Platform) => {
  const balanceOf = (enterpriseId: string) => {
    const balance = walletsOf(documents).get(enterpriseId)?.balance ?? 0;
    return { balance, drowMoney: balance, persion_Commission: 0 };
  };
  return [
    ...serve(WalletServiceProxy, {
      balance: ({ account }) => balanceOf(account.enterpriseId),
      getBalanceByBelong: ({ account }) => balanceOf(account.enterpriseId),
      hasWallet: ({ query }) => walletsOf(documents).get(query.EnterpriseId) !== undefined,
    }),
    ...serve(WalletViewServiceProxy, {
      /** Every place of the payment centre is a screen of the app. */
      getView: ({ query }) => ({
        walletChannel: EWalletChannel.Brasmor,
        viewType: EViewType.Kiv,
        content: query.viewNode,
      }),
    }),
    ...serve(PayArouseServiceProxy, {
      hasAppWallet: ({ account }) => walletsOf(documents).get(account.enterpriseId) !== undefined,
    }),
    ...serve(OilCardServiceProxy, { myOildCardExists: () => ({ exists: false }) }),
  ];
};
