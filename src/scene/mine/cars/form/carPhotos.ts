/*
 * Builds the table of photo slots for the car form, each tying a text field of the car to its
 * settings name, title, sample picture, camera outline and the message for a missing photo. The
 * table itself is fixed; what varies is whether a slot is shown. That is answered by small
 * functions that read the store when they are called, so a table built once still follows later
 * changes of car type, certificate form or lease. A slot without such a function sets no condition
 * of its own.
 */
import type { PhotoSlot, TextName } from '@/components/certification/tables';
import { OcrTyle } from '@/components/document/OcrTyle';
import { CameraMantleType } from '@/components/photo/CameraMantleType';
import { KIVScope } from '@/config/enums/account';
import { Images, SampleImages } from '@/config/pictures/images';
import type { Car } from './carRecord';

/**
 * Names just the members that the slots read, so whatever object has these three can be passed in.
 */
interface Photographed {
  readonly authData: Car;
  readonly isCardZ: boolean;
  readonly needsLease: boolean;
}

/** The settings of heads hold for trailers too. */
export function carPhotos(store: Photographed): PhotoSlot<TextName<Car>>[] {
  // Spread first in each slot, so that a slot's own outline replaces the general one. The driving
  // licence ends up with ChapterJust, while carUrl, which names none, keeps General. Spread last,
  // it would undo those choices.
  const anyPaper = {
    outline: CameraMantleType.General,
    scope: KIVScope.CarManage,
  };
  // Only the first four slots carry readAs; the others are stored as pictures without naming a
  // kind of text to read.
  return [
    {
      ...anyPaper,
      field: 'drivinglicenseURL',
      setting: 'carDriveLicensePhoto',
      title: 'stores.cre_1307',
      picture: Images.drive_license,
      outline: CameraMantleType.ChapterJust,
      readAs: OcrTyle.DrivingLicense,
      missing: 'appLogisticsHint:toast.driverlicense',
    },
    {
      ...anyPaper,
      field: 'drivingBacklicenseUrl',
      setting: 'carDriveLicensePhotoDeputy',
      title: 'stores.cre_1321',
      picture: Images.driveLicenseBack,
      outline: CameraMantleType.ChapterBack,
      readAs: OcrTyle.DrivingLicenseDeputy,
      missing: 'appLogisticsHint:toast.secondarydriverlicense',
    },
    {
      ...anyPaper,
      field: 'drivingBacklicenseAttachUrl',
      setting: 'carDriveLicensePhotoDeputyBack',
      title: 'stores.cre_1335',
      picture: Images.mine.driveLicense_deputy_back,
      outline: CameraMantleType.ChapterBack,
      readAs: OcrTyle.DrivingLicenseDeputyBack,
      missing: 'appLogisticsHint:toast.reversesecondarydriverlicense',
    },
    {
      ...anyPaper,
      field: 'roadTransportCertificateURL',
      setting: 'roadCertificatePhotoForCar',
      title: 'stores.cre_1349',
      picture: Images.road_permit_car,
      outline: CameraMantleType.Transport,
      readAs: OcrTyle.RoadLicense,
      missing: 'appLogisticsHint:toast.roadtransportcertificate',
      askedAfter: 'registrationCertificate',
    },
    {
      ...anyPaper,
      field: 'carUrl',
      setting: 'CarUrl',
      // The photo of the vehicle itself is for heads; once isHead turns false the slot goes.
      isShown: () => store.authData.isHead,
      title: 'stores.cre_1359',
      picture: SampleImages.vehicle,
      missing: 'appLogisticsHint:toast.vehiclephoto',
    },
    {
      ...anyPaper,
      field: 'registrationCertificate',
      setting: 'RegistrationCertificate',
      title: 'stores.cre_1369',
      picture: SampleImages.registrationCertificate,
      missing: 'appLogisticsHint:toast.motorvehicleregistercertificate',
    },
    {
      ...anyPaper,
      field: 'carRoadTransportCertificateBackUrl',
      setting: 'CarRoadTransportCertificateBackUrl',
      // Booklet and card exclude each other: three slots test !isCardZ and two test isCardZ, so
      // one set shows at a time. A new page of either must repeat the matching test.
      isShown: () => !store.isCardZ,
      title: 'stores.cre_1380',
      picture: Images.mine.road_transport_main,
      missing: 'appLogisticsHint:toast.roadtransportcertificatemain',
    },
    {
      ...anyPaper,
      field: 'agentCardUrl',
      setting: 'AgentCardUrl',
      isShown: () => !store.isCardZ,
      title: 'stores.cre_1390',
      picture: Images.mine.agent_card,
      missing: 'appLogisticsHint:toast.proxycertificate',
    },
    {
      ...anyPaper,
      field: 'verificationAndTechnologyUrl',
      setting: 'VerificationAndTechnologyUrl',
      isShown: () => !store.isCardZ,
      title: 'stores.cre_1400',
      picture: Images.mine.verification_technology_card,
      missing: 'appLogisticsHint:toast.vehicleinspection',
    },
    {
      ...anyPaper,
      field: 'icRoadTransportCertificateUrl',
      setting: 'ICRoadTransportCertificateUrl',
      // Front and back of the card share this test, so they come and go together.
      isShown: () => store.isCardZ,
      title: 'stores.cre_1410',
      picture: Images.mine.ic_card_transport,
      missing: 'appLogisticsHint:toast.iccardroadtransportcertificate',
    },
    {
      ...anyPaper,
      field: 'icRoadTransportCertificateBackUrl',
      setting: 'ICRoadTransportCertificateBackUrl',
      isShown: () => store.isCardZ,
      title: 'stores.cre_1420',
      picture: Images.mine.ic_card_transport_back,
      missing: 'appLogisticsHint:toast.reverseiccardroadtransportcertificate',
    },
    {
      ...anyPaper,
      field: 'leaseAgreementUrl',
      // This slot names no setting, so needsLease alone decides here.
      isShown: () => store.needsLease,
      title: 'stores.cre_1429',
      picture: SampleImages.leaseAgreement,
      missing: 'appLogisticsHint:toast.leaseagreement',
    },
  ];
}
