/*
 * Serves an enterprise's wallet: its balance, the ledger by month, recharges, withdrawals and the
 * result of each. Amounts are stored as signed whole fen, where money in is positive and money out
 * negative, and are divided by 100 for the app. Both trades run through one shared check of
 * amount, card and password before the model carries them out. The id they return as belongId is
 * what the result handlers look up later.
 */
import type { BalanceTradeTypeEnum } from '@/config/enums/payCenter';
import { sum, toFixed } from '@/config/money/decimal';
import { type BalanceEntry, WalletServiceProxy } from '@/services/payCenter/wallet';

import { check, page, refuse, textsOf } from '../answers';
import { isWithin, padDate } from '../clock';
import { passes } from '../lists';
import { bankCardsOwnedBy, type OwnedBankCard } from '../model/bankCards';
import { faultOfPayPassword } from '../model/payPassword';
import type { Platform } from '../model/platform';
import { balanceOf, entriesIn, type Entry, fuelCardOf, ownWallet, sumOf, type Wallet, walletOf } from '../model/purses';
import { recharge, withdraw, withdrawalFee } from '../model/withdrawals';
import { type Login, serve } from '../routes';

/**
 * The source decides first, so a recharge or withdrawal is never judged by its sign. Any other
 * entry of 50 fen is moneyIn, one of -50 is moneyOut, and so is one of 0.
 */
const tradeTypeOf = ({ source, fen }: Entry): BalanceTradeTypeEnum =>
  source === '充值' ? 'recharge' : source === '提现' ? 'withdraw' : fen > 0 ? 'moneyIn' : 'moneyOut';

/**
 * An entry of 12345 fen is shown as 123.45. Status and time are each given twice because the row
 * has two fields for them.
 */
const rowOf = (entry: Entry): BalanceEntry => ({
  id: entry.id,
  dataSourceType: entry.source,
  dataSourceTitle: entry.title,
  dataSourceId: entry.sourceId,
  tradeType: tradeTypeOf(entry),
  tradeMoney: toFixed(entry.fen / 100, 2, true),
  transactionStatus: entry.status,
  transactionStatus_Text: entry.status,
  payerName: entry.payerName,
  receiverName: entry.receiverName,
  outTradeNo: entry.tradeNo,
  createTime: entry.time,
  createTime_str: entry.time,
});

/** The balance, its ledger, and money on its way from and to a bank card. */
export const wallet = (platform: Platform) => {
  const { documents } = platform;

  // What can be withdrawn is the balance less the fee, and never below 0: were the fee 2, a
  // balance of 1 would give 0, not -1.
  const moneyOf = ({ account }: Login, belong?: string) => {
    const balance = balanceOf(documents, walletOf(documents, account.enterpriseId, belong));
    return { balance, drowMoney: Math.max(sum(balance, -withdrawalFee), 0), persion_Commission: withdrawalFee };
  };

  /** A wrong password is an answer here, not a refusal. */
  const trade =
    (message: string, carryOut: (platform: Platform, wallet: Wallet, card: OwnedBankCard, amount: string) => Entry) =>
    ({ account, body }: Login & { body: unknown }) => {
      const { cardNo, money, password } = textsOf(body, 'cardNo', 'money', 'password');
      const wallet = ownWallet(documents, account);
      // Allows up to nine digits and two decimals, above zero: 0.01 passes, while 0, 1.234 and -5
      // are refused.
      check({ money: (/^\d{1,9}(\.\d{1,2})?$/.test(money) && Number(money) > 0) || '金额格式输入有误，请重新输入' });
      const card =
        bankCardsOwnedBy(documents, wallet.ownerId).find(({ cardNumber }) => cardNumber === cardNo) ??
        refuse('该银行卡未绑定');
      // The password comes last, after amount and card have passed, and carryOut runs only once it
      // is right. No money moves before this point.
      const fault = faultOfPayPassword(wallet, password);
      if (fault) return { isOK: false, message: fault };
      return { isOK: true, message, belongId: carryOut(platform, wallet, card, money).id };
    };

  /** A recharge or a withdrawal, with the balance that it left. */
  const resultOf = ({ account }: Login, id: string, source: Entry['source']) => {
    const entries = entriesIn(documents, ownWallet(documents, account));
    // Id and source must both match, so the id of a withdrawal is refused when asked for as a
    // recharge.
    const entry = entries.find((other) => other.id === id && other.source === source) ?? refuse('交易记录不存在');
    const { card, tradeNo, time, remark, payerName } = entry;
    // The balance just after this entry, not today's. It counts on entries running from oldest to
    // newest: after 100, -30 and 50, the second entry shows 70.
    const balance = sumOf(entries.slice(0, entries.indexOf(entry) + 1));
    return {
      entry,
      told: { bankName: card?.bankName ?? payerName, outTradeNo: tradeNo, createTime: time, balance, remark },
    };
  };

  return serve(WalletServiceProxy, {
    balance: (call) => moneyOf(call),
    getBalanceByBelong: (call) => moneyOf(call, call.query.belong),
    hasWallet: ({ query }) => walletOf(documents, query.EnterpriseId) !== undefined,
    /** Asked of a driver who is about to be paid, so it tells no balance. */
    getWalletInfo: ({ query: { EnterpriseId: ownerId, PayWay, Belong: belong } }) => {
      // The two kinds of purse keep their number under different names, hence the test for cardNum
      // below. Without a purse the answer is undefined.
      const purse = PayWay === 'oilcard' ? fuelCardOf(documents, ownerId) : walletOf(documents, ownerId, belong);
      return (
        purse && { platName: purse.ownerName, walletNo: 'cardNum' in purse ? purse.cardNum : purse.walletNo, belong }
      );
    },
    getPaymentList: ({ account, query }) => {
      const month = padDate(query['Condition.Date']);
      const entries = entriesIn(documents, ownWallet(documents, account)).filter(({ time }) =>
        isWithin(time, month, month),
      );
      // The totals are taken before the filter by trade type, so they cover the whole period even
      // when the list shows one type.
      const total = (sign: number) => toFixed(sumOf(entries.filter(({ fen }) => Math.sign(fen) === sign)), 2, true);
      const rows = entries.map(rowOf).filter(({ tradeType }) => passes(query['Condition.TradeType'], tradeType));
      // Entries come oldest first, so reversing them before paging puts the newest on the first
      // page.
      return { ...page(rows.reverse(), query), totalInfo: { InMoney: total(1), OutMoney: total(-1) } };
    },
    recharge: trade('充值成功', recharge),
    withdraw: trade('提现申请已提交', withdraw),
    getRechargeResult: (call) => {
      const { entry, told } = resultOf(call, call.query.tradeId, '充值');
      // A recharge without a card shows 线下 in place of the last four digits.
      const lastNo = entry.card?.cardNumber.slice(-4) ?? '线下';
      return { ...told, rechargeMoney: entry.fen / 100, serviceFee: 0, transactionStatus_Text: entry.status, lastNo };
    },
    // A withdrawal's entry is negative and includes the fee. Were the fee 2, an entry of -10200
    // fen would be 102 taken from the wallet, of which 100 goes to the card.
    getWithdrawResult: (call) => {
      const { entry, told } = resultOf(call, call.query.tradeId, '提现');
      return {
        ...told,
        withdrawMoney: sum(-entry.fen / 100, -withdrawalFee),
        serviceFee: withdrawalFee,
        transactionStatus: entry.status,
        icon: entry.card?.bankIcon,
      };
    },
  });
};
