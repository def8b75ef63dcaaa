/** Status of a plan, field runStatus */
export const SourceOrderStatusEnum = {
  None: 'none',
  /** A draft */
  Unpublished: 'unpublished',
  Bidding: 'bidding',
  /** Can be reopened */
  BiddingClose: 'biddingClose',
  BiddingEnd: 'biddingEnd',
  Scramble: 'scramble',
  /** Can be reopened */
  ScrambleClose: 'scrambleClose',
  ScrambleEnd: 'scrambleEnd',
  /** Assigned, the carrier has not answered yet */
  WaitAccept: 'waitAccept',
  Refused: 'refused',
  Accepted: 'accepted',
  /** Carrier orders were made from it */
  ToCarrier: 'toCarrier',
  /** Waybills were made from it */
  ToDriver: 'toDriver',
  Finish: 'finish',
  Discard: 'discard',
} as const;
export type SourceOrderStatusEnum = (typeof SourceOrderStatusEnum)[keyof typeof SourceOrderStatusEnum];

/** How a plan is carried out, as a filter of plan lists */
export const SourceOrderImplementWay = {
  None: 'none',
  /** The shipper chooses carriers */
  Assign: 'assign',
  /** Carriers bid */
  Bidding: 'bidding',
  /** Drivers grab the order */
  Scramble: 'scramble',
  /** The platform carries it out */
  Delegate: 'delegate',
  /** The shipper chooses drivers */
  Driver: 'driver',
} as const;
export type SourceOrderImplementWay = (typeof SourceOrderImplementWay)[keyof typeof SourceOrderImplementWay];

/** How a plan or carrier order is carried out; in a subcontract a carrier passed the order on */
export const AssignMode = { ...SourceOrderImplementWay, Subcontract: 'subcontract' } as const;
export type AssignMode = (typeof AssignMode)[keyof typeof AssignMode];

/** To whom a plan flows */
export const SourceOrderTrend = {
  None: 'none',
  CarrierOrder: 'carrierOrder',
  Consignment: 'consignment',
  PlatformAppoint: 'platformAppoint',
} as const;
export type SourceOrderTrend = (typeof SourceOrderTrend)[keyof typeof SourceOrderTrend];

export const SourceOrderTabs = { None: 'none', Underway: 'underway', Ended: 'ended' } as const;
export type SourceOrderTabs = (typeof SourceOrderTabs)[keyof typeof SourceOrderTabs];

/** Business model of a plan */
export const SourceOrderPattern = {
  Normal: 'normal',
  /** Sand, gravel and spoil */
  Dinas: 'dinas',
  Via: 'via',
  Multi: 'multi',
  CityDelivery: 'cityDelivery',
} as const;
export type SourceOrderPattern = (typeof SourceOrderPattern)[keyof typeof SourceOrderPattern];

/** Order type of a plan that the shipper dispatches to drivers */
export const ShipperAssignDriverTypeEnum = {
  None: 'none',
  NetWorkGoods: 'netWorkGoods',
  MatchBusiness: 'matchBusiness',
  OnlyShowSource: 'onlyShowSource',
} as const;
export type ShipperAssignDriverTypeEnum =
  (typeof ShipperAssignDriverTypeEnum)[keyof typeof ShipperAssignDriverTypeEnum];

/** With Strict a plan needs its quantity */
export const IsStrictEnum = { None: 'none', Strict: 'strict', NoStrict: 'noStrict' } as const;
export type IsStrictEnum = (typeof IsStrictEnum)[keyof typeof IsStrictEnum];

/** Channel through which a record was created */
export const ChannelMode = {
  None: 'none',
  SmallPro: 'smallPro',
  App: 'app',
  Web: 'web',
  Import: 'import',
  Assist: 'assist',
  VlmCreateOrder: 'vlmCreateOrder',
  FromInterFace: 'fromInterFace',
} as const;
export type ChannelMode = (typeof ChannelMode)[keyof typeof ChannelMode];

/** What the plan form was opened to create */
export const CreateChannelEnum = { None: 'none', SourceOrder: 'sourceOrder', CarrierOrder: 'carrierOrder' } as const;
export type CreateChannelEnum = (typeof CreateChannelEnum)[keyof typeof CreateChannelEnum];

export const ShipperAppFirstPageEnum = { PlanPage: 'planPage', OrgerPage: 'orgerPage', None: 'none' } as const;
export type ShipperAppFirstPageEnum = (typeof ShipperAppFirstPageEnum)[keyof typeof ShipperAppFirstPageEnum];
