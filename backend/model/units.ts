/*
 * Holds what the platform stores for cars, drivers, ships and ship owners, and the rules by which
 * an enterprise may use them. A stored unit is the submitted record joined with the platform's own
 * standing, and one table gives the wording, the distinguishing field and the form checks of its
 * kind. Lookups narrow step by step: from the collection of a kind to an enterprise's fleet, then
 * to its usable units, then to one of them or a refusal. The rules on licences and papers read
 * only the driver and car passed to them.
 */
import type { AuditState } from '@/config/enums/certification';
import { decimal } from '@/config/money/decimal';
import type { CarCertification } from '@/services/auth/car';
import type { DriverCertification } from '@/services/auth/driver';
import type { ShipRecord } from '@/services/auth/ship';
import type { ShipOwnerRecord } from '@/services/auth/shipOwner';

import { type check, refuse } from '../answers';
import type { Document, Documents } from '../documents';
import { isPhone } from './accounts';

/** What the platform keeps beside the record that was submitted. */
export interface Standing extends Document {
  readonly auditState: AuditState;
  readonly refuseInfo: string;
  /** False while it is disabled. */
  readonly isStart: boolean;
  /** The enterprise that submitted it. */
  readonly creatorId: string;
  /** The enterprises that work with it. */
  readonly fleets: readonly string[];
}

/**
 * Fields of the standing are taken out, so a submitted record can't be typed as setting its own
 * audit state or fleets. All others are optional except those in `Always`, which the intersection
 * makes required again.
 */
type Submitted<Record, Always extends keyof Record> = Readonly<
  Omit<Partial<Record>, keyof Standing> & Pick<Record, Always>
>;

export interface Records {
  /** Its masses are kilograms. */
  car: Submitted<CarCertification, 'plateNumber' | 'isHead'>;
  driver: Submitted<DriverCertification, 'name' | 'loginAccountName'>;
  ship: Submitted<ShipRecord, 'shipName'>;
  shipOwner: Submitted<ShipOwnerRecord, 'name' | 'loginAccountName'>;
}

/**
 * These keys also name the collections and index `unitKinds`, whose type demands an entry for
 * each.
 */
export type UnitKind = keyof Records;
export type Unit<Kind extends UnitKind> = Records[Kind] & Standing;
export type Car = Unit<'car'>;
export type Driver = Unit<'driver'>;

interface KindOfUnit<Record> {
  readonly word: string;
  /** The field that no two have in common, and what users call it. */
  readonly key: { readonly field: string; readonly word: string; readonly of: (record: Record) => string };
  /** What a search looks at. */
  readonly labelOf: (record: Record) => string;
  /** For `check`. */
  readonly faultsOf: (record: Record) => Parameters<typeof check>[0];
}

/**
 * Typed on the union, so it may read only fields that drivers and ship owners share. A check
 * yields true or the message to show.
 */
const person = (word: string): KindOfUnit<Records['driver' | 'shipOwner']> => ({
  word,
  key: { field: 'LoginAccountName', word: '手机号', of: ({ loginAccountName }) => loginAccountName },
  labelOf: ({ name, loginAccountName }) => `${name} ${loginAccountName}`,
  faultsOf: ({ name, loginAccountName }) => ({
    Name: Boolean(name) || '请输入姓名',
    LoginAccountName: isPhone(loginAccountName) || '请输入正确的手机号',
  }),
});

const thing = <Record>(word: string, key: KindOfUnit<Record>['key']): KindOfUnit<Record> => ({
  word,
  key,
  labelOf: key.of,
  // For a car this gives `{ PlateNumber: true }`, or the message 请输入车牌号 if the plate is empty.
  faultsOf: (record) => ({ [key.field]: Boolean(key.of(record)) || `请输入${key.word}` }),
});

export const unitKinds: { readonly [Kind in UnitKind]: KindOfUnit<Records[Kind]> } = {
  car: thing('车辆', { field: 'PlateNumber', word: '车牌号', of: ({ plateNumber }) => plateNumber }),
  driver: person('司机'),
  ship: thing('船舶', { field: 'ShipName', word: '船名', of: ({ shipName }) => shipName }),
  shipOwner: person('船东'),
};

/**
 * Adds an s to the kind: `shipOwner` is kept in `shipOwners`. Renaming a kind would therefore
 * point to another collection.
 */
export const unitsOf = <Kind extends UnitKind>(documents: Documents, kind: Kind) =>
  documents.collection<Unit<Kind>>(`${kind}s`);

/**
 * Both are needed: a unit that passed its audit is still unfit while disabled.
 */
export const isFit = ({ auditState, isStart }: Standing) => auditState === 'audited' && isStart;

/**
 * Membership goes by `fleets` alone; having submitted the unit, as `creatorId` tells, doesn't
 * count here.
 */
export const fleetOf = <Kind extends UnitKind>(documents: Documents, enterpriseId: string, kind: Kind) =>
  unitsOf(documents, kind).list(({ fleets }) => fleets.includes(enterpriseId));

/** In the fleet, audited and enabled. */
export const usable = <Kind extends UnitKind>(documents: Documents, enterpriseId: string, kind: Kind) =>
  fleetOf(documents, enterpriseId, kind).filter(isFit);

/** Refuses one that the enterprise can't use. */
export const usableUnit = <Kind extends UnitKind>(documents: Documents, enterpriseId: string, kind: Kind, id: string) =>
  usable(documents, enterpriseId, kind).find((unit) => unit.id === id) ??
  refuse(`该${unitKinds[kind].word}不在车队中、未通过审核或已被禁用`);

/**
 * Searches the drivers of all enterprises, whether audited or not, and gives undefined if none has
 * the phone.
 */
export const driverWithPhone = (documents: Documents, phone: string) =>
  unitsOf(documents, 'driver').find(({ loginAccountName }) => loginAccountName === phone);

/**
 * A NaN becomes 0. '4500' gives 4.5, which `mayDrive` still allows with a C licence; '4501' gives
 * 4.501, which it doesn't.
 */
export const tonsOf = (kilograms: string | undefined) => decimal(kilograms).div(1000).toNumber() || 0;

/** A C licence doesn't cover a load of more than 4.5 tons. */
export const mayDrive = (driver: Driver | undefined, car: Car | undefined) =>
  !(driver?.drivinglicenceType?.startsWith('C') && tonsOf(car?.carryCapacity) > 4.5);

/**
 * Compares dates as text, which works only while both begin with year-month-day. A paper is good
 * through its last day: on 2026-12-26 one ending that day passes and one ending 2026-12-25 is
 * listed. Papers without an end date are left out.
 */
const papersOver = (today: string, papers: Readonly<Record<string, string | undefined>>) =>
  Object.entries(papers)
    .filter(([, end]) => end && end.slice(0, 10) < today)
    .map(([name]) => name);

/** The names of the papers that have run out before this day. */
export const expiredPapersOf = (today: string, { driver, car }: { driver?: Driver; car?: Car }) =>
  papersOver(today, {
    驾驶证: driver?.driverLicenseEndTime,
    身份证: driver?.idCardEndTime,
    从业资格证: driver?.workQualificationeEndTime,
    行驶证: car?.drivinglicenseEndTime,
    道路运输证: car?.transportationlicenseEndTime,
  });
