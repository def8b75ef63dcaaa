/*
 * Sets and resets the password with which a wallet pays. Changing it goes by the old password;
 * resetting goes by a code sent to the phone of the account. A reset takes three calls: the first
 * tells phone and wallet id, the second sends the code, the third spends it and stores the new
 * password.
 */
import { WalletServiceProxy } from '@/services/payCenter/wallet';

import { refuse, textsOf } from '../answers';
import { checkCodeRequest, sendCode, spendCode } from '../model/codes';
import { digestOfPlain, faultOfPayPassword, setPayPassword } from '../model/payPassword';
import type { Platform } from '../model/platform';
import { ownWallet, walletsOf } from '../model/purses';
import { type Login, serve } from '../routes';

/**
 * Sending and spending must name the same scope, or the code sent would not be found again.
 */
const scope = 'payPassword';

/**
 * The keys are the outcomes of sendCode other than 'sent'.
 */
const refusals = { tooOften: '验证码发送过于频繁，请稍后再试', tooMany: '今日验证码发送次数已达上限' };

export const payPassword = (platform: Platform) => {
  const { documents, shared } = platform;

  // The id comes from the request, so the owner must match too; a wallet of another enterprise is
  // refused just like one that doesn't exist.
  const walletWith = ({ account }: Login, id: string) =>
    walletsOf(documents).find((wallet) => wallet.id === id && wallet.ownerId === account.enterpriseId) ??
    refuse('钱包不存在');

  return serve(WalletServiceProxy, {
    /** A first one needs no old one. */
    setPayPassword: ({ account, body }) => {
      const { oldPayPassword, newPayPassword, belong } = textsOf(body, 'oldPayPassword', 'newPayPassword', 'belong');
      const wallet = ownWallet(documents, account, belong);
      // A wallet without a password skips the comparison. A wrong old password answers false and
      // changes nothing, rather than refusing.
      if (wallet.password && faultOfPayPassword(wallet, oldPayPassword)) return false;
      setPayPassword(documents, wallet, newPayPassword);
      return true;
    },
    getResetPayPasswordSmsPhoneData: ({ account, query }) => ({
      sms_Phone: account.phone,
      walletId: ownWallet(documents, account, query.Belong).id,
    }),
    sendResetPayPasswordSms: ({ body, ...login }) => {
      const { walletId, verifyCode } = textsOf(body, 'walletId', 'verifyCode');
      const { phone } = login.account;
      // Called only for its refusal: no code goes out for a wallet that isn't the caller's.
      walletWith(login, walletId);
      // slice(4) drops the first four characters, so an 11-digit number leaves its last seven.
      checkCodeRequest(platform, verifyCode, shared.smsMarker + phone.slice(4));
      const outcome = sendCode(platform, phone, scope);
      if (outcome !== 'sent') refuse(refusals[outcome]);
    },
    resetPayPassword: ({ body, ...login }) => {
      const { walletId, newPayPassword, verifyCode } = textsOf(body, 'walletId', 'newPayPassword', 'verifyCode');
      spendCode(platform, login.account.phone, scope, verifyCode);
      // The new password arrives plain here and is digested first, while setPayPassword above
      // hands it on as received.
      setPayPassword(documents, walletWith(login, walletId), digestOfPlain(newPayPassword));
    },
  });
};
