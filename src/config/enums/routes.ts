export const LineTypeEnum = { None: 'none', Common: 'common', Regular: 'regular', Voluntarily: 'voluntarily' } as const;
export type LineTypeEnum = (typeof LineTypeEnum)[keyof typeof LineTypeEnum];

/** Advance payment of a line */
export const LinePayableEnum = {
  None: 'none',
  No: 'no',
  /** A fixed amount */
  Amount: 'amount',
  /** A percentage of the freight */
  Scale: 'scale',
} as const;
export type LinePayableEnum = (typeof LinePayableEnum)[keyof typeof LinePayableEnum];

/** The route that gives a plan its distance */
export const DistanceTypeEnum = {
  /** By highway */
  None: 'none',
  NoFast: 'noFast',
} as const;
export type DistanceTypeEnum = (typeof DistanceTypeEnum)[keyof typeof DistanceTypeEnum];

/** Which tracks a waybill has */
export const TrackSearchEnum = {
  None: 'none',
  BeiDouHave: 'beiDouHave',
  BeiDouNotHave: 'beiDouNotHave',
  MobileHave: 'mobileHave',
  MobileNotHave: 'mobileNotHave',
  AllHave: 'allHave',
  AllNotHave: 'allNotHave',
} as const;
export type TrackSearchEnum = (typeof TrackSearchEnum)[keyof typeof TrackSearchEnum];

/** Source of a track */
export const TrackTypeEnum = {
  百度: '百度',
  中交: '中交',
  中寰: '中寰',
  千方: '千方',
  天地图: '天地图',
  高德: '高德',
  内蒙古: '内蒙古',
} as const;
export type TrackTypeEnum = (typeof TrackTypeEnum)[keyof typeof TrackTypeEnum];

export const MapsEnum = { None: 'none', Baidu: 'baidu', Gaode: 'gaode', TianDitu: 'tianDitu' } as const;
export type MapsEnum = (typeof MapsEnum)[keyof typeof MapsEnum];
