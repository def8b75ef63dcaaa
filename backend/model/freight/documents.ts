import type { SourceOrderCarrierBiddingStatus } from '@/config/enums/bidding';
import type { SubContractEnum } from '@/config/enums/carrierOrders';
import type { EvaluateDirectionEnum } from '@/config/enums/evaluation';
import type { ExceptionReplyerStatus, ExceptionTypeEnum } from '@/config/enums/exceptions';
import type { GoodsUnitTypeEnum } from '@/config/enums/goods';
import type { DriverScrambleStatus, ScrambleClassEnum, ScrambleTypeEnum } from '@/config/enums/grabbing';
import type { CarEvaluateEnum } from '@/config/enums/inspection';
import type { AssignMode, SourceOrderTrend } from '@/config/enums/plans';
import type { ReceiptStatusEnum } from '@/config/enums/receipts';
import type { ConsignmentProcessStatus, TransportStatusEnum } from '@/config/enums/waybills';
import type { CarEvaluateRecord } from '@/services/bill/consignment';
import type { OrderContainer } from '@/services/bill/order';
import type { OrderGoods, OrderParty, SourceOrderInput } from '@/services/bill/sourceOrder';

import type { Documents } from '../../documents';
import { found } from './ids';
import type { Numbered } from './ids';

/** The plan form as it was saved. */
export interface PlanForm extends Partial<SourceOrderInput> {
  readonly orderDelivery: OrderParty;
  readonly orderReceiving: OrderParty;
  readonly orderDetails: OrderGoods;
}

/** What a shipper wants carried. Owners, shippers and carriers are named by the ids of their enterprises. */
export interface Plan extends Numbered {
  readonly ownerId: string;
  readonly state: 'draft' | 'published' | 'finished' | 'deleted';
  readonly assignMode: AssignMode;
  readonly sourceOrderTrend: SourceOrderTrend;
  /** 0 where a plan that is not strict leaves it open. */
  readonly planQty: number;
  readonly form: PlanForm;
}

/** The share of a plan that one carrier has. A plan that flows into waybills has an own order, which its owner carries. */
export interface Order extends Numbered {
  readonly planId: string;
  /** The order of which its carrier has passed on this part. */
  readonly parentId?: string;
  readonly shipperId: string;
  readonly carrierId: string;
  readonly qty: number;
  readonly price: number;
  /** What was decided. `orderStatus` tells how far an accepted one has come. */
  readonly state: 'waitAccept' | 'refused' | 'accepted' | 'finish' | 'backout' | 'discard';
  readonly subContractType?: SubContractEnum;
  /** The part of a bidding plan that its owner carries. Unlike an own order, it stands beside those of the winners. */
  readonly isOwnersShare?: boolean;
  /** Why it was refused or revoked. */
  readonly reason?: string;
  readonly comment?: string;
  /** Whom the shipper has named to call at the carrier, in place of its usual contact. */
  readonly carrierContacts?: string;
  readonly carrierTel?: string;
}

interface Counted {
  readonly unitType: GoodsUnitTypeEnum;
  /** How much of the goods one `unitType` is: a truck's load where trucks are counted, else 1. */
  readonly load: number;
}

/** A bidding or an offer. Reopening begins a new round of the same document. */
export interface Market extends Numbered, Counted {
  /** The plan or order on which it lies. */
  readonly onId: string;
  readonly publisherId: string;
  readonly isClosed: boolean;
  readonly round: number;
  /** What this round offers, in `unitType`. */
  readonly qty: number;
  readonly price: number;
  readonly lowestPrice: number;
  /** Empty for no end. */
  readonly endTime: string;
}

/** A bid or a grab. It counts as its market did then, also when that is opened again in another unit. */
export interface Claim extends Numbered, Counted {
  readonly marketId: string;
  readonly round: number;
  readonly qty: number;
  readonly price: number;
  /** What it has got in the end. */
  readonly takenQty?: number;
  readonly decidedAt?: string;
}

export interface Bidding extends Market {
  /** A factor on a bidder's fleet, which bounds its bid. */
  readonly proportion: number;
  /** Empty when every carrier may bid. */
  readonly invitedIds: readonly string[];
}

export interface Bid extends Claim {
  readonly carrierId: string;
  /** The unit of the goods when the bid was made: its price is for one of these. */
  readonly goodsUnit?: string;
  readonly status: SourceOrderCarrierBiddingStatus;
  readonly contact: string;
  readonly contactPhone: string;
  readonly comment: string;
  /** The order that it has won. */
  readonly orderId?: string;
}

/** An order that drivers may grab. */
export interface Offer extends Market {
  readonly scrambleClass: ScrambleClassEnum;
  readonly scrambleType: ScrambleTypeEnum;
  readonly highestPrice: number;
  readonly orderPaymentIsOpen: boolean;
}

/** Who drives what, as it was when they were chosen. */
export interface Truck {
  readonly driverId: string;
  readonly driverName: string;
  readonly driverMobileNo: string;
  readonly carId: string;
  readonly plateNumber: string;
  readonly carType?: string;
  readonly carLength?: number;
  /** Tons. */
  readonly carryCapacity?: number;
  readonly trailerCarId?: string;
  readonly trailerPlateNumber?: string;
  readonly captain?: { readonly name: string; readonly phone: string };
}

