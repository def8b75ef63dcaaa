import { action, computed, observable, observableRef } from 'mobx';
import { RoleEnum } from '@/config/enums/account';
import { AuditState, EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import { onLoginEnd } from '@/network/loginSession';
import { TimeoutRetry } from '@/network/TimeoutRetry';
import { Actions, type SceneKey } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import type { EnterpriseDetail } from '@/services/auth/enterprise';
import { AuthApi } from '@/services/facades';

/** How far the account's enterprise is certified. */
class Certification {
  /** The kinds of certification that the platform offers. */
  @observable accessor shipper = true;
  @observable accessor shipperAndCarrier = true;
  @observable accessor carrier = true;
  @observable accessor naturalPerson = true;

  enterpriseId = '';
  @observableRef accessor authData: EnterpriseDetail | undefined;
  @observable accessor isFechAuthSuccess = false;
  /** The reminder of certificates that have run out is wanted. */
  @observable accessor isCertificateReturn = false;
  /** The choice between revising a rejected certification and beginning anew is wanted. */
  @observable accessor showReSetAuthModal = false;

  /** The sides of the business that were applied for, whatever came of it. */
  @computed get authType(): RoleEnum {
    const { shipperDetail, carrierDetail } = this.authData ?? {};
    if (carrierDetail) return shipperDetail ? RoleEnum.CarrierAndBroker : RoleEnum.Carrier;
    return shipperDetail ? RoleEnum.Broker : RoleEnum.None;
  }

  /** Of both sides, the carrier's counts. */
  @computed get status(): string {
    return (this.authData?.carrierDetail ?? this.authData?.shipperDetail)?.auditState ?? AuditState.None;
  }

  @computed get enterpriseAuthType(): string {
    return this.authData?.enterpriseDetail?.enterpriseAuthType || EnterpriseAuthTypeEnum.None;
  }

  getEnterpriseId(): string {
    return this.enterpriseId;
  }

  /** Without an id, the one that the phone has kept. */
  async setEnterpriseId(id?: string): Promise<void> {
    if (id) {
      this.enterpriseId = id;
      StorageUtil.saveStringData(StorageKeys.enterpriseIdKey, id);
    } else {
      const kept = await StorageUtil.getStringData(StorageKeys.enterpriseIdKey).catch(() => '');
      this.enterpriseId ||= kept;
    }
  }

  getAuthInfo(): void {
    if (!this.enterpriseId) return this.clearData();
    TimeoutRetry.handleRetry({
      requestPromise: () => AuthApi.getEnterpriseService().getEnterpriseDetail(this.enterpriseId, ''),
      callback: action((detail: EnterpriseDetail | null) => {
        if (!detail) return this.clearData();
        this.authData = detail;
        this.isFechAuthSuccess = true;
      }),
      errorCallback: action(() => (this.isFechAuthSuccess = false)),
    });
  }

  /** Leads to the form of the certification; who has been rejected chooses first how to go on. */
  @action checkStatusAndPush() {
    if (this.status === AuditState.AuditReject) this.showReSetAuthModal = true;
    else Actions.open(this.formScene);
  }

  private get formScene(): SceneKey {
    if (this.authType === RoleEnum.None) return 'Auth';
    if (this.enterpriseAuthType === EnterpriseAuthTypeEnum.ShipperInNaturalPerson) return 'NaturalPersonAuth';
    return this.authType === RoleEnum.Broker ? 'BrokerEnterpriseAuth' : 'CarrierEnterpriseAuth';
  }

  @action clearData() {
    this.enterpriseId = '';
    this.authData = undefined;
    this.isFechAuthSuccess = this.isCertificateReturn = this.showReSetAuthModal = false;
  }
}

export const AuthStore = new Certification();

onLoginEnd(() => AuthStore.clearData());
