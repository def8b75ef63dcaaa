/*
 * Serves the payer's side of freight money: waybills waiting for payment, receiving accounts,
 * adjustments, advances and the records of both. List handlers start from documents that the
 * caller's enterprise pays for, narrow them by the query, turn them into rows and cut out a page.
 * Handlers that move money pass the enterprise and the body to the fee model and leave the rules
 * to it. The enterprise is taken from the login, not from the query.
 */
import { PrePayReceiveStatusEnum } from '@/config/enums/prepayment';
import { isPayWay } from '@/config/money/payWays';
import { CarrierOrderServiceProxy } from '@/services/bill/carrierOrder';
import { PayServiceProxy } from '@/services/bill/pay';
import { SettleAccountServiceProxy, StatementServiceProxy } from '@/services/bill/settlement';
import { TransportFeeRelationServiceServiceProxy } from '@/services/bill/transportFee';

import { done, page } from '../answers';
import { isWithin } from '../clock';
import { hasText, mentions, newestFirst, passes } from '../lists';
import { confirmPrePay, prePay, prePayRecordRow, prePayWaybillRow, roomForAdvance } from '../model/fees/advances';
import { asksPassword, prePayOutcome } from '../model/fees/atTheBank';
import { adjustmentsOf, dueTimeOf, isDue, settlementRow, waybillToPay } from '../model/fees/fees';
import { invoiceOn } from '../model/fees/invoices';
import { advancesOf, feeIdOf } from '../model/fees/payments';
import { proceedsOf, receivedMoneyRows } from '../model/fees/proceeds';
import { receivingAccountsOf } from '../model/fees/receivers';
import { adjust, settle } from '../model/fees/settling';
import { waybillsOf } from '../model/freight/documents';
import { isKind } from '../model/freight/ids';
import { isPayer, waybillFor } from '../model/freight/transport';
import type { Platform } from '../model/platform';
import { type Login, serve } from '../routes';

/**
 * Translates the app's receive status into the states of an advance. The state 'returned' has no
 * entry, since the record list drops such advances by itself.
 */
const receiveStates = {
  [PrePayReceiveStatusEnum.Receive]: ['held'],
  [PrePayReceiveStatusEnum.Received]: ['confirmed'],
};

