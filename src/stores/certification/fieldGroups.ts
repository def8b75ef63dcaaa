import { FieldGroup } from '@/config/enums/certification';

/** Fields that the app calls as the server does. */
const same = <const Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Key in Name]: Key };

// Each map leads from the server's name of a field to the member of the store that holds its setting.

const enterpriseMap = {
  LiscencePhoto: 'businessLicense',
  TransportLiscencePhoto: 'roadCertificatePhotoForEnterprise',
  RoadTransportBusinessLicenseNo: 'roadCertificateNumberForEnterprise',
  LegalPersionIdCardPhotoA: 'legalPersonIDCardFrontPhoto',
  LegalPersionIdCardPhotoB: 'legalPersonIDCardBackPhoto',
  LiscenceRegisterDate: 'enterpriseRegisterDate',
  BankAccount: 'enterpriseAccount',
  BankAddress: 'enterpriseAccountBankName',
  EnterpriseInsuranceAttachment: 'enclosureConfig',
  RegisterEndDate: 'registerEndDateConfig',
  LegalPersionIdCardEndTime: 'legalPersionIdCardEndTimeConfig',
  ...same(
    'TransportationlicenseBackURL',
    'BusinessNameURL',
    'BranchAndAddressUrl',
    'ChangeRecordUrl',
    'InspectionRecordUrl',
    'NoticeStatementUrl',
    'OpenPermit',
    'TickeTel',
    'TickeAddress',
    'RegisterArea',
    'TransportationlicenseStrTime',
    'InspectionRecordStrTime',
    'IDNo',
    'InterRoadTransport',
  ),
} as const;

const driverMap = {
  DriverIdCardA: 'driverIDCardPhoto',
  DriverIdCardB: 'driverIDCardPhotoBack',
  DriverLiscencePhotoA: 'driverDriveLicensePhoto',
  DriverLiscencePhotoB: 'driverDriveLicensePhotoBack',
  AllowTransportLiscencePhoto: 'driverCertificatePhoto',
  AllowTransportLiscenceNo: 'driverCertificateNumber',
  DriverInsuranceAttachment: 'driverPropertyInsurance',
  DriverLiscenceNo: 'driverLiscenceNo',
  HoldIdCardPhoto: 'holdIdCardPhoto',
  FileNumber: 'driveLicenceArchivesNumber',
  CertificationAuthority: 'certificationAuthority',
  DriverLicenseStrTime: 'driverLicenseStrTime',
  DriverLicenseEndTime: 'driverLicenseEndTime',
  IdCardEndTime: 'idCardEndTime',
  WorkQualificationeEndTime: 'workQualificationeEndTime',
  WorkQualificationeStrTime: 'workQualificationeStrTime',
  QualificationType: 'qualificationType',
  DriverPhoto: 'driverPhotoImg',
  ...same(
    'DriverRegDate',
    'IdCardStrTime',
    'BankUrl',
    'BasicInformationUrl',
    'BzRegistrationUrl',
    'ContinuingEducationUrl',
    'SincerityUrl',
    'ViolationUrl',
    'ICQualificationUrl',
    'ICQualificationBackUrl',
    'ContinuingEducationTime',
    'SincerityAssessmentTime',
    'DrivingBacklicenceAddress',
    'WorkQualificationeAddress',
    'PartyMember',
  ),
} as const;

const carMap = {
  DrivingLicensePhotoA: 'carDriveLicensePhoto',
  DrivingLicensePhotoB: 'carDriveLicensePhotoDeputy',
  VehicleRoadTransportCertificatePhoto: 'roadCertificatePhotoForCar',
  RoadOperationPermitNo: 'roadOperationPermitNo',
  VehicleWeight: 'vehicleWeight',
  VehicleLoadWeight: 'vehicleLoadWeight',
  DrivingLiscenceNo: 'drivingLiscenceNo',
  VehicleLength: 'vehicleLength',
  VehicleWidth: 'vehicleWidth',
  VehicleHeight: 'vehicleHeight',
  DrivingLicensePhotoBAttach: 'carDriveLicensePhotoDeputyBack',
  TransportationlicenseNo: 'transportationlicenseNo',
  VIN: 'vin',
  Belonger: 'belonger',
  NatureOfUsage: 'natureOfUsage',
  RegistrationDate: 'registrationDate',
  DateOfIssue: 'dateOfIssue',
  CarCertificationAuthority: 'carCertificationAuthority',
  DrivinglicenseEndTime: 'drivinglicenseEndTime',
  TransportationlicenseEndTime: 'transportationlicenseEndTime',
  ...same(
    'HouserName',
    'RegisterLocal',
    'CarRoadTransportCertificateBackUrl',
    'AgentCardUrl',
    'VerificationAndTechnologyUrl',
    'ICRoadTransportCertificateUrl',
    'ICRoadTransportCertificateBackUrl',
    'AnnualReviewTime',
    'RoadTransportCertificateTime',
    'CarBrand',
    'CurbWeight',
    'CarUrl',
    'RegistrationCertificate',
    'RegistrationCertificateNo',
    'ScrapDate',
    'EmissionType',
    'EngineNo',
    'AxleType',
    'CarInterRoadTransport',
  ),
} as const;

