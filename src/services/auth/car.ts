/*
 * Describes cars as the form, the fleet lists and the order screens exchange them with the server,
 * and declares the requests under `Auth/Car`. A record is loaded as a `CarDetail`, in which nearly
 * everything may be missing, and sent as a `CarCertification`, in which nearly everything must be
 * present, so a form has to fill the gaps in between. The shorter types are rows of particular
 * lists. They differ in how they spell the car's id and in the unit of the carrying capacity, so a
 * row of one can't stand in for a row of another.
 */
import type { AxleTypeEunm, CarBzOrIdCardAuditEunm, EmissionTypeEunm } from '@/config/enums/cars';
import { client, get, post, del } from '@/network/operation';
import { filterAndPage, type Page } from '../page';
import type { FleetCertification, FleetMember, ParentOrganisation } from './certification';

/** What the car form holds. Pictures are file ids, masses kilograms, lengths millimetres. */
export interface CarRecord extends FleetCertification, Partial<ParentOrganisation> {
  carId: string;
  plateNumber: string;
  ocrPlateNumber: string;
  plateTypeID: string;
  plateType: string;
  colorID: string;
  color: string;
  carTypeID: string;
  carType: string;
  /** False for a trailer. */
  isHead: boolean;
  carBrand: string;
  vin: string;
  engineNo: string;
  belonger: string;
  houserName: string;
  natureOfUsage: string;
  certificationAuthority: string;
  registerLocal: string;
  registrationDate: string;
  dateOfIssue: string;
  scrapDate: string;
  fileNumber: string;
  drivinglicenseURL: string;
  drivingBacklicenseUrl: string;
  drivingBacklicenseAttachUrl: string;
  drivinglicenseEndTime: string;
  carUrl: string;
  registrationCertificate: string;
  registrationCertificateNo: string;
  roadTransportCertificateURL: string;
  transportationlicenseNo: string;
  transportationlicenseEndTime: string;
  operationlicenseNo: string;
  leaseAgreementUrl: string;
  /**
   * A list of ids, possibly empty, where the documents above have one string each.
   */
  driverStatementIDs: string[];
  carInterRoadTransport: boolean;
  /**
   * Held as text, like the other masses and sizes here, so convert before calculating: "49000" is
   * 49 tons. Take care with an empty field, which `Number` turns into 0 instead of reporting it as
   * missing.
   */
  carryCapacity: string;
  approvedLoadCapacity: string;
  totalMass: string;
  curbWeight: string;
  ocrTotalMass: string;
  ocrCountTotalMass: string;
  /**
   * In millimetres, so a length of 13.75 metres is held as "13750".
   */
  carLength: string;
  carWidth: string;
  carHeight: string;
  /**
   * The empty string stands for no choice yet; the key itself has to be there, as it isn't
   * optional.
   */
  axleType: AxleTypeEunm | '';
  emissionType: EmissionTypeEunm | '';
  emissionTypeName: string;
  fuelType: string;
  energyTypeId: string;
  energyTypeName: string;
  /**
   * May be left out, as may `orgCode`, the parent organisation's fields, `createChannel` and
   * `ascriptionType`. Everything else in the record is required, so a form starts such fields with
   * an empty value instead of omitting them.
   */
  ascriptionEnterpriseID?: string;
  orgCode?: string;
  timestamp: string;
}

/** The road transport certificate, as a booklet or as a card. */
export interface CarExtension {
  carRoadTransportCertificateBackUrl: string;
  agentCardUrl: string;
  verificationAndTechnologyUrl: string;
  icRoadTransportCertificateUrl: string;
  icRoadTransportCertificateBackUrl: string;
  annualReviewStrTime: string;
  annualReviewEndTime: string;
  roadTransportCertificateStrTime: string;
  carBzOrIdCardAudit: CarBzOrIdCardAuditEunm;
}

/**
 * The body for creating and for updating, of vehicles and trailers alike. It holds the complete
 * record, not just the changed fields.
 */
export interface CarCertification extends CarRecord {
  /** The server wants the same under both names. */
  carExtInput: CarExtension;
  /**
   * Whoever changes a value in `carExtInput` has to change it here as well; giving both keys the
   * same object keeps them equal.
   */
  carExtHeadInput: CarExtension;
}

export interface CarDetail extends Partial<CarRecord & FleetMember> {
  /**
   * Required again here, since `Partial` above makes the inherited one optional. `carId` stays
   * optional, so code that needs an id for certain should read this one.
   */
  id: string;
  isBelongLogin?: boolean;
  refuseInfo?: string;
  disableReason?: string;
  /**
   * For reading only, like the other fields declared here: `CarCertification` has no place for it,
   * so an edit has to go into `carryCapacity`.
   */
  carryCapacityShow?: string;
  totalMassShow?: string;
  approvedLoadCapacityShow?: string;
  carWidthShow?: string;
  carLengthShow?: string;
  carHeightShow?: string;
  transportationlicenseEndTime_Str?: string;
  drivinglicenseEndTime_Str?: string;
  emissionType_Text?: string;
  axleType_Text?: string;
  ascriptionTypeName?: string;
  ascriptionType_Text?: string;
  vehicleCondition_Text?: string;
  /**
   * Loaded under this one name but sent back under two others. It may be missing, and so may each
   * field in it, while `CarExtension` wants them all when the record is sent.
   */
  carExtOutput?: Partial<CarExtension> & {
    annualReviewStrTime_Str?: string;
    annualReviewEndTime_Str?: string;
    roadTransportCertificateStrTime_Str?: string;
  };
}

