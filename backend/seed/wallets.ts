/*
 * Opens a wallet with a bank card for each audited enterprise and gives it a history of last month
 * that ends at 50,000. The movements are booked from the oldest to the newest, on clocks set back
 * by `lastMonth`. After that come an extra card, two fuel transfers, a credit and the wallet
 * channels, which need the accounts and wallets to be there.
 */
import type { EWalletChannel } from '@/config/enums/payCenter';

import { chinaDay } from '../clock';
import { auditStateOf, enterprisesOf } from '../model/accounts';
import { addBankCard } from '../model/bankCards';
import { digestOf } from '../model/payPassword';
import type { Platform } from '../model/platform';
import { book, openWallet, walletsOf } from '../model/purses';
import { createSettings } from '../model/settings';
import { transfer } from '../model/transfers';
import { recharge, withdraw, withdrawalDesk } from '../model/withdrawals';
import { hashPassword } from '../secrets';
import { daysAgo } from './daysAgo';

/** Of every certified enterprise. */
export const demoPayPassword = '123456';

/** None of them has opened its wallet there yet. */
const channels: Readonly<Record<string, EWalletChannel>> = {
  '13800000004': '浦发',
  '13800000008': '中信',
  '13800000009': '建设银行',
  '13800000010': '网商',
  '13800000013': '农业银行',
  '13800000014': '宝付',
};

/** Every wallet holds 50,000, and nothing has moved in this month. */
export const seedWallets = (platform: Platform) => {
  const { documents, now } = platform;
  // Hashed once, so all the wallets share one hash.
  const password = hashPassword(digestOf(demoPayPassword));
  // Going back by the day of the month reaches the last day of the month before. On 5 March,
  // `lastMonth(20)` goes back 25 days, to 8 February in 2027.
  const lastMonth = (daysBeforeItsEnd: number) =>
    daysAgo(platform, Number(chinaDay(now()).slice(8)) + daysBeforeItsEnd);

  for (const { id, info } of enterprisesOf(documents).list((enterprise) => auditStateOf(enterprise) === 'audited')) {
    const wallet = walletsOf(documents).put({ ...openWallet(documents, { id, name: info.name }), password });
    const card = addBankCard(documents, {
      ownerId: id,
      holderName: info.name,
      bankName: '中国工商银行',
      cardNumber: `44020210${wallet.walletNo.slice(-10)}`,
      bankPhone: info.contactPhone,
      pubCardType: 'generAccount',
    });
    // 49,002 and 3,000 come in, 1,000 is paid out and 1,000 withdrawn, which leaves 50,002. The
    // withdrawal must therefore take 2 more than its amount for the wallet to end at 50,000.
    recharge(lastMonth(20), wallet, card, 49_002);
    book(lastMonth(15), { from: '遂宁建材有限公司', to: wallet, amount: 3000, source: '结算支付', title: '运费结算' });
    book(lastMonth(10), { from: wallet, to: '罗师傅', amount: 1000, source: '结算支付', title: '运费结算' });
    // The withdrawal is made last month, but its approval runs on the platform's own clock.
    withdrawalDesk.yes(platform, withdraw(lastMonth(5), wallet, card, 1000).id, {});
  }

  addBankCard(documents, {
    ownerId: 'enterprise-shipper',
    holderName: '张货主',
    bankName: '招商银行',
    cardNumber: '6214830280116688',
    bankPhone: '13800000001',
    pubCardType: 'none',
  });
  for (const to of ['13800000002', '13800000003']) transfer(lastMonth(12), { to, amount: 5000, fuel: true });

  const { changeAccount } = createSettings(platform);
  changeAccount('13800000003', { credit: 20_000 });
  for (const [phone, channel] of Object.entries(channels)) changeAccount(phone, { wallet: { channel } });
};
