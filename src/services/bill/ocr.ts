/*
 * Declares the calls under Bill/OcrService, which take a picture as baseImg and answer the fields
 * read from a document. They are POSTs, yet each is marked as 'read'. The typed results all carry
 * ret, which has to be checked before the other fields are used; the calls for VAT invoices and
 * receipts leave their result untyped.
 */
import { client, post } from '@/network/operation';

/**
 * ret is optional, so compare it with 0 exactly: !ret would also accept an answer that has no ret
 * at all.
 */
export interface Recognition {
  /** 0 when the document was recognised. */
  ret?: number;
}

/**
 * Holds two different numbers that are easy to swap. The enterprise variant of the call narrows
 * this shape to ret and transportationlicenseNo, so the other fields cannot be read there.
 */
export interface RoadTransportCertificate extends Recognition {
  transportationlicenseNo?: string;
  /** The number of the owner's road operation permit, not the plate. */
  licenseNumber?: string;
  houserName?: string;
  address?: string;
  endTime?: string;
  vehicleColor?: string;
}

/**
 * Describes the vehicle although its call is named drivinglicenseOcrByUrl; the licence of a person
 * comes from driverOcrByUrl as DriverLicence.
 */
export interface VehicleLicence extends Recognition {
  /** The plate number. */
  number?: string;
  /** The owner. */
  name?: string;
  engine_no?: string;
  register_date?: string;
  use_character?: string;
  issuing_authority?: string;
  issue_date?: string;
  vin?: string;
  vehicle_type?: string;
  model?: string;
}

/** Masses are in tons, lengths in metres. */
export interface VehicleLicenceSecondPage extends Recognition {
  /**
   * A form that works in kilograms or centimetres has to convert: a totalMass of 18 is 18000 kg,
   * and a carLength of 9.6 is 960 cm.
   */
  totalMass?: number;
  tractionCapacity?: number;
  curbWeight?: number;
  carryCapacity?: number;
  carLength?: number;
  carWidth?: number;
  carHeight?: number;
  fileNumber?: string;
  fuelType?: string;
  /**
   * Apart from ret, the only field that drivinglicenseBFuOcr shares with this shape.
   */
  checkRecordDate?: string;
}

/** The portrait side holds the person, the other side the validity. */
export interface IdCard extends Recognition {
  /**
   * Unlike the other results, this one nests its fields, and data may be absent. Since each side
   * fills only some of them, merging two answers must not let an undefined field overwrite a value
   * already read.
   */
  data?: {
    name?: string;
    id?: string;
    address?: string;
    idCardAddress?: string;
    valid_from?: string;
    valid_to?: string;
  };
}

/**
 * The file number is not among these fields; it comes from a second call,
 * reverseOfDriverLicenseOcrByUrl.
 */
export interface DriverLicence extends Recognition {
  classType?: string;
  issuing_authority?: string;
  valid_from?: string;
  valid_to?: string;
  issue_date?: string;
}

export interface BusinessLicence extends Recognition {
  registration_number?: string;
  legal_representative?: string;
  name?: string;
  address?: string;
  found_date?: string;
  business_term_end?: string;
}

export interface QualificationCertificate extends Recognition {
  qualificationNo?: string;
  qualificationAddress?: string;
}

export const OcrServiceServiceProxy = client('Bill/OcrService', {
  roadTransportLicenseOcrByUrl: post('baseImg').as('read').result<RoadTransportCertificate>(),
  drivinglicenseOcrByUrl: post('baseImg!').as('read').result<VehicleLicence>(),
  reverseOfDrivingLicenseOcrByUrl: post('baseImg').as('read').result<VehicleLicenceSecondPage>(),
  drivinglicenseBFuOcr: post('baseImg').as('read').result<Pick<VehicleLicenceSecondPage, 'ret' | 'checkRecordDate'>>(),
  idCardOcrByUrl: post('baseImg', 'type').as('read').result<IdCard>(),
  driverOcrByUrl: post('baseImg').as('read').result<DriverLicence>(),
  reverseOfDriverLicenseOcrByUrl: post('baseImg').as('read').result<Recognition & { fileNumber?: string }>(),
  bankCardOcrByUrl: post('baseImg').as('read').result<Recognition & { card_number?: string }>(),
  vatInvoiceByUrl: post('baseImg').as('read').result(),
  businessLicenseOcrByUrl: post('baseImg').as('read').result<BusinessLicence>(),
  enterPriseRoadTransportLicenseOcrByUrl: post('baseImg')
    .as('read')
    .result<Pick<RoadTransportCertificate, 'ret' | 'transportationlicenseNo'>>(),
  receiptOcrByUrl: post('baseImg').as('read').result(),
  qualificationOcrByUrl: post('baseImg').as('read').result<QualificationCertificate>(),
});
