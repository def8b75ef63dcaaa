import { action, actionBound, computed, observable, observableRef, runInAction } from 'mobx';
import { RoleEnum } from '@/config/enums/account';
import { AuditState, EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import { OrderIdentityEnum } from '@/config/enums/documents';
import { GlobalData } from '@/config/settings/GlobalData';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { onLoginEnd } from '@/network/loginSession';
import { forget, isKnown, learn, take } from '@/network/take';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { Toast } from '@/platform/toast';
import type { EnterpriseDetail, RoleCertification } from '@/services/auth/enterprise';
import { AuthApi } from '@/services/facades';
import { authTypes, openAuthForm, type AuthType } from './authTypes';

const WITH_FLEET: readonly EnterpriseAuthTypeEnum[] = [
  EnterpriseAuthTypeEnum.Carrier,
  EnterpriseAuthTypeEnum.ShipperAndCarrier,
  EnterpriseAuthTypeEnum.Business,
];

const kindOfRole = {
  [RoleEnum.Broker]: 'shipper',
  [RoleEnum.Carrier]: 'carrier',
  [RoleEnum.CarrierAndBroker]: 'shipperAndCarrier',
} as const;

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
  private get role(): RoleCertification | undefined {
    return this.authData?.carrierDetail ?? this.authData?.shipperDetail;
  }

  @computed get status(): AuditState {
    return this.role?.auditState ?? AuditState.None;
  }

  /** The account may have a certification, and nobody knows it yet. */
  get isAwaited(): boolean {
    return !Loads.knows('certification');
  }

  get status_text(): string {
    if (this.isAwaited) return text('components.ini_53');
    return this.role ? (this.role.auditState_Text ?? '') : text('stores.aut_73');
  }

  @computed get enterpriseAuthType(): EnterpriseAuthTypeEnum {
    return this.authData?.enterpriseDetail?.enterpriseAuthType || EnterpriseAuthTypeEnum.None;
  }

  /** The kind of certification, in the server's words. */
  get roleName(): string {
    return (this.role && this.authData?.enterpriseDetail?.enterpriseAuthType_Text) ?? '';
  }

  get orgcode(): string {
    return this.authData?.enterpriseDetail?.orgcode ?? '';
  }

  /** The operating organisation that the enterprise belongs to. */
  get parentId(): string {
    return this.authData?.enterpriseDetail?.parentId ?? '';
  }

  get parentOrgcode(): string {
    return this.authData?.enterpriseDetail?.parentOrgcode ?? '';
  }

  get parentName(): string {
    return this.authData?.enterpriseDetail?.parentName ?? '';
  }

  @computed get isAuthed(): boolean {
    return this.status === AuditState.Audited;
  }

  /**
   * One of its sides is certified. A review of the other takes nothing away from what the enterprise has and owes. The
   * role of the account, which outlives its certification, counts only where there is no record of the enterprise.
   */
  get isInBusiness(): boolean {
    const { shipperDetail, carrierDetail } = this.authData ?? {};
    if (this.authData) return [shipperDetail, carrierDetail].some((side) => side?.auditState === AuditState.Audited);
    const role = GlobalData.getAudited();
    return role !== '' && role !== RoleEnum.None;
  }

  @computed get isShiper(): boolean {
    return this.isAuthed && !!this.authData?.shipperDetail;
  }

  @computed get canManageFleet(): boolean {
    return !GlobalData.getIsDriver() && this.isAuthed && WITH_FLEET.includes(this.enterpriseAuthType);
  }

  /** The side from which lists of waybills and receipts are seen; none for an enterprise that isn't on one alone. */
  @computed get orderIdentity(): OrderIdentityEnum {
    if (this.enterpriseAuthType === EnterpriseAuthTypeEnum.Shipper) return OrderIdentityEnum.Shipper;
    return this.enterpriseAuthType === EnterpriseAuthTypeEnum.Carrier
      ? OrderIdentityEnum.Carrier
      : OrderIdentityEnum.None;
  }

  /** The kinds of certification that a user can choose from. */
  @computed get authTypeData(): readonly AuthType[] {
    return authTypes.filter(({ offer }) => this[offer]);
  }

  getEnterpriseId(): string {
    return this.enterpriseId;
  }

  /** Without an id, the one that the phone has kept. */
  async setEnterpriseId(id?: string): Promise<void> {
    if (id) {
      if (id !== this.enterpriseId) forget('certification');
      this.enterpriseId = id;
      StorageUtil.saveStringData(StorageKeys.enterpriseIdKey, id);
    } else {
      const token = ApiTokenService.getToken();
      const kept = await StorageUtil.getStringData(StorageKeys.enterpriseIdKey).catch(() => '');
      if (token === ApiTokenService.getToken()) this.enterpriseId ||= kept;
    }
  }

  /** Tells whether the certification is known now; an account without an enterprise has none. */
  async getAuthInfo() {
    if (!this.enterpriseId) return isKnown('account') && learn('certification');
    const hasCome = await take(
      AuthApi.getEnterpriseService().getEnterpriseDetail(this.enterpriseId, ''),
      (detail) => {
        if (!detail) return this.clearData();
        this.authData = detail;
        this.isFechAuthSuccess = true;
      },
      'certification',
    );
    if (!hasCome) runInAction(() => (this.isFechAuthSuccess = false));
    return hasCome;
  }

  /** For a press that rests on the certification: one that isn't known is asked for again. */
  private async whenKnown(goOn: () => void): Promise<void> {
    if (this.isAwaited) {
      const isStillHere = Actions.noteScene();
      if (!Loads.demand('account')) return;
      await Toast.during(text('appLogisticsHint:toast.loading'), this.getAuthInfo());
      if (this.isAwaited || !isStillHere()) return;
    }
    goOn();
  }

  /** Leads to the form of the certification; who has been rejected chooses first how to go on. */
  checkStatusAndPush = (): Promise<void> =>
    this.whenKnown(() => {
      if (this.status === AuditState.AuditReject) runInAction(() => (this.showReSetAuthModal = true));
      else this.openForm();
    });

  /** Opens the certification that the enterprise has. */
  pushToAuth = (): Promise<void> => this.whenKnown(() => this.openForm());

  @actionBound onModalEvent(kind: 'new' | 'revise') {
    this.showReSetAuthModal = false;
    if (kind === 'new') this.pushAuthWidthAuthConfig();
    else this.openForm();
  }

  @actionBound onHiddenAuthModal() {
    this.showReSetAuthModal = false;
  }

  /** Begins a new certification. Where only one kind is offered there is nothing to choose. */
  pushAuthWidthAuthConfig(): void {
    const [only, ...others] = this.authTypeData;
    if (only && others.length === 0) openAuthForm(only.offer);
    else Actions.open('Auth');
  }

  private openForm(): void {
    const { authType, enterpriseAuthType } = this;
    if (authType === RoleEnum.None) this.pushAuthWidthAuthConfig();
    else if (enterpriseAuthType === EnterpriseAuthTypeEnum.ShipperInNaturalPerson) openAuthForm('naturalPerson');
    else openAuthForm(kindOfRole[authType]);
  }

  @action clearData() {
    this.enterpriseId = '';
    this.authData = undefined;
    this.isFechAuthSuccess = this.isCertificateReturn = this.showReSetAuthModal = false;
  }
}

export const AuthStore = new Certification();

onLoginEnd(() => AuthStore.clearData());
