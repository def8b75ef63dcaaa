import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

import { refuse } from '../answers';
import type { Documents } from '../documents';
import { hashPassword, isPassword } from '../secrets';
import { type Wallet, walletOf, walletsOf } from './purses';

/** How the app sends a pay password. */
export const digestOf = (password: string) => bytesToHex(md5(utf8ToBytes(password)));

/** For one that came as it was typed. */
export const digestOfPlain = (password: string) =>
  /^\d{6}$/.test(password) ? digestOf(password) : refuse('支付密码须为6位数字');

/** Why this digest doesn't open the wallet, if it doesn't. */
export const faultOfPayPassword = (wallet: Wallet | undefined, digest: string | undefined) => {
  if (!wallet?.password) return '请先设置支付密码';
  return isPassword(String(digest ?? '').toLowerCase(), wallet.password) ? undefined : '支付密码错误';
};

/** Refuses a wrong one. An owner's fuel card has the password of the wallet. */
export const checkPayPassword = (
  documents: Documents,
  ownerId: string,
  digest: string | undefined,
  belong?: string,
) => {
  const fault = faultOfPayPassword(walletOf(documents, ownerId, belong), digest);
  if (fault) refuse(fault);
};

export const setPayPassword = (documents: Documents, wallet: Wallet, digest: string) => {
  if (!/^[\da-f]{32}$/i.test(digest)) refuse('支付密码格式错误');
  walletsOf(documents).put({ ...wallet, password: hashPassword(digest.toLowerCase()) });
};
