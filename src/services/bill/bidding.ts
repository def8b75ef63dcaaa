import type { AgreementStatus } from '@/config/enums/agreements';
import type { SourceOrderCarrierBiddingStatus } from '@/config/enums/bidding';
import type { BillType } from '@/config/enums/documents';
import type { ScrambleClassEnum, ScrambleStatusEnum } from '@/config/enums/grabbing';
import type { AssignMode, SourceOrderStatusEnum } from '@/config/enums/plans';
import { client, get, post, put } from '@/network/operation';
import type { Page } from '../page';
import type { DeliveryTerms, GoodsUnit, OrderHead, PriceUnit, RouteEnds } from './order';
import type { Publication } from './scramble';

/** A plan or carrier order that takes bids, as a carrier sees it. */
export interface BiddingOrder extends OrderHead, RouteEnds, GoodsUnit, PriceUnit, DeliveryTerms {
  /** The plan or carrier order behind the bidding. */
  orderId: string;
  fromBillType?: BillType;
  assignMode?: AssignMode;
  runStatus?: SourceOrderStatusEnum;
  runStatus_Text?: string;
  publicMode?: ScrambleStatusEnum;
  scrambleClass?: ScrambleClassEnum;
  /** The state of the carrier's own bid. */
  responseBiddingStatus?: SourceOrderCarrierBiddingStatus;
  biddingStatus?: SourceOrderCarrierBiddingStatus;
  biddingStatus_Text?: string;
  carrierBiddingId?: string;
  /** The price of the carrier's own bid. */
  bddingPrice?: number;
  agreementStatus?: AgreementStatus;
  shipperName?: string;
  carrierName?: string;
  dispatchQty?: number;
  adPrice?: number;
  biddingLowestPrice?: number;
  biddingProportionValue?: number;
  distance?: string;
  autoEndTime?: string;
  biddingTimeEnd?: string;
}

export interface BiddingDetail extends Partial<BiddingOrder> {
  /** "priced" while the bidding is open. */
  status?: SourceOrderCarrierBiddingStatus;
  /** The enterprises that were invited. */
  enterpriseIdList?: string[];
}

/** One carrier's bid, as the publisher sees it. */
export interface CarrierBid extends GoodsUnit, PriceUnit {
  id: string;
  name?: string;
  status?: SourceOrderCarrierBiddingStatus;
  status_Text?: string;
  price?: number;
  qty?: number;
  creationTime?: string;
  contacts?: string;
  contactTel?: string;
  comment?: string;
}

/** What a carrier sends to bid, the first time or again. */
export interface Bid {
  carrierBiddingId?: string;
  carrierOrderId: string;
  sourceOrderId: string;
  price: number;
  contactId: string;
  contact: string;
  contactPhone: string;
  comment: string;
  qty: number;
  agreementStatus: AgreementStatus;
  enterpriseTimelyNotifiy: boolean;
  enterpriseTypes?: string;
}

/** The answer to a bid that was confirmed or refused. */
export interface BidDecision {
  /** The bid asks for more than is left. */
  isExceed?: boolean;
}

export interface BidNotice extends GoodsUnit {
  carrierName?: string;
  status_Text?: string;
  price?: number;
  priceUnit_txt?: string;
  qty?: number;
  creationTime?: string;
}

export interface BiddingAnnouncement {
  carrierOrderCode?: string;
  creationTime?: string;
  carrierName?: string;
  price?: number;
  priceUnit_txt?: string;
  qty?: number;
  goodsUnit_txt?: string;
}

export const SourceOrderBiddingServiceProxy = client('Bill/SourceOrderBidding', {
  carrierBiddingPrice: post().body<Bid>().result<boolean>(),
  updateCarrierBiddingPrice: put().body<Bid>().result<boolean>(),
  closeBidding: post('sourceOrderId').result<boolean>(),
  getCarrierBiddingList: get('Condition.SourceOrderId', 'Condition.OrderType', 'SkipCount', 'MaxResultCount').result<
    Page<CarrierBid>
  >(),
  getViewBiddingOrderList: get('Condition.TimeStart!', 'Condition.TimeEnd!', 'SkipCount', 'MaxResultCount').result<
    Page<BiddingOrder>
  >(),
  getWaitBiddingOrderList: get('Condition.TimeStart!', 'Condition.TimeEnd!', 'SkipCount', 'MaxResultCount').result<
    Page<BiddingOrder>
  >(),
  reOpenBidding: post().body<Publication>().result<boolean>(),
  shipperWinningCarrier: post().body<{ id: string }>().result<BidDecision | null>(),
  sourceOrderPublishBidding: post().body<Publication>().result<boolean>(),
  getCarrierBiddingNoticeList: get(
    'Condition.SourceOrderId!',
    'Condition.OrderType',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<BidNotice>>(),
  getBiddingAnnouncementList: get('Condition.RecentDays', 'SkipCount', 'MaxResultCount').result<
    Page<BiddingAnnouncement>
  >(),
});
