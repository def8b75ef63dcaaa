import { OcrTyle } from '@/components/document/OcrTyle';
import { CameraMantleType } from '@/components/photo/CameraMantleType';
import { TestOwnerSendAuth } from '@/components/TestIds';
import { KIVScope } from '@/config/enums/account';
import { Images } from '@/config/pictures/images';
import { idCardBack, idCardFront } from '@/components/certification/idCard';

const businessLicence = {
  field: 'businesslicenseURL',
  setting: 'businessLicense',
  picture: Images.newbroker.legal_entrty_cer,
  readAs: OcrTyle.BusinessLicense,
  missing: 'appLogisticsHint:toast.uploadbusinesslicense',
} as const;

const cardFront = {
  ...idCardFront,
  setting: 'legalPersonIDCardFrontPhoto',
  missing: 'appLogisticsHint:toast.frontphotoofidcard',
} as const;

const cardBack = {
  ...idCardBack,
  setting: 'legalPersonIDCardBackPhoto',
  missing: 'appLogisticsHint:toast.reversephotoofidcard',
} as const;

const ofShipper = { scope: KIVScope.ShipperRegister };
const ofCarrier = { scope: KIVScope.CarrierRegister };
const permit = { ...ofCarrier, picture: Images.road_permit_enterprise, outline: CameraMantleType.Transport };
const openPermit = { ...permit, field: 'openPermit', setting: 'OpenPermit', title: 'stores.bro_409' } as const;

export const shipperPhotos = [
  { ...businessLicence, ...ofShipper, title: 'stores.bro_366', testID: TestOwnerSendAuth.businessLicenseImage },
  { ...cardFront, ...ofShipper, title: 'stores.bro_380', testID: TestOwnerSendAuth.idCardFrontImage },
  { ...cardBack, ...ofShipper, title: 'stores.bro_395', testID: TestOwnerSendAuth.idCardBackImage },
  openPermit,
] as const;

export const carrierPhotos = [
  { ...businessLicence, ...ofCarrier, title: 'stores.car_513' },
  {
    ...permit,
    field: 'transportationlicenseURL',
    setting: 'roadCertificatePhotoForEnterprise',
    title: 'stores.car_526',
    readAs: OcrTyle.RoadLicenseEnterprise,
    missing: 'appLogisticsHint:toast.roadtransportcertificate',
  },
  {
    ...permit,
    field: 'transportationlicenseBackURL',
    setting: 'TransportationlicenseBackURL',
    title: 'stores.car_539',
  },
  { ...permit, field: 'businessNameURL', setting: 'BusinessNameURL', title: 'stores.car_552' },
  { ...permit, field: 'branchAndAddressUrl', setting: 'BranchAndAddressUrl', title: 'stores.car_565' },
  { ...permit, field: 'changeRecordUrl', setting: 'ChangeRecordUrl', title: 'stores.car_578' },
  { ...permit, field: 'inspectionRecordUrl', setting: 'InspectionRecordUrl', title: 'stores.car_591' },
  { ...permit, field: 'noticeStatementUrl', setting: 'NoticeStatementUrl', title: 'stores.car_604' },
  { ...cardFront, ...ofCarrier, title: 'stores.car_618' },
  { ...cardBack, ...ofCarrier, title: 'stores.car_632' },
  openPermit,
] as const;
