import { action, actionBound, computed, observable, observableRef } from 'mobx';
import { RoleEnum } from '@/config/enums/account';
import { AuditState, EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import { TaxValueMode } from '@/config/enums/fees';
import {
  AssignMode,
  SourceOrderPattern,
  SourceOrderTrend,
  type ShipperAssignDriverTypeEnum,
} from '@/config/enums/plans';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import type { AgentShipper } from '@/services/auth/enterprise';
import type { PatternSet } from '@/services/bill/patternSet';
import { AuthApi, BillReview } from '@/services/facades';
import { LoginStore } from '../../account/LoginStore';
import { AuthStore } from '../../certification/AuthStore';
import { businessModelsOf, businessTypesOf, modesOf, targetsOf, taxModesOf, type Rights } from './offers';
import type { Questions } from '../../Questions';

/** What the user, or the record that is edited, has chosen. It counts as far as it is offered. */
interface Wishes {
  businessModel?: SourceOrderPattern;
  target?: SourceOrderTrend;
  mode?: AssignMode;
  businessType?: ShipperAssignDriverTypeEnum;
  tax?: TaxValueMode;
}

/** A wish holds until it is known what is offered. */
const granted = <Value>(wish: Value | undefined, offered: readonly Value[] | undefined) =>
  wish === undefined || !offered || offered.includes(wish) ? wish : undefined;

function ownRights(): Rights | undefined {
  const { patternSet, userInfo } = LoginStore;
  const ways = patternSet.sourceOrderSet;
  if (!ways) return undefined;
  return {
    ways,
    drivers: { driverScramble: ways.assignDrvier, assignDriver: ways.assignDrvier },
    hasTrucks: LoginStore.getAuthType() === RoleEnum.CarrierAndBroker,
    isPlatformsOwn: !!(userInfo.isPlatformCarrier || userInfo.isAgentCarrier),
  };
}

const rightsOf = (shipper: AgentShipper, patternSet: PatternSet | null): Rights => ({
  ways: patternSet?.sourceOrderSet ?? {},
  drivers: patternSet?.carrierOrderSet ?? {},
  hasTrucks: shipper.carrierState === AuditState.Audited && shipper.shipperState === AuditState.Audited,
  isPlatformsOwn: !!(shipper.isPlatformCarrier || shipper.isAgentCarrier),
});

/** For whom a plan is made, to whom and how it is published, and whether its prices include the service fee. */
export class PlanPublishing {
  /** Absent while the account publishes for itself. */
  @observableRef accessor shipper: AgentShipper | undefined;
  @observable accessor wishes: Wishes = {};
  /** The platform's service fee for the shipper, in per cent; absent where none is set. */
  @observable accessor taxRate: number | undefined;
  @observableRef private accessor shipperRights: Rights | undefined;
  @observableRef private accessor shipperTaxModes: readonly TaxValueMode[] | undefined;

  constructor(
    private readonly isPlan: boolean,
    private readonly questions: Questions,
  ) {}

  @computed private get rights(): Rights | undefined {
    return this.shipper ? this.shipperRights : ownRights();
  }

  // What is offered; unknown until the rights have arrived.

  @computed get businessModels() {
    return this.rights && businessModelsOf(this.rights);
  }

  @computed get targets() {
    return this.rights && targetsOf(this.rights, this.isPlan);
  }

  @computed get modes() {
    return this.rights && modesOf(this.rights, this.target, this.isPlan);
  }

  @computed get businessTypes() {
    return this.rights && businessTypesOf(this.rights, this.mode);
  }

  @computed get taxModes(): readonly TaxValueMode[] | undefined {
    const { haveSourceTax, notSourceTax } = ServerConfigStore;
    if (AuthStore.enterpriseAuthType === EnterpriseAuthTypeEnum.Business) {
      return this.shipper ? this.shipperTaxModes : [TaxValueMode.NoTax];
    }
    return haveSourceTax || notSourceTax ? taxModesOf(haveSourceTax, notSourceTax) : undefined;
  }

  // What counts.

  @computed get businessModel(): SourceOrderPattern {
    return granted(this.wishes.businessModel, this.businessModels) ?? SourceOrderPattern.Normal;
  }

  @computed get target(): SourceOrderTrend | undefined {
    return granted(this.wishes.target ?? this.targets?.[0], this.targets);
  }

  @computed get mode(): AssignMode | undefined {
    if (this.target === SourceOrderTrend.PlatformAppoint) return AssignMode.Delegate;
    return granted(this.wishes.mode ?? this.modes?.[0], this.modes);
  }

  @computed get businessType(): ShipperAssignDriverTypeEnum | undefined {
    return granted(this.wishes.businessType, this.businessTypes);
  }

  /** Whether there is a choice between prices with and without the fee to show. */
  @computed get asksForTax(): boolean {
    const { haveSourceTax, notSourceTax } = ServerConfigStore;
    return this.target !== SourceOrderTrend.CarrierOrder && (haveSourceTax || !notSourceTax);
  }

  /** The choice that the settings have made for the user. */
  @computed get fixedTax(): TaxValueMode | undefined {
    if (!this.asksForTax) return TaxValueMode.NoTax;
    if (ServerConfigStore.haveSourceTax && !ServerConfigStore.notSourceTax) return TaxValueMode.HaveTax;
    return this.taxRate === 0 ? TaxValueMode.NoTax : undefined;
  }

  @computed get tax(): TaxValueMode | undefined {
    return this.fixedTax ?? granted(this.wishes.tax, this.taxModes);
  }

  get needsAgreement(): boolean {
    const { target } = this;
    const isCommission = target === SourceOrderTrend.CarrierOrder || target === SourceOrderTrend.PlatformAppoint;
    return ServerConfigStore.hasAgreement && isCommission;
  }

  /** Another target begins with its first mode. */
  @actionBound wish(changes: Wishes): void {
    if (changes.target && changes.target !== this.target) this.wishes.mode = undefined;
    Object.assign(this.wishes, changes);
  }

  @action setShipper(shipper: AgentShipper | undefined): void {
    this.questions.drop('shipper', 'rights', 'tax modes');
    this.shipper = shipper;
    this.shipperRights = this.shipperTaxModes = this.taxRate = undefined;
    this.wish(shipper ? { target: undefined, mode: undefined, tax: undefined } : { tax: undefined });
    this.getTaxRateByPlatform();
    if (shipper) this.loadRights(shipper);
  }

  /** A saved record only names its shipper; what that one may do is asked for. */
  load(): void {
    const named = this.shipper;
    this.getTaxRateByPlatform();
    if (!named) return;
    void this.questions.ask(
      'shipper',
      () => AuthApi.getEnterpriseService().getAgentShipper(named.enterPriseName, 0, 20),
      (page) => {
        this.shipper = page?.items?.find(({ id }) => id === named.id) ?? named;
        this.loadRights(this.shipper);
      },
    );
  }

  awaitOffers = () => this.questions.awaiting('shipper', 'rights', 'tax modes');

  private getTaxRateByPlatform() {
    void this.questions.ask(
      'tax rate',
      () => AuthApi.getEnterpriseService().getTaxRateByPlatform(this.shipper?.id),
      (rate) => (this.taxRate = typeof rate === 'number' && rate >= 0 ? rate : undefined),
    );
  }

  private loadRights(shipper: AgentShipper) {
    void this.questions.ask(
      'rights',
      () => BillReview.getPatternSetService().getPatternSetByEnterpriseId(shipper.id),
      (patternSet) => (this.shipperRights = rightsOf(shipper, patternSet)),
    );
    void this.questions.ask(
      'tax modes',
      () => BillReview.getSettingService().getRoleSettingItemByEnterpriseId(shipper.id, 'SourceOrderTaxValMode'),
      (setting) => {
        const digits = setting?.value ?? '';
        this.shipperTaxModes = taxModesOf(digits.includes('2'), digits.includes('1'));
      },
    );
  }
}
