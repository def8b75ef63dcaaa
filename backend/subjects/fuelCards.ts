/*
 * Shows an enterprise its fuel card with balance and movements, checks its payment password and
 * opens cards for drivers. The reading calls share cardOf, which finds the card by the caller's
 * enterprise, so no request can name another one's card and see it. Movements come from the purse
 * entries, whose sign alone decides how they are presented.
 */
import { type OilCard, type OilCardRecord, OilCardServiceProxy } from '@/services/bill/oilCard';

import { page, refuse } from '../answers';
import { isWithin, padDate } from '../clock';
import { passes } from '../lists';
import { certifiedEnterpriseOf } from '../model/accounts';
import { operator } from '../model/operator';
import { faultOfPayPassword } from '../model/payPassword';
import type { Platform } from '../model/platform';
import { balanceOf, entriesIn, type Entry, fuelCardOf, openFuelCard, walletOf } from '../model/purses';
import { unitsOf } from '../model/units';
import { type Login, serve } from '../routes';

/**
 * Amounts are kept in fen and shown unsigned in yuan, the sign surviving only as the kind of
 * movement: -12050 becomes a payOilCard of 120.5, and 5000 a platformTransfer of 50.
 */
const recordOf = ({ fen, tradeNo, time }: Entry): OilCardRecord => ({
  depositWay: fen > 0 ? 'platformTransfer' : 'payOilCard',
  transactionStatus: fen > 0 ? 'transferSuccess' : 'paymentSuccess',
  status_Text: '操作成功',
  transferAmount: Math.abs(fen) / 100,
  transferSerialNum: tradeNo,
  tradeTime: time,
});

export const fuelCards = ({ documents }: Platform) => {
  const cardOf = ({ account }: Login) => {
    const card = fuelCardOf(documents, account.enterpriseId);
    return (
      card && { id: card.id, cardNum: card.cardNum, agentName: operator.name, balance: balanceOf(documents, card) }
    );
  };

  return serve(OilCardServiceProxy, {
    myOildCardExists: (call) => ({ exists: cardOf(call) !== undefined }),
    getMyOilCard: (call): OilCard => {
      const card = cardOf(call);
      if (!card) return { status: 'none' };
      return { cardNum: card.cardNum, agentName: card.agentName, status: 'valid', totalBalance: card.balance };
    },
    // An enterprise without a card gives an empty list, because the undefined turns into an empty
    // array that flat removes.
    getOwnOilCardList: (call) => page([cardOf(call) ?? []].flat(), call.query),
    getMyOilCardOrderList: ({ query, ...login }) => {
      const card = cardOf(login);
      if (card?.cardNum !== query['Condition.OilCardNum']) return refuse('油卡不存在');
      const [from, to] = [padDate(query['Condition.TradeStartTime']), padDate(query['Condition.TradeEndTime'])];
      // The deposit way exists only on the finished record, so that filter has to follow recordOf,
      // while the time is tested on the entry itself.
      const records = entriesIn(documents, card)
        .filter(({ time }) => isWithin(time, from, to))
        .map(recordOf)
        .filter(({ depositWay }) => passes(query['Condition.DepositWay'], depositWay));
      // Reversing in place is harmless to the stored entries, since filter and map have made a new
      // array.
      return page(records.reverse(), query);
    },
    validPayPassword: ({ account, query }) => {
      const message = faultOfPayPassword(walletOf(documents, account.enterpriseId), query.password);
      return { isSuccess: !message, message };
    },
    createDriverOilCard: ({ account, body }) => {
      certifiedEnterpriseOf(documents, account);
      // An unknown driver is refused before openFuelCard runs, so no card is opened for it.
      openFuelCard(documents, unitsOf(documents, 'driver').get(body.driverId) ?? refuse('司机不存在'));
    },
  });
};
