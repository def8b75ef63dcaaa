import type { PhotoSlot, TextName } from '@/components/certification/tables';
import { OcrTyle } from '@/components/document/OcrTyle';
import { KIVScope } from '@/config/enums/account';
import { Images, PayImages, SampleImages } from '@/config/pictures/images';
import type { Driver } from './driverRecord';

type Slot = PhotoSlot<TextName<Driver>>;

const papers: readonly Slot[] = [
  {
    field: 'idNoFaceURL',
    setting: 'driverIDCardPhoto',
    title: 'stores.cre_853',
    picture: Images.newbroker.idcard_front,
    readAs: OcrTyle.IdcardFront,
    missing: 'appLogisticsHint:toast.driveridcard',
  },
  {
    field: 'reverseOfIDCard',
    setting: 'driverIDCardPhotoBack',
    title: 'stores.cre_867',
    picture: Images.newbroker.idcard_back,
    readAs: OcrTyle.IdcardBack,
    missing: 'appLogisticsHint:toast.reversedriveridcard',
  },
  {
    field: 'drivinglicenceURL',
    setting: 'driverDriveLicensePhoto',
    title: 'stores.cre_881',
    picture: Images.ic_driver_card,
    readAs: OcrTyle.DriverLicense,
    missing: 'appLogisticsHint:toast.driverlicensephoto',
  },
  {
    field: 'drivingBacklicenceURL',
    setting: 'driverDriveLicensePhotoBack',
    title: 'stores.cre_895',
    picture: Images.ic_driver_card_back,
    readAs: OcrTyle.DriverLicenseBack,
    missing: 'appLogisticsHint:toast.driverlicenseslipphoto',
  },
  {
    field: 'workQualificationURL',
    setting: 'driverCertificatePhoto',
    title: 'stores.cre_909',
    picture: Images.ic_certificate,
    readAs: OcrTyle.Certificate,
    missing: 'appLogisticsHint:toast.professionalqualificationcertificate',
  },
  {
    field: 'idNoAndDriverURL',
    setting: 'holdIdCardPhoto',
    title: 'stores.cre_919',
    picture: SampleImages.driverWithIdCard,
    missing: 'appLogisticsHint:toast.handheldidcard',
  },
  {
    field: 'driverPhotoURL',
    setting: 'driverPhotoImg',
    title: 'stores.cre_929',
    picture: SampleImages.driver,
    missing: 'appLogisticsHint:toast.driverphoto',
  },
  {
    field: 'bankUrl',
    setting: 'BankUrl',
    title: 'stores.cre_939',
    picture: PayImages.bank_card_front,
    missing: 'appLogisticsHint:toast.frontofbankcard',
  },
];

/** The qualification certificate is a booklet, or else a card. */
const bookletPages: readonly Slot[] = [
  {
    field: 'basicInformationUrl',
    setting: 'BasicInformationUrl',
    title: 'stores.cre_950',
    picture: Images.mine.ben_crad_basic_information,
    missing: 'appLogisticsHint:toast.basisofthiscertificate',
  },
  {
    field: 'bzRegistrationUrl',
    setting: 'BzRegistrationUrl',
    title: 'stores.cre_960',
    picture: Images.mine.ben_crad_register_record,
    missing: 'appLogisticsHint:toast.certificateregistration',
  },
  {
    field: 'continuingEducationUrl',
    setting: 'ContinuingEducationUrl',
    title: 'stores.cre_970',
    picture: Images.mine.ben_crad_continuing_education,
    missing: 'appLogisticsHint:toast.furthereducation',
  },
  {
    field: 'sincerityUrl',
    setting: 'SincerityUrl',
    title: 'stores.cre_980',
    picture: Images.mine.ben_crad_reputation_record,
    missing: 'appLogisticsHint:toast.integrityassessment',
  },
  {
    field: 'violationUrl',
    setting: 'ViolationUrl',
    title: 'stores.cre_990',
    picture: Images.mine.ben_crad_violation_scoring,
    missing: 'appLogisticsHint:toast.violationsandpoints',
  },
];

const cardSides: readonly Slot[] = [
  {
    field: 'icQualificationUrl',
    setting: 'ICQualificationUrl',
    title: 'stores.cre_1000',
    picture: Images.mine.ic_crad_occupational_requirements,
    missing: 'appLogisticsHint:toast.icprofessionalqualifi',
  },
  {
    field: 'icQualificationBackUrl',
    setting: 'ICQualificationBackUrl',
    title: 'stores.cre_1011',
    picture: Images.mine.ic_crad_occupational_requirements_back,
    missing: 'appLogisticsHint:toast.icreverseprofessionalqualifi',
  },
];

export const driverPhotos = (isCardZ: () => boolean): readonly Slot[] =>
  [
    ...papers,
    ...bookletPages.map((slot) => ({ ...slot, isShown: () => !isCardZ() })),
    ...cardSides.map((slot) => ({ ...slot, isShown: isCardZ })),
  ].map((slot) => ({ ...slot, scope: KIVScope.DriverManage }));
