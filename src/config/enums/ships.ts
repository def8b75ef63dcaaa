import { CarCreateChannel } from './cars';

export const ShipAscriptionTypeEnum = { None: 'none', Enterprise: 'enterprise', Personal: 'personal' } as const;
export type ShipAscriptionTypeEnum = (typeof ShipAscriptionTypeEnum)[keyof typeof ShipAscriptionTypeEnum];

export const ShipCreateChannelEnum = CarCreateChannel;
export type ShipCreateChannelEnum = CarCreateChannel;

export const ShipTypeEnum = {
  None: 'none',
  Distribution: 'distribution',
  OriginalTanker: 'originalTanker',
  DryBulkCarrier: 'dryBulkCarrier',
} as const;
export type ShipTypeEnum = (typeof ShipTypeEnum)[keyof typeof ShipTypeEnum];

export const ShipOwnerAscriptionType = { None: 'none', Enterprise: 'enterprise', Anchored: 'anchored' } as const;
export type ShipOwnerAscriptionType = (typeof ShipOwnerAscriptionType)[keyof typeof ShipOwnerAscriptionType];

export const ShipOwnerSearchTypeEnum = { None: 'none', LoginAccountName: 'loginAccountName', Name: 'name' } as const;
export type ShipOwnerSearchTypeEnum = (typeof ShipOwnerSearchTypeEnum)[keyof typeof ShipOwnerSearchTypeEnum];

export const ShipSearchTypeEnum = {
  None: 'none',
  ShipNumber: 'shipNumber',
  ShipName: 'shipName',
  AscriptionName: 'ascriptionName',
} as const;
export type ShipSearchTypeEnum = (typeof ShipSearchTypeEnum)[keyof typeof ShipSearchTypeEnum];

/** Class of a ship owner's certificate */
export const CertificateTypeEnum = { 一: '一', 二: '二', 三: '三' } as const;
export type CertificateTypeEnum = (typeof CertificateTypeEnum)[keyof typeof CertificateTypeEnum];

export const WaterGaugeTypeEnum = {
  MaGGauge: 'maGGauge',
  WuGGauge: 'wuGGauge',
  ZhongGGauge: 'zhongGGauge',
  CJSGauge: 'cJSGauge',
} as const;
export type WaterGaugeTypeEnum = (typeof WaterGaugeTypeEnum)[keyof typeof WaterGaugeTypeEnum];

/** Position of the wheelhouse */
export const CockpitTypeEnum = { Front: 'front', Posterior: 'posterior' } as const;
export type CockpitTypeEnum = (typeof CockpitTypeEnum)[keyof typeof CockpitTypeEnum];

/** Hatch covering */
export const SealingEquipmentTypeEnum = {
  None: 'none',
  AutoTrellis: 'autoTrellis',
  ManualTrellis: 'manualTrellis',
  RainCloth: 'rainCloth',
} as const;
export type SealingEquipmentTypeEnum = (typeof SealingEquipmentTypeEnum)[keyof typeof SealingEquipmentTypeEnum];
