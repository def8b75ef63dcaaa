import type { DriverScrambleStatus } from '@/config/enums/grabbing';
import type { DriverScramble, DriverScrambleAnnouncement, Scramble } from '@/services/bill/scramble';

import { chinaDay } from '../../clock';
import type { Documents } from '../../documents';
import { unitsOf } from '../units';
import { averagePrice } from './claimLists';
import { offerWith, orderWith, planWith } from './documents';
import type { Grab, Offer } from './documents';
import { grabsOfAgent } from './grabs';
import { partyOf } from './parties';
import { attachmentFields } from './planRows';
import { claimsOn, marketRest } from './quantities';
import type { Reader } from './quantities';
import { marketUnitOf, orderFields, unitFields } from './rows';

const statusTexts: Readonly<Record<DriverScrambleStatus, string>> = {
  none: '未指定',
  priced: '待确认',
  winning: '已确认',
  bidders: '未中标',
  closed: '已撤销',
  assginTurcked: '已派车',
};

const placeOfOffer = (documents: Documents, offer: Offer) => {
  const order = orderWith(documents, offer.onId);
  return { order, plan: planWith(documents, order.planId) };
};

/** The platform knows nobody's position: the distance of an offer is that of its way. */
export const offerDistance = (documents: Documents, offer: Offer) =>
  Number(placeOfOffer(documents, offer).plan.form.receivingDistanceMetre) || 0;

/** An offer with the grab that this carrier has standing, else with its last. */
export const offerRow = (documents: Documents, offer: Offer, enterpriseId: string): Scramble => {
  const { order, plan } = placeOfOffer(documents, offer);
  const grabs = grabsOfAgent(documents, offer, enterpriseId);
  const grab = grabs.findLast(({ status }) => status === 'priced') ?? grabs.at(-1);
  return {
    ...orderFields(documents, order),
    ...unitFields(plan, offer.unitType),
    ...attachmentFields(documents, plan),
    id: offer.id,
    billId: order.id,
    orderDate: offer.createdAt,
    autoEndTime: offer.endTime,
    scrambleClass: offer.scrambleClass,
    scrambleType: offer.scrambleType,
    shipperAssignType: plan.form.shipperAssignType,
    isTransportPriceShow: plan.form.isTransportPriceShow,
    orderPaymentIsOpen: offer.orderPaymentIsOpen,
    planQty: offer.qty,
    qty: marketRest(documents, offer),
    price: String(offer.price),
    scrambleLowestPrice: String(offer.lowestPrice),
    scrambleHighestPrice: String(offer.highestPrice),
    driverScrambleStatus: grab?.status ?? 'none',
    driverScrambleStatus_Text: statusTexts[grab?.status ?? 'none'],
    driverQty: grab?.qty ?? 0,
    driverPrice: String(grab?.price ?? 0),
  };
};

/** A grab in its publisher's pool and in its agent's history. */
export const grabRow = ({ documents, now }: Reader, grab: Grab, enterpriseId: string): DriverScramble => {
  const offer = offerWith(documents, grab.marketId);
  const { order, plan } = placeOfOffer(documents, offer);
  const licensed = unitsOf(documents, 'driver').get(grab.truck.driverId)?.driverLicenseStrTime;
  return {
    ...grab.truck,
    ...unitFields(plan, grab.unitType),
    id: grab.id,
    carrierOrderId: order.id,
    status: grab.status,
    driverScrambleStatus_Str: statusTexts[grab.status],
    averagePrice: offer.publisherId === enterpriseId ? averagePrice(claimsOn(documents, offer)) : undefined,
    driverYear: licensed ? parseInt(chinaDay(now())) - parseInt(licensed) : undefined,
    telMinutes: grab.telMinutes ?? 0,
    qty: grab.takenQty ?? grab.qty,
    driverPrice: grab.price,
    agentCarrierId: grab.agent?.carrierId,
    agentCarrierName: grab.agent && partyOf(documents, grab.agent.carrierId).name,
    creationTime: grab.createdAt,
    actionReason: grab.reason,
    actionReasonMemo: grab.memo,
  };
};

/** The same with the columns that only its publisher's spreadsheet has. */
export const exportedGrab = (reader: Reader, grab: Grab) => {
  const offer = offerWith(reader.documents, grab.marketId);
  const row = grabRow(reader, grab, offer.publisherId);
  return {
    ...row,
    qty_Text: `${row.qty}${marketUnitOf(unitFields(placeOfOffer(reader.documents, offer).plan, grab.unitType))}`,
    publishPrice_Text: offer.price,
    actionMemo: grab.memo,
    actionAccount: grab.decidedAt && partyOf(reader.documents, offer.publisherId).name,
    actionTime: grab.decidedAt,
  };
};

export const grabAnnouncement = (documents: Documents, grab: Grab): DriverScrambleAnnouncement => {
  const { order } = placeOfOffer(documents, offerWith(documents, grab.marketId));
  const { unitName, deliveryTime } = orderFields(documents, order);
  const { driverName, driverMobileNo, plateNumber, trailerPlateNumber } = grab.truck;
  return {
    billCode: order.billCode,
    actionTime: grab.decidedAt,
    agentCarrierName: grab.agent && partyOf(documents, grab.agent.carrierId).name,
    driverPrice: grab.price,
    driverName,
    driverMobileNo,
    plateNumber,
    trailerPlateNumber,
    unitName,
    deliveryTime,
  };
};
