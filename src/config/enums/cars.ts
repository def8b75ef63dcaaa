/** Ownership of a car; Anchored is a person's car that runs under the enterprise */
export const CarAscriptionType = {
  Enterprise: 'enterprise',
  Anchored: 'anchored',
  Personal: 'personal',
  None: 'none',
} as const;
export type CarAscriptionType = (typeof CarAscriptionType)[keyof typeof CarAscriptionType];

/** Ownership filter of the cars that a driver may take */
export const AvailableCarAscriptionTypeEnum = { None: 'none', Enterprise: 'enterprise', Driver: 'driver' } as const;
export type AvailableCarAscriptionTypeEnum =
  (typeof AvailableCarAscriptionTypeEnum)[keyof typeof AvailableCarAscriptionTypeEnum];

/** Where a record of the fleet was entered */
export const CarCreateChannel = {
  None: 'none',
  Platform: 'platform',
  DriverAPP: 'driverAPP',
  EnterpriseAPP: 'enterpriseAPP',
  EnterpriseWeb: 'enterpriseWeb',
  WechatAdmin: 'wechatAdmin',
  WechatDriver: 'wechatDriver',
} as const;
export type CarCreateChannel = (typeof CarCreateChannel)[keyof typeof CarCreateChannel];

/** Field by which cars are searched */
export const CarListSearchTypeEnum = {
  None: 'none',
  PlateNumber: 'plateNumber',
  Belonger: 'belonger',
  AscriptionTypeName: 'ascriptionTypeName',
} as const;
export type CarListSearchTypeEnum = (typeof CarListSearchTypeEnum)[keyof typeof CarListSearchTypeEnum];

/** Whether a car is certified with its ordinary papers or with the IC-card transport certificate */
export const CarBzOrIdCardAuditEunm = { BzAudit: 'bzAudit', IdCardAudit: 'idCardAudit' } as const;
export type CarBzOrIdCardAuditEunm = (typeof CarBzOrIdCardAuditEunm)[keyof typeof CarBzOrIdCardAuditEunm];

export const AxleTypeEunm = {
  None: 'none',
  二轴: '二轴',
  三轴: '三轴',
  四轴: '四轴',
  五轴: '五轴',
  六轴: '六轴',
} as const;
export type AxleTypeEunm = (typeof AxleTypeEunm)[keyof typeof AxleTypeEunm];

export const EmissionTypeEunm = { 国Ⅰ: '国Ⅰ', 国Ⅱ: '国Ⅱ', 国Ⅲ: '国Ⅲ', 国Ⅳ: '国Ⅳ', 国Ⅴ: '国Ⅴ', 国Ⅵ: '国Ⅵ' } as const;
export type EmissionTypeEunm = (typeof EmissionTypeEunm)[keyof typeof EmissionTypeEunm];

/** Fuel as the one-letter code of the vehicle licence */
export const EnergyTypeEunm = { A: 'a', B: 'b', C: 'c', E: 'e', M: 'm', L: 'l', F: 'f', D: 'd', Y: 'y' } as const;
export type EnergyTypeEunm = (typeof EnergyTypeEunm)[keyof typeof EnergyTypeEunm];

export const VehicleConditionEnum = { Free: 'free', Busy: 'busy', None: 'none' } as const;
export type VehicleConditionEnum = (typeof VehicleConditionEnum)[keyof typeof VehicleConditionEnum];

/** Kind of vehicle of a plan, carrier order or waybill */
export const VehiclesType = {
  None: 'none',
  CargoTruck: 'cargoTruck',
  MannedBus: 'mannedBus',
  CargoTrain: 'cargoTrain',
  CargoVessel: 'cargoVessel',
  CargoPlane: 'cargoPlane',
  Drone: 'drone',
} as const;
export type VehiclesType = (typeof VehiclesType)[keyof typeof VehiclesType];

/** The kinds of vehicle that the platform serves */
export const VehiclesTypeOpenRange = {
  None: 'none',
  CargoTruck: 'cargoTruck',
  CargoVessel: 'cargoVessel',
  Drone: 'drone',
} as const;
export type VehiclesTypeOpenRange = (typeof VehiclesTypeOpenRange)[keyof typeof VehiclesTypeOpenRange];
