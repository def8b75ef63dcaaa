import { CarCreateChannel } from './cars';
import { AuditState } from './certification';

/** Whether a driver or ship owner belongs to the enterprise or is attached to it */
export const AscriptionType = { Anchored: 'anchored', Enterprise: 'enterprise', None: 'none' } as const;
export type AscriptionType = (typeof AscriptionType)[keyof typeof AscriptionType];

export const DriverCreateChannel = CarCreateChannel;
export type DriverCreateChannel = CarCreateChannel;

/** Whether a driver is certified with the ordinary papers or with the IC-card certificate */
export const DriverBzOrIdCardAuditEnum = { BzAudit: 'bzAudit', IdCardAudit: 'idCardAudit' } as const;
export type DriverBzOrIdCardAuditEnum = (typeof DriverBzOrIdCardAuditEnum)[keyof typeof DriverBzOrIdCardAuditEnum];

export const DriverStatusEnum = { Free: 'free', Busy: 'busy', None: 'none' } as const;
export type DriverStatusEnum = (typeof DriverStatusEnum)[keyof typeof DriverStatusEnum];

/** What a driver is qualified to carry */
export const QualificationTypeEnum = {
  /** Commercial road freight */
  Jyxdlhwys: 'jyxdlhwys',
  /** Dangerous goods by road */
  Dlwxhwys: 'dlwxhwys',
  /** Other */
  Qt: 'qt',
  /** No qualification */
  Wu: 'wu',
  None: 'none',
} as const;
export type QualificationTypeEnum = (typeof QualificationTypeEnum)[keyof typeof QualificationTypeEnum];

export const Sex = { None: 'none', Male: 'male', Female: 'female' } as const;
export type Sex = (typeof Sex)[keyof typeof Sex];

/** A driver's membership in a fleet team */
export const TeamDriverStateEnum = { ...AuditState, Quiting: 'quiting' } as const;
export type TeamDriverStateEnum = (typeof TeamDriverStateEnum)[keyof typeof TeamDriverStateEnum];

/** Whether a driver takes orders or rests */
export const OrderReceivStatusEnum = { OrderReceiving: 'orderReceiving', Resting: 'resting' } as const;
export type OrderReceivStatusEnum = (typeof OrderReceivStatusEnum)[keyof typeof OrderReceivStatusEnum];