export interface Grab extends Claim {
  readonly truck: Truck;
  readonly status: DriverScrambleStatus;
  /** The carrier that grabbed for its driver, and the price at which it passes the freight on to him. */
  readonly agent?: { readonly carrierId: string; readonly driverPrice: number };
  readonly reason?: string;
  readonly memo?: string;
  readonly telMinutes?: number;
}

/** One truck's transport of an order. */
export interface Waybill extends Numbered {
  readonly orderId: string;
  readonly truck: Truck;
  /** As dispatched, in the unit of the goods. */
  readonly qty: number;
  readonly price: number;
  readonly status: TransportStatusEnum;
  readonly statusTime: string;
  readonly comment: string;
  /** The grab that it was sent for. */
  readonly grabId?: string;
  /** From the signing on. */
  readonly receipt?: Receipt;
  readonly nodes?: Nodes;
  /** What has happened since it was made. */
  readonly steps?: readonly Step[];
  /** Why it died. */
  readonly reason?: string;
  /** When it left the works. */
  readonly driverDeliveryTime?: string;
  readonly containers?: readonly OrderContainer[];
  /** The ends of its way, where they are no longer the plan's. */
  readonly delivery?: OrderParty;
  readonly receiving?: OrderParty;
  /** The latest of each kind. */
  readonly inspections?: readonly (CarEvaluateRecord & { readonly result?: CarEvaluateEnum })[];
  /** It waits in an approval flow. */
  readonly isChecking?: boolean;
}

export type NodeName = Extract<TransportStatusEnum, 'loadable' | 'onRoad' | 'arrived' | 'acceptance'>;

/** Only loading and signing have quantities. */
export interface Node {
  readonly time: string;
  readonly tons: number;
  /** In the unit of the goods. */
  readonly amount: number;
  readonly pictures: readonly string[];
  readonly remark?: string;
}

export type Nodes = Readonly<Partial<Record<NodeName, Node>>>;

export interface Step {
  readonly status: ConsignmentProcessStatus;
  readonly time: string;
  readonly reason?: string;
  readonly remark?: string;
}

export interface Receipt {
  readonly status: ReceiptStatusEnum;
  readonly sentAt: string;
  readonly changedAt: string;
  /** The number on the signed paper. */
  readonly code?: string;
  /** Why it was sent back. */
  readonly reason?: string;
}

/** Trouble that a driver reports. */
export interface Exception extends Numbered {
  readonly waybillId: string;
  readonly type: ExceptionTypeEnum;
  readonly content: string;
  readonly status: Exclude<ExceptionReplyerStatus, 'none'>;
  readonly reply?: { readonly text: string; readonly time: string; readonly by?: string };
  /** The owner knows that there were no goods. */
  readonly isConfirmed?: boolean;
}

/** What the owner says of the driver, or he of the owner. */
export interface Evaluation extends Numbered {
  readonly waybillId: string;
  readonly direction: Exclude<EvaluateDirectionEnum, 'toPlatform'>;
  readonly scores: readonly { readonly name: string; readonly score: number }[];
  readonly opinion: string;
  readonly isComplaint: boolean;
  readonly appeal?: string;
  readonly verdict?: { readonly isUpheld: boolean; readonly reason: string };
  /** With the handling of the complaint, up to 100. */
  readonly satisfaction?: number;
}

export const plansOf = (documents: Documents) => documents.collection<Plan>('plans');
export const ordersOf = (documents: Documents) => documents.collection<Order>('orders');
export const biddingsOf = (documents: Documents) => documents.collection<Bidding>('biddings');
export const bidsOf = (documents: Documents) => documents.collection<Bid>('bids');
export const offersOf = (documents: Documents) => documents.collection<Offer>('offers');
export const grabsOf = (documents: Documents) => documents.collection<Grab>('grabs');
export const waybillsOf = (documents: Documents) => documents.collection<Waybill>('waybills');
export const exceptionsOf = (documents: Documents) => documents.collection<Exception>('exceptions');
export const evaluationsOf = (documents: Documents) => documents.collection<Evaluation>('evaluations');

export const planWith = (documents: Documents, id: unknown) => found(plansOf(documents), 'plan', id);
export const orderWith = (documents: Documents, id: unknown) => found(ordersOf(documents), 'order', id);
export const biddingWith = (documents: Documents, id: unknown) => found(biddingsOf(documents), 'bidding', id);
export const bidWith = (documents: Documents, id: unknown) => found(bidsOf(documents), 'bid', id);
export const offerWith = (documents: Documents, id: unknown) => found(offersOf(documents), 'offer', id);
export const grabWith = (documents: Documents, id: unknown) => found(grabsOf(documents), 'grab', id);
export const waybillWith = (documents: Documents, id: unknown) => found(waybillsOf(documents), 'waybill', id);
export const exceptionWith = (documents: Documents, id: unknown) => found(exceptionsOf(documents), 'exception', id);
export const evaluationWith = (documents: Documents, id: unknown) => found(evaluationsOf(documents), 'evaluation', id);

export const biddingOn = (documents: Documents, id: string) => biddingsOf(documents).find(({ onId }) => onId === id);
export const offerOn = (documents: Documents, id: string) => offersOf(documents).find(({ onId }) => onId === id);

export const isPlan = (on: Plan | Order): on is Plan => 'ownerId' in on;

export const planOf = (documents: Documents, on: Plan | Order) => (isPlan(on) ? on : planWith(documents, on.planId));

/** Who has the goods to give: a plan's owner, an order's carrier. */
export const giverOf = (on: Plan | Order) => (isPlan(on) ? on.ownerId : on.carrierId);
