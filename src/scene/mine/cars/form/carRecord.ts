/*
 * Defines the flat record that the car form edits and converts it from and to the server's shape.
 * carOf lays the server's car and its separate extension over a blank record; bodyOf takes the
 * extension's fields out again for sending. The keys of blankExtension and the names picked out in
 * bodyOf must stay the same set, or a field is read from one place and sent in another.
 */
import { filledFrom } from '@/components/certification/CertificationRecord';
import { CarBzOrIdCardAuditEunm } from '@/config/enums/cars';
import type { CarCertification, CarDetail, CarExtension, CarRecord } from '@/services/auth/car';
import { NIL_GUID } from '@/services/nilGuid';
import { ownUnit, parentNameOf } from '../../units/unitForm';

/** What the form edits. The server keeps the extension apart. */
export type Car = CarRecord & CarExtension;

// Words in the server's names of car types, whatever the user's language.
export const isHeadType = (carType = '') => !carType?.includes('挂车');
/**
 * Not the opposite of a trailer: an empty name is no tractor here, yet isHeadType counts it as a
 * head.
 */
export const isTractorType = (carType: string) => carType.includes('牵引车');

/**
 * The cast restores the exact names that Object.fromEntries loses, which lets the compiler notice
 * a field missing from the blank records.
 */
const empty = <const Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, ''])) as Record<Name, ''>;

/** The road transport certificate, as a booklet and as a card. */
export const noCertificatePhotos = empty(
  'carRoadTransportCertificateBackUrl',
  'agentCardUrl',
  'verificationAndTechnologyUrl',
  'icRoadTransportCertificateUrl',
  'icRoadTransportCertificateBackUrl',
);

const { BzAudit, IdCardAudit } = CarBzOrIdCardAuditEunm;

/**
 * Serves twice: as the starting values and, through its keys, as the list of names that
 * isOfExtension lets through.
 */
const blankExtension: CarExtension = {
  ...noCertificatePhotos,
  ...empty('annualReviewStrTime', 'annualReviewEndTime', 'roadTransportCertificateStrTime'),
  carBzOrIdCardAudit: BzAudit,
};

/**
 * carOf returns this very object for each new car, so treat it and its arrays as read-only. isHead
 * starts as false, although isHeadType('') is true.
 */
const blankCar: Car = {
  ...empty('carId', 'timestamp', 'plateNumber', 'ocrPlateNumber', 'colorID', 'color', 'plateTypeID', 'plateType'),
  ...empty('drivinglicenseURL', 'drivingBacklicenseUrl', 'drivingBacklicenseAttachUrl', 'carUrl'),
  ...empty('registrationCertificate', 'roadTransportCertificateURL', 'leaseAgreementUrl'),
  ...empty('carTypeID', 'carType', 'carBrand', 'vin', 'engineNo', 'axleType', 'emissionType', 'emissionTypeName'),
  ...empty('fuelType', 'energyTypeName', 'belonger', 'natureOfUsage', 'certificationAuthority', 'fileNumber'),
  ...empty('registrationCertificateNo', 'transportationlicenseNo', 'operationlicenseNo', 'houserName', 'registerLocal'),
  ...empty('registrationDate', 'dateOfIssue', 'scrapDate', 'drivinglicenseEndTime', 'transportationlicenseEndTime'),
  ...empty('carryCapacity', 'approvedLoadCapacity', 'totalMass', 'curbWeight', 'ocrTotalMass', 'ocrCountTotalMass'),
  ...empty('carLength', 'carWidth', 'carHeight'),
  ...blankExtension,
  energyTypeId: NIL_GUID,
  isHead: false,
  carInterRoadTransport: false,
  driverStatementIDs: [],
  customAttachment: [],
};

/**
 * Names such as annualReviewStrTime_Str are dropped here. In the flat record they would slip past
 * bodyOf's list and be sent among the car's main fields.
 */
const isOfExtension = ([name]: [string, unknown]) => name in blankExtension;

/** A new car, or the server's with its figures and dates as they are shown. All else in it goes back as it came. */
export function carOf(held?: CarDetail): Car {
  if (!held) return blankCar;
  // A car without an extension gets an empty one, so the dates below become '' and the audit kind
  // falls back to BzAudit.
  const extension = held.carExtOutput ?? {};
  return filledFrom(blankCar, held, Object.fromEntries(Object.entries(extension).filter(isOfExtension)), {
    carId: held.id,
    parentName: parentNameOf(held),
    isHead: isHeadType(held.carType),
    carryCapacity: held.carryCapacityShow ?? '',
    totalMass: held.totalMassShow ?? '',
    approvedLoadCapacity: held.approvedLoadCapacityShow ?? '',
    carLength: held.carLengthShow ?? '',
    carWidth: held.carWidthShow ?? '',
    carHeight: held.carHeightShow ?? '',
    emissionTypeName: held.emissionType_Text ?? '',
    transportationlicenseEndTime: held.transportationlicenseEndTime_Str ?? '',
    drivinglicenseEndTime: held.drivinglicenseEndTime_Str ?? '',
    annualReviewStrTime: extension.annualReviewStrTime_Str ?? '',
    annualReviewEndTime: extension.annualReviewEndTime_Str ?? '',
    roadTransportCertificateStrTime: extension.roadTransportCertificateStrTime_Str ?? '',
    // Servers know further values, which no form may send.
    carBzOrIdCardAudit: extension.carBzOrIdCardAudit === IdCardAudit ? IdCardAudit : BzAudit,
  });
}

/**
 * The way back from carOf. held is the server's car being changed, or undefined for a new one.
 */
export function bodyOf(car: Car, held?: CarDetail): CarCertification {
  // Whatever isn't named here stays in record and goes out as a main field.
  const {
    carRoadTransportCertificateBackUrl,
    agentCardUrl,
    verificationAndTechnologyUrl,
    icRoadTransportCertificateUrl,
    icRoadTransportCertificateBackUrl,
    annualReviewStrTime,
    annualReviewEndTime,
    roadTransportCertificateStrTime,
    carBzOrIdCardAudit,
    ...record
  } = car;
  // The held extension comes first, so values that the form doesn't edit return unchanged and
  // edited ones replace the old. For a new car that spread adds nothing.
  const extension = {
    ...held?.carExtOutput,
    ...{ carRoadTransportCertificateBackUrl, agentCardUrl, verificationAndTechnologyUrl },
    ...{ icRoadTransportCertificateUrl, icRoadTransportCertificateBackUrl, carBzOrIdCardAudit },
    ...{ annualReviewStrTime, annualReviewEndTime, roadTransportCertificateStrTime },
  };
  // The unit is added for new cars only. fuelType comes after the record, so it takes the name of
  // the energy type whatever it held before.
  return {
    ...record,
    ...(!held && ownUnit()),
    fuelType: record.energyTypeName,
    carExtInput: extension,
    carExtHeadInput: extension,
  };
}
