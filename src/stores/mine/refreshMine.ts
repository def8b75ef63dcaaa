import { connectedStores } from '@/config/connectedStores';

/** The badge of the feedback, the fuel card and the wallet, which the account's own tab shows. */
export function refreshMine(): void {
  const { FeedbackStore, OilCardStore, PayStore } = connectedStores;
  FeedbackStore.hasNewFeedMessage();
  OilCardStore.refreshOilCard();
  if (!PayStore.isOpenPay) return;
  PayStore.getMyBankEx();
  PayStore.getBalance();
  PayStore.getHasWallet();
}
