/** State of a carrier's bid */
export const SourceOrderCarrierBiddingStatus = {
  None: 'none',
  /** Open: it may still be chosen, refused or changed */
  Priced: 'priced',
  Winning: 'winning',
  /** Lost */
  Bidders: 'bidders',
  Closed: 'closed',
} as const;
export type SourceOrderCarrierBiddingStatus =
  (typeof SourceOrderCarrierBiddingStatus)[keyof typeof SourceOrderCarrierBiddingStatus];

/** Order of a list of bids */
export const NoticeOrderTypeEnum = {
  None: 'none',
  TimeAsc: 'timeAsc',
  TimeDesc: 'timeDesc',
  PriceAsc: 'priceAsc',
  PriceDesc: 'priceDesc',
} as const;
export type NoticeOrderTypeEnum = (typeof NoticeOrderTypeEnum)[keyof typeof NoticeOrderTypeEnum];

/** Whom a published bidding notifies */
export const EnumPatternSetNotifyType = { None: 'none', Belong: 'belong', All: 'all' } as const;
export type EnumPatternSetNotifyType = (typeof EnumPatternSetNotifyType)[keyof typeof EnumPatternSetNotifyType];