/** A car of the enterprise's fleet. */
export interface FleetCar extends FleetMember {
  /** Takes the car out of the fleet. */
  carID: string;
  plateNumber?: string;
  color?: string;
  isUpdate: boolean;
}

/** A car that belongs to no fleet yet. */
export interface FreeCar {
  /**
   * The car's id is called `id` here, `carID` in `FleetCar`, and `carId` in `AssignableCar` and
   * `DefaultCar`. In `FleetCar` an `id` exists too, but it opens the certification, so mixing them
   * up passes the type check and still names the wrong thing.
   */
  id: string;
  plateNumber?: string;
  color?: string;
}

/** A vehicle or a trailer that an order can be given to. */
export interface AssignableCar {
  carId: string;
  plateNumber?: string;
  carType?: string;
  /** Tons. */
  carryCapacity?: number;
  approvedLoadCapacity?: number;
  driverId?: string;
  /** False when it can't be chosen. */
  isBind: boolean;
}

/**
 * Holds no driver, although `unDefCar` asks for a `driverId`; the caller has to know the driver
 * from elsewhere. The capacity is in kilograms, against tons in `AssignableCar`: 30000 here equals
 * 30 there.
 */
export interface DefaultCar {
  carId: string;
  plateNumber?: string;
  carType?: string;
  color?: string;
  /** Kilograms. */
  carryCapacity?: number;
}

/**
 * Binding and unbinding both name the car and the driver. `addDefCar` takes the same pair and, if
 * there is one, a `guaCarId`.
 */
export interface CarBinding {
  carId: string;
  driverId: string;
}

/**
 * The strings given to `get` are the keys that callers use for their conditions, so their spelling
 * and capitals matter: `CarId`, `carId` and `carID` all occur. Most lists here that state a type
 * answer with a `Page`, but `assignAvailableCarByOrgCode` puts its rows in
 * `listAvailableCarOutputs`, which may be missing.
 */
export const CarServiceProxy = client('Auth/Car', {
  getCarDetail: get('CarId!').result<CarDetail>(),
  getCurrentCar: get('isHead').result(),
  submitCar: post().body().result(),
  submitCarHead: post().body().result(),
  updateCarPass: post().body(),
  updateCarRefuse: post().body(),
  updateCarHeadDataAndCarPass: post().body().result(),
  createEnterpriseCar: post().body<CarCertification>(),
  createEnterpriseCarHead: post().body<CarCertification>(),
  getAvailableCarList: get(
    'Condition.EnterpriseId',
    'Condition.AuditState',
    'Condition.SearchType',
    'Condition.SearchVal',
    'Condition.IsHead',
    'Condition.Text',
    'Condition.CarAscriptionType',
    'Condition.CarType',
    'Condition.CreateChannel',
    'Condition.BindDriverName',
    'Condition.CarInterRoadTransport',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<FleetCar>>(),
  getNoUseCarList: get('Condition.PlateNumber', 'SkipCount', 'MaxResultCount').result<Page<FreeCar>>(),
  createAvailableCar: post('carID'),
  getCombox: get('Condition.IsHead', ...filterAndPage).result(),
  deleteAvailableCar: del('Ids!').result(),
  updateCarStatus: post().body(),
  getAppAuditedEnterpriseData: get(
    'Condition.orgCode',
    'Condition.SearchKey',
    'Condition.AscriptionEnterpriseID',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  updateCarData: post().body<CarCertification>().result(),
  updateCarHeadData: post().body<CarCertification>().result(),
  assignAvailableCarByOrgCode: get(
    'Condition.Key',
    'Condition.DriverId',
    'Condition.IsHead',
    'Condition.AvailableCarAscriptionType',
    'Condition.CarAge',
    'Condition.CarTypeName',
    'Condition.IsDai!',
    'Condition.EnterpriseId',
    'Condition.EmissionType',
    'Condition.PerfectMatch',
    'SkipCount',
    'MaxResultCount',
  ).result<{ listAvailableCarOutputs?: AssignableCar[] }>(),
  searchDriverCar: get('DriverId', 'age', 'IsHead', 'EmissionType').result(),
  createCarBind: post().body<CarBinding>().result(),
  unBindCar: post().body<CarBinding>().result(),
  updateCarDataAndCarPass: post().body().result(),
  wechatCarList: get('Condition.Key', 'SkipCount', 'MaxResultCount').result(),
  carJump: get('carId').result(),
  getDriverTeamOfCarList: get().result(),
  getDriverTeamAllCarr: get(
    'Condition.Key',
    'Condition.DriverId',
    'Condition.IsHead',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getCarApprovedLoadCapacity: get('id').result(),
  getDriverBindCar: get('Condition', 'SkipCount', 'MaxResultCount').result(),
  getDriverBindCount: get().result(),
  searchDriverGuaCar: get('age', 'EmissionType').result(),
  getDisableReasonCar: get().result(),
  getHasChangeData: get('carId!').result(),
  getCarChangeDataDetail: get('carId!').result(),
  getHasCarData: get('platenumber!').result(),
  getAvailableCarCountOfPc: get('CarAge', 'CarTypeName').result<{ carCount?: number; carCarryCapacity?: number }>(),
  getCarDetailByPlatenumber: get('Platenumber!', 'AuditState').result(),
  changeBindDriver: post('platenumber!'),
  getDefCarList: get(
    'Condition.PlateNumber',
    'Condition.LoginAccountName',
    'Condition.IsHead',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<DefaultCar>>(),
  addDefCar: post().body<CarBinding & { guaCarId?: string }>(),
  unDefCar: post('driverId'),
});
