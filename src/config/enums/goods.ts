/** Unit of goods and of publishing */
export const GoodsUnitTypeEnum = {
  None: 'none',
  Ton: 'ton',
  /** Counted by vehicle load: a waybill carries 1 */
  Cube: 'cube',
  /** By volume, converted to tons with the goods' proportion */
  Square: 'square',
  /** The goods' own unitName is shown */
  Other: 'other',
} as const;
export type GoodsUnitTypeEnum = (typeof GoodsUnitTypeEnum)[keyof typeof GoodsUnitTypeEnum];

/** Unit of a freight price */
export const TransportPriceTypeEnum = {
  None: 'none',
  Ton: 'ton',
  Vehicle: 'vehicle',
  Square: 'square',
  Other: 'other',
} as const;
export type TransportPriceTypeEnum = (typeof TransportPriceTypeEnum)[keyof typeof TransportPriceTypeEnum];

export const PriceUnitEnum = TransportPriceTypeEnum;
export type PriceUnitEnum = TransportPriceTypeEnum;

export const GoodsPriceTypeEnum = { None: 'none', Ton: 'ton', Cube: 'cube', Square: 'square', Other: 'other' } as const;
export type GoodsPriceTypeEnum = (typeof GoodsPriceTypeEnum)[keyof typeof GoodsPriceTypeEnum];

export const GoodsListingEnum = { None: 'none', Listing: 'listing', DeListing: 'deListing' } as const;
export type GoodsListingEnum = (typeof GoodsListingEnum)[keyof typeof GoodsListingEnum];

/** Unit of an allowed loss or rise of weight */
export const LossUnitEnum = { None: 'none', Milli: 'milli', Kg: 'kg' } as const;
export type LossUnitEnum = (typeof LossUnitEnum)[keyof typeof LossUnitEnum];

/** How a rise of weight is compared with its allowance: "<" or "≤" */
export const ZhangVerifyTypeEnum = { XiaoYu: 'xiaoYu', XiaoYuDeng: 'xiaoYuDeng' } as const;
export type ZhangVerifyTypeEnum = (typeof ZhangVerifyTypeEnum)[keyof typeof ZhangVerifyTypeEnum];

/** How a threshold of the goods is compared: ">" or "≥" */
export const VerifyTypeEnum = { DaYu: 'daYu', DaYuDeng: 'daYuDeng' } as const;
export type VerifyTypeEnum = (typeof VerifyTypeEnum)[keyof typeof VerifyTypeEnum];

/** How cargo damage is compensated */
export const CargoDamageTypeEnum = { None: 'none', Some: 'some', All: 'all' } as const;
export type CargoDamageTypeEnum = (typeof CargoDamageTypeEnum)[keyof typeof CargoDamageTypeEnum];

/** Goods category of the tax platform */
export const Alct_GoodsPropertyTypeCode_Enum = {
  None: 'none',
  动物类产品: '动物类产品',
  植物产品: '植物产品',
  动植物油及制品: '动植物油及制品',
  烟酒食品饮料: '烟酒食品饮料',
  矿产品: '矿产品',
  化工品: '化工品',
  塑料橡胶及制品: '塑料橡胶及制品',
  皮类及制品: '皮类及制品',
  木制及稻草木制品: '木制及稻草木制品',
  木浆纤维纸类: '木浆纤维纸类',
  纺织制品: '纺织制品',
  鞋帽伞杖鞭及羽毛制品: '鞋帽伞杖鞭及羽毛制品',
  石料水泥陶瓷玻璃等制品: '石料水泥陶瓷玻璃等制品',
  珠宝首饰: '珠宝首饰',
  金属及制品: '金属及制品',
  机械电气音响设备及零件: '机械电气音响设备及零件',
  车辆船舶航空器及有关运输设备: '车辆船舶航空器及有关运输设备',
  精密仪器及设备: '精密仪器及设备',
  武器弹药及零件: '武器弹药及零件',
  杂项制品: '杂项制品',
  艺术品收藏品及古物: '艺术品收藏品及古物',
  特殊交易品及未分类商品: '特殊交易品及未分类商品',
} as const;
export type Alct_GoodsPropertyTypeCode_Enum =
  (typeof Alct_GoodsPropertyTypeCode_Enum)[keyof typeof Alct_GoodsPropertyTypeCode_Enum];

/** Cargo class of the tax platform */
export const Alct_cargoTypeClassificationCode_Enum = {
  None: 'none',
  普货: '普货',
  冷冻品: '冷冻品',
  危险品: '危险品',
} as const;
export type Alct_cargoTypeClassificationCode_Enum =
  (typeof Alct_cargoTypeClassificationCode_Enum)[keyof typeof Alct_cargoTypeClassificationCode_Enum];