const handCarMap = same(
  'DrivingLicensePhotoAG',
  'DrivingLicensePhotoBG',
  'DrivingLicensePhotoBAttachG',
  'VehicleRoadTransportCertificatePhotoG',
  'RoadOperationPermitNoG',
  'VehicleWeightG',
  'VehicleLoadWeightG',
  'DrivingLiscenceNoG',
  'CarryCapacityG',
  'VehicleLengthG',
  'VehicleWidthG',
  'VehicleHeightG',
  'TransportationlicenseNoG',
  'VING',
  'CarCertificationAuthorityG',
  'BelongerG',
  'NatureOfUsageG',
  'RegistrationDateG',
  'TransportationlicenseEndTimeG',
  'DrivinglicenseEndTimeG',
  'HouserNameG',
  'RegisterLocalG',
  'CarRoadTransportCertificateBackUrlG',
  'AgentCardUrlG',
  'VerificationAndTechnologyUrlG',
  'ICRoadTransportCertificateUrlG',
  'ICRoadTransportCertificateBackUrlG',
  'AnnualReviewTimeG',
  'RoadTransportCertificateTimeG',
  'RegistrationCertificateG',
  'RegistrationCertificateNoG',
  'DateOfIssueG',
  'ScrapDateG',
  'CurbWeightG',
  'AxleTypeG',
  'CarInterRoadTransportG',
);

const naturalMap = {
  ZRRIdCardPhotoA: 'naturalPersonIdCardPhotoA',
  ZRRIdCardPhotoB: 'naturalPersonIdCardPhotoB',
  ZRRIdCardPhotoEndTime: 'naturalPersonIdCardPhotoEndTime',
  ZRRBankAccount: 'naturalPersonBankAccount',
  ZRRBankAddress: 'naturalPersonBankAddress',
} as const;

const pickAnduploadMap = same('IdCardNo', 'AreaName', 'PhoneNumber');

const sourceOfGoods = same(
  'GoodsPrice',
  'AllowLossRate',
  'RiseWeight',
  'MoreCompensation',
  'TransitDaySet',
  'DeliveryTime',
  'HandwrittenDistance',
  'DistanceWay',
);

const shipownerMap = same(
  'CertificateNo',
  'Authority',
  'CertificateType',
  'JobCategoryName',
  'QianFaStrDate',
  'QianFaEndDate',
);

const shipMap = same('ShipNumber', 'RecordingNumber', 'CertificateEnTime', 'LoadCapacity');

/** The groups that the app knows, and where the documents go that the platform asks for beyond the fixed ones. */
export const fieldGroups = [
  { name: FieldGroup.Enterprise, map: enterpriseMap, attachments: 'enterpriseCustomAttachment' },
  { name: FieldGroup.Driver, map: driverMap, attachments: 'driverCustomAttachment' },
  { name: FieldGroup.Car, map: carMap, attachments: 'carCustomAttachment' },
  { name: FieldGroup.Trailer, map: handCarMap, attachments: 'trailerCustomAttachment' },
  { name: FieldGroup.NaturalPerson, map: naturalMap, attachments: undefined },
  { name: FieldGroup.Unit, map: pickAnduploadMap, attachments: undefined },
  { name: FieldGroup.Source, map: sourceOfGoods, attachments: undefined },
  { name: FieldGroup.Shipowner, map: shipownerMap, attachments: 'shipownerCustomAttachment' },
  { name: FieldGroup.Ship, map: shipMap, attachments: 'shipCustomAttachment' },
] as const;

type Group = (typeof fieldGroups)[number];
type MembersOf<Map> = Map extends unknown ? Map[keyof Map] : never;

export type FieldName = MembersOf<Group['map']>;
export type AttachmentListName = NonNullable<Group['attachments']>;
