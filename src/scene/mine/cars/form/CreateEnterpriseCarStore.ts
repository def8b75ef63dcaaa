import { actionBound, computed, observableRef } from 'mobx';
import { CertificationRecord, type RecordVisit } from '@/components/certification/CertificationRecord';
import type { Check, Effects } from '@/components/certification/tables';
import { CarBzOrIdCardAuditEunm } from '@/config/enums/cars';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { getAuthMaximumTonnage } from '@/config/settings/localSettings';
import { text } from '@/i18n/TranslateFactory';
import { isSure } from '@/network/take';
import { Toast } from '@/platform/toast';
import type { CarDetail } from '@/services/auth/car';
import type { DictionaryEntry, PlateColor } from '@/services/auth/dataDictionary';
import { AuthApi } from '@/services/facades';
import { NIL_GUID } from '@/services/nilGuid';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import type { FieldName } from '@/stores/certification/fieldGroups';
import { carPhotos } from './carPhotos';
import { carListReadings, carReadings } from './carReadings';
import { bodyOf, carOf, isHeadType, isTractorType, noCertificatePhotos, type Car } from './carRecord';
import { carRefusals } from './carRefusals';
import { isNewEnergyPlate, NEW_ENERGY_PLATE_LENGTH } from './plateRules';

export interface CarFormProps {
  /** Absent for a new car. */
  data?: CarDetail;
  /** The car is only viewed. */
  isDetails?: boolean;
  refreshCallback?: () => unknown;
}

/** Up to so many kilograms a car needs no road transport certificate. */
const LIGHT_CAR = 4500;

/** Those that end in "Head" are the trailers'. */
const operations = {
  create: { head: 'createEnterpriseCar', trailer: 'createEnterpriseCarHead' },
  update: { head: 'updateCarData', trailer: 'updateCarHeadData' },
} as const;

const withAliases = <Entry extends DictionaryEntry>(list: readonly Entry[] | undefined) =>
  BusinessSettingStore.setNameWithAlias(list ?? []);

/** A limit that hasn't come yet refuses nothing. */
const isLoadInRange: Check<Car> = ({ isHead, carryCapacity }) => {
  const [load, num] = [parseFloat(carryCapacity), getAuthMaximumTonnage()];
  const isWrong = load <= 0 || (load > num && isSure('settings'));
  const isOut = isHead && AuthFieldSettingStore.vehicleWeight.isRequired && isWrong;
  if (isOut) Toast.info(text('appLogisticsHint:toast.vehicleloadlimit', { num }));
  return !isOut;
};

/** A car or a trailer that is certified, corrected or viewed. */
export class CreateEnterpriseCarStore extends CertificationRecord<Car> {
  @observableRef accessor carEnergySourceTypeList: readonly DictionaryEntry[] = [];
  @observableRef accessor curColorTypeList: readonly PlateColor[] = [];

  protected readonly photos = carPhotos(this);
  protected override readonly readings = carReadings(this);
  protected override readonly listReadings = carListReadings(this);
  protected override readonly firstChecks = [isLoadInRange];
  protected override readonly refusals = carRefusals;
  protected override readonly missingToast = 'info';

  protected override readonly effects: Effects<Car> = {
    carryCapacity: (load) => ({ carryCapacity: FormatDecimal.formatWeightNumber(load) }),
    carType: (carType) => ({
      isHead: isHeadType(carType),
      energyTypeName: '',
      energyTypeId: NIL_GUID,
      // A tractor is registered with all that it may pull.
      totalMass: isTractorType(carType) ? this.authData.ocrCountTotalMass : this.authData.ocrTotalMass,
    }),
    energyTypeName: (energy) => {
      const fits = isNewEnergyPlate(energy) === (this.authData.plateNumber.length === NEW_ENERGY_PLATE_LENGTH);
      // The plate of a loaded car couldn't be typed again.
      return fits || this.isUpdateAuth ? {} : { plateNumber: '' };
    },
    drivingBacklicenseUrl: () => this.emptyInspection,
    drivingBacklicenseAttachUrl: () => this.emptyInspection,
    roadTransportCertificateURL: () => this.emptyEnded('transportationlicenseEndTime'),
  };

  constructor(
    visit: RecordVisit,
    readonly props: CarFormProps,
  ) {
    super(visit, carOf(props.data), !!props.data);
  }

  get isCanEdit(): boolean {
    return !this.props.isDetails;
  }

