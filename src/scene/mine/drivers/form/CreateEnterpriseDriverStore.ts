import { observable, observableRef } from 'mobx';
import { CertificationRecord, type RecordVisit } from '@/components/certification/CertificationRecord';
import type { Check, Effects, Readings } from '@/components/certification/tables';
import { demand } from '@/components/form/demand';
import { RecommendManModal } from '@/components/modal/RecommendManModal';
import { CommonUtil } from '@/config/CommonUtil';
import { DriverBzOrIdCardAuditEnum } from '@/config/enums/drivers';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import type { DriverDetail, DriverSupplement } from '@/services/auth/driver';
import { AuthApi } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { PromoterSettingStore, RECOMMEND_CODE_LENGTH } from '@/stores/account/PromoterSettingStore';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { driverPhotos } from './driverPhotos';
import { driverReadings } from './driverReadings';
import { bodyOf, noPages, recordOf, type Driver } from './driverRecord';
import { driverRefusals } from './driverRefusals';

export interface DriverFormProps {
  /** None for a new driver. */
  data?: DriverDetail;
  /** The driver is only viewed. */
  isDetails?: boolean;
  refreshCallback?: () => unknown;
}

const { BzAudit, IdCardAudit } = DriverBzOrIdCardAuditEnum;

/** A driver whom the enterprise creates, corrects or views. */
export class CreateEnterpriseDriverStore extends CertificationRecord<Driver> {
  /** An enterprise that has a promoter code hands it to all its drivers. */
  @observable accessor hasOwnCode = false;
  @observableRef accessor supplementData: DriverSupplement | undefined;

  protected readonly photos = driverPhotos(() => this.isCardZ);
  protected override readonly readings: Readings<Driver> = driverReadings(this);
  protected override readonly refusals = driverRefusals;
  protected override readonly sendingText = 'appLogisticsHint:toast.uploading';

  protected override readonly effects: Effects<Driver> = {
    name: (name) => ({ name: CommonUtil.getString(name) }),
    // A card brings its number for the licence, too, which may have no row to correct it in.
    idNo: (idNo) => {
      const { idNo: earlier, driverLicenseNumber, idNoFaceURL } = this.authData;
      return idNoFaceURL && driverLicenseNumber === earlier ? { driverLicenseNumber: idNo } : {};
    },
    reverseOfIDCard: () => this.emptyEnded('idCardEndTime', 'idCardStrTime'),
    drivinglicenceURL: () => this.emptyEnded('driverLicenseEndTime', 'driverLicenseStrTime'),
    workQualificationURL: () => this.emptyEnded('workQualificationeEndTime', 'workQualificationeStrTime'),
  };

  protected override readonly firstChecks: readonly Check<Driver>[] = [
    ({ code }) => this.isUpdateAuth || !PromoterSettingStore.open || !code || Regular.recommendCode(code),
    ({ propertyEnclosure, propertyEnclosureName }) =>
      demand(
        !AuthFieldSettingStore.driverPropertyInsurance.isRequired || !!(propertyEnclosure && propertyEnclosureName),
        'appLogisticsHint:toast.pleaseuploadattachment',
      ),
  ];

  constructor(
    visit: RecordVisit,
    readonly props: DriverFormProps,
  ) {
    super(visit, recordOf(props.data), !!props.data);
  }

  get isCanEdit(): boolean {
    return !this.props.isDetails;
  }

  /** The qualification certificate is a card, not a booklet. */
  get isCardZ(): boolean {
    return this.authData.driverBzOrIdCardAudit === IdCardAudit;
  }

  cardZCallBack = (isCardZ: boolean): void =>
    this.set({ ...noPages, driverBzOrIdCardAudit: isCardZ ? IdCardAudit : BzAudit });

  /** A whole code is answered with its promoter. */
  typeCode = (code: string): void => {
    this.set({ code });
    if (code.length !== RECOMMEND_CODE_LENGTH) return;
    void LoginStore.validatePromoterCodeAndRetrunInfos(code, {
      ...RecommendManModal,
      isWanted: () => !this.visit.isUnmount && this.authData.code === code,
    });
  };

  /** Name and ID number can't be changed afterwards, so the user looks at them once more. */
  protected override get question() {
    const { name, idNo } = this.authData;
    const content = `${text('mine.cre_113')}【${name}】${text('mine.cre_113_1')}【${idNo}】${text('mine.cre_151_1')}。`;
    return { content, cancelText: text('mine.cre_152') };
  }

  /** Tells the opener of the change, and closes the form. */
  finish = (): void => {
    this.props.refreshCallback?.();
    this.visit.close();
  };

  override fetchData() {
    const { data, isDetails } = this.props;
    if (!data) return this.getPromoters();
    return isDetails && this.getSupplementData(data.id);
  }

  protected send(driver: Driver) {
    const service = AuthApi.getDriverServiceProxyService();
    const body = bodyOf(driver, this.props.data);
    return this.isUpdateAuth ? service.updateDriverData(body) : service.createEnterpriseDriver(body);
  }

  protected handleServersData() {
    this.finish();
  }

  private getSupplementData(id: string) {
    return this.questions.ask(
      'supplement',
      () => AuthApi.getDriverServiceProxyService().appDriverDetail(id),
      (supplement) => (this.supplementData = supplement),
    );
  }

  /** No driver is created without the code of his enterprise, where there are any. */
  private getPromoters() {
    const setting = () => PromoterSettingStore.getPromoterSetting();
    void this.questions.insist('promoters', setting, () => {});
    void this.questions.insist(
      'promoter code',
      () => AuthApi.getPromoterService().validateCurrentUser(),
      (code) => {
        this.hasOwnCode = !!code;
        if (code) this.set({ code });
      },
      () => PromoterSettingStore.open,
    );
  }
}
