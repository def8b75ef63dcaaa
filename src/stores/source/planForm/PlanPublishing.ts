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
import { Loads } from '@/network/Loads';
import type { AgentShipper } from '@/services/auth/enterprise';
import type { PatternSet } from '@/services/bill/patternSet';
import { AuthApi, BillReview } from '@/services/facades';
import { LoginStore } from '../../account/LoginStore';
import { AuthStore } from '../../certification/AuthStore';
import { businessModelsOf, businessTypesOf, modesOf, targetsOf, taxModesOf, type Rights } from './offers';
import type { Questions } from '../../Questions';

/** What the user, or the record that is edited, has chosen. All but the mode counts only as far as it is offered. */
interface Wishes {
  businessModel?: SourceOrderPattern;
  sourceOrderTrend?: SourceOrderTrend;
  assignMode?: AssignMode;
  shipperAssignType?: ShipperAssignDriverTypeEnum;
  taxType?: TaxValueMode;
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
  @observableRef accessor shipperInfo: AgentShipper | undefined;
  @observable accessor wishes: Wishes = {};
  /** The form began with a saved record, whose mode stays when the account publishes for itself again. */
  isCopy = false;
  /** The platform's service fee for the shipper, in per cent; absent where none is set. */
  @observable accessor taxRateByPlatform: number | undefined;
  @observableRef private accessor shipperRights: Rights | undefined;
  @observableRef private accessor shipperTaxList: readonly TaxValueMode[] | undefined;

  constructor(
    private readonly isPlan: boolean,
    private readonly questions: Questions,
  ) {}

  @computed private get rights(): Rights | undefined {
    return this.shipperInfo ? this.shipperRights : ownRights();
  }

  // What is offered; unknown until the rights have arrived.

  @computed get businessModelList() {
    return this.rights && businessModelsOf(this.rights);
  }

  @computed get targets() {
    return this.rights && targetsOf(this.rights, this.isPlan);
  }

  @computed get modes() {
    return this.rights && modesOf(this.rights, this.sourceOrderTrend, this.isPlan);
  }

  @computed get shipperAssignTypeList() {
    return this.rights && businessTypesOf(this.rights, this.assignMode);
  }

  @computed get taxModes(): readonly TaxValueMode[] | undefined {
    const { haveSourceTax, notSourceTax } = ServerConfigStore;
    if (AuthStore.enterpriseAuthType === EnterpriseAuthTypeEnum.Business) {
      return this.shipperInfo ? this.shipperTaxList : [TaxValueMode.NoTax];
    }
    return haveSourceTax || notSourceTax ? taxModesOf(haveSourceTax, notSourceTax) : undefined;
  }

  // What counts.

  @computed get businessModel(): SourceOrderPattern {
    return granted(this.wishes.businessModel, this.businessModelList) ?? SourceOrderPattern.Normal;
  }

  @computed get sourceOrderTrend(): SourceOrderTrend | undefined {
    return granted(this.wishes.sourceOrderTrend ?? this.targets?.[0], this.targets);
  }

  /** That of a saved record stays with its target, also when it is no longer offered. */
  @computed get assignMode(): AssignMode | undefined {
    if (this.sourceOrderTrend === SourceOrderTrend.PlatformAppoint) return AssignMode.Delegate;
    return this.sourceOrderTrend && (this.wishes.assignMode ?? this.modes?.[0]);
  }

  @computed get shipperAssignType(): ShipperAssignDriverTypeEnum | undefined {
    return granted(this.wishes.shipperAssignType, this.shipperAssignTypeList);
  }

  /** Whether there is a choice between prices with and without the fee to show. */
  @computed get asksForTax(): boolean {
    const { haveSourceTax, notSourceTax } = ServerConfigStore;
    return this.sourceOrderTrend !== SourceOrderTrend.CarrierOrder && (haveSourceTax || !notSourceTax);
  }

  /** The choice that the settings have made for the user. */
  @computed get fixedTax(): TaxValueMode | undefined {
    if (!this.asksForTax) return TaxValueMode.NoTax;
    if (ServerConfigStore.haveSourceTax && !ServerConfigStore.notSourceTax) return TaxValueMode.HaveTax;
    return this.taxRateByPlatform === 0 ? TaxValueMode.NoTax : undefined;
  }

  @computed get taxType(): TaxValueMode | undefined {
    return this.fixedTax ?? granted(this.wishes.taxType, this.taxModes);
  }

  /** Prices with the fee need its rate. Whether there is none is only known once it has been asked for. */
  get lacksTaxRate(): boolean {
    return (
      this.taxType === TaxValueMode.HaveTax &&
      this.taxRateByPlatform === undefined &&
      !this.questions.isOpen('tax rate')
    );
  }

  get needsAgreement(): boolean {
    const target = this.sourceOrderTrend;
    const isCommission = target === SourceOrderTrend.CarrierOrder || target === SourceOrderTrend.PlatformAppoint;
    return ServerConfigStore.hasAgreement && isCommission;
  }

  /** Another target begins with its first mode. */
  @actionBound wish(changes: Wishes): void {
    if (changes.sourceOrderTrend && changes.sourceOrderTrend !== this.sourceOrderTrend)
      this.wishes.assignMode = undefined;
    Object.assign(this.wishes, changes);
  }

  @action setShipper(shipper: AgentShipper | undefined): void {
    this.questions.drop('shipper', 'rights', 'tax modes');
    this.shipperInfo = shipper;
    this.shipperRights = this.shipperTaxList = this.taxRateByPlatform = undefined;
    this.wish({ taxType: undefined });
    if (shipper) this.wish({ sourceOrderTrend: undefined });
    if (shipper || !this.isCopy) this.wish({ assignMode: undefined });
    this.getTaxRateByPlatform();
    if (shipper) this.loadRights(shipper);
  }

  /** A saved record only names its shipper; what that one may do is asked for. */
  load(): void {
    const named = this.shipperInfo;
    this.getTaxRateByPlatform();
    if (!named) return;
    void this.questions.insist(
      'shipper',
      () => AuthApi.getEnterpriseService().getAgentShipper(named.enterPriseName, 0, 20),
      (page) => {
        this.shipperInfo = page?.items?.find(({ id }) => id === named.id) ?? named;
        this.loadRights(this.shipperInfo);
      },
    );
  }

  awaitOffers = () =>
    this.questions.awaiting('shipper', 'rights', 'tax modes') ??
    (Loads.knows('patternSet', 'taxMode') ? undefined : Loads.obtain('patternSet', 'taxMode'));

  private getTaxRateByPlatform() {
    void this.questions.insist(
      'tax rate',
      () => AuthApi.getEnterpriseService().getTaxRateByPlatform(this.shipperInfo?.id),
      (rate) => (this.taxRateByPlatform = typeof rate === 'number' && rate >= 0 ? rate : undefined),
      () => this.taxType === TaxValueMode.HaveTax,
    );
  }

  private loadRights(shipper: AgentShipper) {
    void this.questions.insist(
      'rights',
      () => BillReview.getPatternSetService().getPatternSetByEnterpriseId(shipper.id),
      (patternSet) => (this.shipperRights = rightsOf(shipper, patternSet)),
    );
    void this.questions.insist(
      'tax modes',
      () => BillReview.getSettingService().getRoleSettingItemByEnterpriseId(shipper.id, 'SourceOrderTaxValMode'),
      (setting) => {
        const digits = setting?.value ?? '';
        this.shipperTaxList = taxModesOf(digits.includes('2'), digits.includes('1'));
      },
    );
  }
}