/** What is paid to drivers, ahead and in the end. */
export const settlement = (platform: Platform) => {
  const { documents } = platform;
  // The common start of both waybill lists: waybills that this enterprise pays for, newest first.
  const paidBy = ({ account }: Login) =>
    newestFirst(waybillsOf(documents).list((waybill) => isPayer(documents, waybill, account.enterpriseId)));

  return [
    ...serve(SettleAccountServiceProxy, {
      // Date and due checks run on the waybill, while status and search text need the finished
      // row. The invoice number is added last, so the search does not see it and it is looked up
      // just for the rows that remain.
      getWaitPayConsignmentList: ({ query, ...login }) => {
        const [from, to] = [query['Condition.BeginDate'], query['Condition.EndDate']];
        const rows = paidBy(login)
          .filter((waybill) => isDue(waybill) && isWithin(dueTimeOf(waybill), from, to))
          .map((waybill) => settlementRow(documents, waybill))
          .filter((row) => passes(query['Condition.PayStatus'], row.payStatus))
          .filter((row) => mentions(row, query['Condition.KeyValue']))
          .map((row) => ({ ...row, resuestNo: invoiceOn(documents, row.feeId)?.billCode }));
        return page(rows, query);
      },
      // An unknown PayWay gives an empty list. Despite its name, ReceiverName is compared with the
      // holder's name, the phone and the card number, and one match is enough.
      getPayData: ({ query: { PayWay, ReceiverId, ReceiverName } }) => ({
        receiveList: (isPayWay(PayWay) ? receivingAccountsOf(documents, ReceiverId, PayWay) : []).filter(
          ({ holderName, phone, cardNumber }) =>
            [holderName, phone, cardNumber].some((text) => hasText(text, ReceiverName)),
        ),
      }),
      /** Only a freight has such records. */
      getAppReceiveMoneyList: ({ account, query }) => {
        // An id of another kind never reaches waybillToPay; it ends in an empty page, as does a
        // fee without a waybill to pay.
        const feeId = query['Condition.JsId'];
        const waybill = isKind('fee', feeId) && waybillToPay(documents, account.enterpriseId, feeId);
        return page(waybill ? receivedMoneyRows(documents, waybill) : [], query);
      },
      // The result of settle is dropped, so the answer carries no data. Whether a password is
      // demanded is worked out from the account here and handed over as an option.
      saveAndPay: ({ account, body }) =>
        void settle(platform, account.enterpriseId, body, { asksPassword: asksPassword(documents, account) }),
    }),
    ...serve(StatementServiceProxy, {
      saveAccountAdjustment: ({ account, body }) => void adjust(platform, account.enterpriseId, body),
    }),
    ...serve(TransportFeeRelationServiceServiceProxy, {
      /** Only a waybill has extras, which are between the payer and his driver. */
      getTransportFeeRelationList: ({ account: { enterpriseId }, query }) => {
        // Finding the waybill is not enough: an enterprise that can see it without paying for it
        // gets an empty list.
        const waybill = isKind('waybill', query.PId) && waybillFor(documents, enterpriseId, query.PId);
        if (!waybill || !isPayer(documents, waybill, enterpriseId)) return [];
        // Spreading makes a new array, so the stored list of extras is not handed out itself. A
        // fee without adjustments gives an empty list.
        return [...(adjustmentsOf(documents).get(feeIdOf(waybill))?.extras ?? [])];
      },
    }),
    ...serve(PayServiceProxy, {
      getDriverProceedsStatistic: ({ query }) => proceedsOf(platform, query.DriverId),
      // A waybill is offered only while there is room left for an advance; at exactly 0 it
      // disappears from the list.
      getAddPrePayList: ({ query, ...login }) => {
        const [from, to] = [query['Condition.OrderDate_Start'], query['Condition.OrderDate_End']];
        const rows = paidBy(login)
          .filter((waybill) => roomForAdvance(documents, waybill) > 0 && isWithin(waybill.createdAt, from, to))
          .map((waybill) => ({ ...prePayWaybillRow(documents, waybill), billCode: waybill.billCode }))
          .filter((row) => mentions(row, query['Condition.KeyVal']));
        return page(rows, query);
      },
      // Returned advances stay out whatever status is asked for. The waybill's number is given the
      // name billCode for the search alone, and the rows in the answer keep their own shape.
      getDriverPrePayRecodeList: ({ account, query }) => {
        const [from, to] = [query['Condition.Date_Begin'], query['Condition.Date_End']];
        const rows = newestFirst(advancesOf(documents).list(({ payerId }) => payerId === account.enterpriseId))
          .filter(({ state }) => state !== 'returned' && passes(query['Condition.ReceiveStatus'], state, receiveStates))
          .filter(({ createdAt }) => isWithin(createdAt, from, to))
          .map((advance) => prePayRecordRow(documents, advance))
          .filter((row) => mentions({ ...row, billCode: row.consignmentNo }, query['Condition.KeyVal']));
        return page(rows, query);
      },
      confirmPrePayToDriver: ({ account, body }) => done(confirmPrePay(platform, account.enterpriseId, body.prePayId)),
    }),
    ...serve(CarrierOrderServiceProxy, {
      // The advance has to be made first, because the outcome is put together from the documents
      // afterwards. If prePay throws, no outcome is produced.
      additionalPrePay: ({ account, body, request }) => {
        prePay(platform, account.enterpriseId, body);
        return prePayOutcome(documents, account, request, body.prePayInfo);
      },
    }),
  ];
};
