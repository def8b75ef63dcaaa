import type { SourceOrderCarrierBiddingStatus } from '@/config/enums/bidding';
import { BillType } from '@/config/enums/documents';
import { AssignMode } from '@/config/enums/plans';
import type { BiddingDetail, BiddingOrder, BidNotice, CarrierBid } from '@/services/bill/bidding';

import type { Documents } from '../../documents';
import { bidOf } from './bids';
import { biddingWith, isPlan, planOf } from './documents';
import type { Bid, Bidding } from './documents';
import { planOrOrderWith } from './markets';
import { partyOf } from './parties';
import { marketStatuses } from './plans';
import { marketState, marketTaken } from './quantities';
import type { Reader } from './quantities';
import { planFields, unitFields, unitNameOf } from './rows';

const stateTexts = { open: '竞标中', closed: '竞标关闭', ended: '竞标结束' };

const bidTexts: Readonly<Record<SourceOrderCarrierBiddingStatus, string>> = {
  none: '未竞标',
  priced: '已报价',
  winning: '已中标',
  bidders: '未中标',
  closed: '已拒绝',
};

/** A bidding with the bid that this enterprise has made. */
export const biddingRow = (reader: Reader, bidding: Bidding, enterpriseId: string): BiddingOrder & BiddingDetail => {
  const { documents } = reader;
  const on = planOrOrderWith(documents, bidding.onId);
  const plan = planOf(documents, on);
  const state = marketState(reader, bidding);
  const bid = bidOf(documents, bidding, enterpriseId);
  const bidStatus = bid?.status ?? 'none';
  const publisher = partyOf(documents, bidding.publisherId);
  const fields = planFields(documents, plan);
  return {
    ...fields,
    ...unitFields(plan, bidding.unitType),
    ...(!isPlan(on) && {
      shipperName: publisher.name,
      shipperContacts: publisher.contact,
      shipperTel: publisher.phone,
    }),
    id: on.id,
    orderId: on.id,
    billCode: on.billCode,
    fromBillType: isPlan(on) ? BillType.SourceOrder : BillType.CarrierOrder,
    orderDate: bidding.createdAt,
    carrierName: isPlan(on) ? undefined : publisher.name,
    distance: fields.receivingDistance,
    agreementStatus: plan.form.agreementStatus,
    assignMode: AssignMode.Bidding,
    runStatus: marketStatuses.bidding[state],
    runStatus_Text: stateTexts[state],
    status: state === 'open' ? 'priced' : 'closed',
    planQty: bidding.qty,
    dispatchQty: marketTaken(documents, bidding),
    adPrice: bidding.price,
    freightPrice: bidding.price,
    biddingLowestPrice: bidding.lowestPrice,
    biddingProportionValue: bidding.proportion,
    biddingTimeEnd: bidding.endTime,
    autoEndTime: bidding.endTime,
    enterpriseIdList: bidding.publisherId === enterpriseId ? [...bidding.invitedIds] : [],
    carrierBiddingId: bid?.id,
    bddingPrice: (bid?.goodsUnit ?? unitNameOf(plan)) === unitNameOf(plan) ? bid?.price : undefined,
    responseBiddingStatus: bidStatus,
    biddingStatus: bidStatus,
    biddingStatus_Text: bidTexts[bidStatus],
  };
};

/** What every bidder may know of a bid. */
export const bidNotice = (documents: Documents, bid: Bid) => {
  const bidding = biddingWith(documents, bid.marketId);
  return {
    ...unitFields(planOf(documents, planOrOrderWith(documents, bidding.onId)), bid.unitType),
    carrierName: partyOf(documents, bid.carrierId).name,
    status_Text: bidTexts[bid.status],
    price: bid.price,
    qty: bid.takenQty ?? bid.qty,
    creationTime: bid.createdAt,
  } satisfies BidNotice;
};

/** A bid as the publisher sees it. */
export const bidRow = (documents: Documents, bid: Bid): CarrierBid => {
  const { carrierName: name, ...notice } = bidNotice(documents, bid);
  const { id, status, contact: contacts, contactPhone: contactTel, comment } = bid;
  return { ...notice, id, name, status, contacts, contactTel, comment };
};
