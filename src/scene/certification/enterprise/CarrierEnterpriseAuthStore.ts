import type { RecordVisit } from '@/components/certification/CertificationRecord';
import type { Readings } from '@/components/certification/tables';
import { CommonUtil } from '@/config/CommonUtil';
import { EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import { FieldType } from '@/config/rules/recognisedFields';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { PickerDataStore } from '@/config/settings/PickerData';
import type { CarrierCertification, TransportLicence } from '@/services/auth/enterprise';
import { AuthApi } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { Tools } from '@/stores/certification/Tools';
import { Application, dayOf, type ApplicationProps } from '../Application';
import { carrierPhotos } from './enterprisePhotos';
import {
  blankEnterprise,
  enterpriseEffects,
  enterpriseReadings,
  enterpriseRefusals,
  openingRecord,
  revisionOf,
} from './enterpriseRecord';

export interface CarrierApplicationProps extends ApplicationProps {
  /** It ships as well. */
  isShipperAndCarrier?: boolean;
}

/** The pages and the days of the road transport licence, out of a record. */
const licenceOf = (record: Partial<TransportLicence>): TransportLicence => ({
  transportationlicenseBackURL: record.transportationlicenseBackURL ?? '',
  businessNameURL: record.businessNameURL ?? '',
  branchAndAddressUrl: record.branchAndAddressUrl ?? '',
  changeRecordUrl: record.changeRecordUrl ?? '',
  inspectionRecordUrl: record.inspectionRecordUrl ?? '',
  noticeStatementUrl: record.noticeStatementUrl ?? '',
  transportationlicenseStrTime: dayOf(record.transportationlicenseStrTime ?? ''),
  transportationlicenseEndTime: dayOf(record.transportationlicenseEndTime ?? ''),
  inspectionRecordStrTime: dayOf(record.inspectionRecordStrTime ?? ''),
  inspectionRecordEndTime: dayOf(record.inspectionRecordEndTime ?? ''),
});

const blankCarrier = (kind: EnterpriseAuthTypeEnum): CarrierCertification => ({
  ...blankEnterprise(kind),
  ...licenceOf({}),
  transportationlicenseURL: '',
  transportationlicenseNo: '',
  interRoadTransport: false,
  timestamp: false,
});

/** An enterprise that carries, alone or beside shipping. */
export class CarrierEnterpriseAuthStore extends Application<CarrierCertification> {
  protected readonly photos = carrierPhotos;
  protected override readonly readings: Readings<CarrierCertification> = {
    ...enterpriseReadings,
    RoadLicenseEnterprise: ({ transportationlicenseNo }) => ({
      transportationlicenseNo: CommonUtil.filterOcrData(transportationlicenseNo, FieldType.道路运输证号),
    }),
  };
  protected override readonly effects = enterpriseEffects;
  protected override readonly refusals = {
    ...enterpriseRefusals,
    TransportationlicenseNo: { requires: 'roadCertificateNumberForEnterprise' },
  } as const;
  protected override readonly checks = [(record: CarrierCertification) => Tools.carrierEnterprise(record, this.mark)];

  constructor(visit: RecordVisit, props: CarrierApplicationProps) {
    const kind = props.isShipperAndCarrier ? EnterpriseAuthTypeEnum.ShipperAndCarrier : EnterpriseAuthTypeEnum.Carrier;
    const record = openingRecord(blankCarrier(kind), 'carrierDetail', props);
    super(visit, { ...record, ...licenceOf(record) }, AuthStore.enterpriseAuthType === kind);
  }

  private get isShipperAndCarrier(): boolean {
    return this.authData.authTypeEnum === EnterpriseAuthTypeEnum.ShipperAndCarrier;
  }

  /** A mere carrier chooses its organisation only where the operator lets it. */
  private get choosesAgent(): boolean {
    return !this.isShipperAndCarrier && BusinessSettingStore.storeObj.isOpenAuthTypeCanChoiceAgent;
  }

  override get editOperator(): boolean {
    return this.isCanEdit && (this.isShipperAndCarrier || this.choosesAgent);
  }

  override get organisations() {
    return PickerDataStore.operatorList;
  }

  protected override get defaultOrganisation() {
    return this.choosesAgent ? PickerDataStore.defaultOperatorItem : this.organisations[0];
  }

  protected request(record: CarrierCertification) {
    const { isUpdateAuth } = this;
    const service = AuthApi.getEnterpriseService();
    const body: CarrierCertification = isUpdateAuth
      ? { ...record, ...revisionOf(record), timestamp: AuthStore.authData?.enterpriseDetail?.timestamp }
      : { ...record, timestamp: false };
    if (!this.isShipperAndCarrier) return isUpdateAuth ? service.reSubmitCarrier(body) : service.submitCarrier(body);
    const both = { ...body, accountID: LoginStore.userInfo?.accountId, carrierExtInput: licenceOf(record) };
    return isUpdateAuth ? service.reSubmitShipperAndCarrier(both) : service.submitShipperAndCarrier(both);
  }
}
