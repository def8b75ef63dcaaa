import { EViewType, EWalletChannel } from '@/config/enums/payCenter';
import { OilCardServiceProxy } from '@/services/bill/oilCard';
import { PayArouseServiceProxy } from '@/services/bill/pay';
import { WalletServiceProxy } from '@/services/payCenter/wallet';
import { WalletViewServiceProxy } from '@/services/payCenter/walletView';

import type { Platform } from '../model/platform';
import { balanceOf, walletOf } from '../model/purses';
import { serve } from '../routes';

export const wallet = ({ documents }: Platform) => {
  const moneyOf = (enterpriseId: string) => {
    const balance = balanceOf(documents, walletOf(documents, enterpriseId));
    return { balance, drowMoney: balance, persion_Commission: 0 };
  };
  return [
    ...serve(WalletServiceProxy, {
      balance: ({ account }) => moneyOf(account.enterpriseId),
      getBalanceByBelong: ({ account }) => moneyOf(account.enterpriseId),
      hasWallet: ({ query }) => walletOf(documents, query.EnterpriseId) !== undefined,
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
      hasAppWallet: ({ account }) => walletOf(documents, account.enterpriseId) !== undefined,
    }),
    ...serve(OilCardServiceProxy, { myOildCardExists: () => ({ exists: false }) }),
  ];
};