  // What several rows read is computed, so that a key which doesn't change it draws none of them.

  /** Until a type is chosen, the settings of heads hold. */
  @computed get isTrailer(): boolean {
    return !!this.authData.carType && !this.authData.isHead;
  }

  @computed get isChosenHead(): boolean {
    return !!this.authData.carType && this.authData.isHead;
  }

  @computed get isHeavy(): boolean {
    return parseFloat(this.authData.totalMass) > LIGHT_CAR;
  }

  /** What a light car lacks in papers, it makes up for with all that its licence says. */
  @computed get needsWholeLicence(): boolean {
    return BusinessSettingStore.storeObj.isOpenPuTongHuoYunCarJudge && !!this.authData.totalMass && !this.isHeavy;
  }

  @computed get needsLease(): boolean {
    const { showEnterpriseCarAgentment } = BusinessSettingStore.storeObj;
    return showEnterpriseCarAgentment && LoginStore.userInfo.orgName !== this.authData.belonger;
  }

  @computed get getIsOpenDirverStatement(): boolean {
    const { isOpenDirverStatement, keyArray } = BusinessSettingStore.storeObj;
    if (!isOpenDirverStatement || AuthFieldSettingStore.isExistDirverStatement) return false;
    return keyArray.some((word) => word && this.authData.belonger.includes(word));
  }

  /** Two pages tell of the last inspection: what the other one has just said stays. */
  private get emptyInspection(): Partial<Car> {
    const isJustRead = this.beforePhotos('drivinglicenseEndTime') !== this.authData.drivinglicenseEndTime;
    if (isJustRead) return {};
    return {
      ...this.emptyEnded('drivinglicenseEndTime'),
      ...this.emptyEnded('annualReviewEndTime', 'annualReviewStrTime'),
    };
  }

  /** The road transport certificate is a card, not a booklet. */
  get isCardZ(): boolean {
    return this.authData.carBzOrIdCardAudit === CarBzOrIdCardAuditEunm.IdCardAudit;
  }

  /** All types of plates, until a colour has been chosen. */
  get carNoTypeList(): readonly DictionaryEntry[] {
    const colour = this.curColorTypeList.find(({ id }) => id === this.authData.colorID);
    return colour?.carNoTypeList ?? BusinessSettingStore.localObj.plateTypeList;
  }

  /** Of a field's two settings, the one that holds for this car. */
  getIfHeadConfig(head: FieldName, trailer: FieldName) {
    return AuthFieldSettingStore[this.isTrailer ? trailer : head];
  }

  override fetchData() {
    return this.questions.ask(
      'dictionaries',
      () => AuthApi.getDataDictionaryService().getCarEnergy_Color_NoType(),
      (answer) => {
        this.carEnergySourceTypeList = withAliases(answer?.energyList);
        this.curColorTypeList = withAliases(answer?.colorList).map((colour) => ({
          ...colour,
          carNoTypeList: withAliases(colour.carNoTypeList),
        }));
      },
    );
  }

  @actionBound cardZCallBack(isCard: boolean): void {
    const { IdCardAudit, BzAudit } = CarBzOrIdCardAuditEunm;
    this.set({ ...noCertificatePhotos, carBzOrIdCardAudit: isCard ? IdCardAudit : BzAudit });
  }

  /** The plate of a new car can't be changed afterwards, so the user looks at it once more. */
  protected override get question() {
    const { plateNumber, ocrPlateNumber } = this.authData;
    if (this.isUpdateAuth) return undefined;
    return ocrPlateNumber && ocrPlateNumber !== plateNumber
      ? { content: `${text('mine.cre_145')}，${text('mine.cre_145_1')}？` }
      : {
          content: `${text('mine.cre_151')}【${plateNumber}】${text('mine.cre_151_1')}。`,
          cancelText: text('mine.cre_152'),
        };
  }

  /** Tells the opener of the change, and closes the form. */
  finish = (): void => {
    this.props.refreshCallback?.();
    this.visit.close();
  };

  protected send(car: Car): Promise<unknown> {
    const { data } = this.props;
    const operation = operations[data ? 'update' : 'create'][car.isHead ? 'head' : 'trailer'];
    return AuthApi.getCarService()[operation](bodyOf(car, data));
  }

  protected handleServersData(): void {
    Toast.success(text('appLogisticsHint:toast.submittedforreview'));
    this.finish();
  }
}
