import type { EWalletChannel } from '@/config/enums/payCenter';
import type { PaymentOutcome, PrePayment } from '@/services/bill/dispatch';

import type { Documents } from '../../documents';
import type { Account } from '../accounts';
import { bankPageUrl } from '../bankPage';
import { channelOf } from '../channels';

/** These authorise a settlement themselves. */
const withoutPassword: readonly EWalletChannel[] = ['宝付', '浦发'];

export const asksPassword = (documents: Documents, account: Account) =>
  !withoutPassword.includes(channelOf(documents, account).channel);

/** 宝付 has the payer see an advance from his balance through on its own page. */
export const prePayOutcome = (
  documents: Documents,
  account: Account,
  request: Request,
  paid: PrePayment | null | undefined,
): PaymentOutcome => {
  const isFromBalance = paid?.payWay === 'balance' && !paid.isNeedPlatformHelpPay;
  return isFromBalance && channelOf(documents, account).channel === '宝付' ? { redirectUrl: bankPageUrl(request) } : {};
};
