import { action, computed, when } from 'mobx';
import { sendOnce } from '@/components/buttons/sendOnce';
import { CertificationRecord } from '@/components/certification/CertificationRecord';
import { shows } from '@/components/list/findRow';
import { AuditState, CreateChannel } from '@/config/enums/certification';
import { text } from '@/i18n/TranslateFactory';
import { Loads } from '@/network/Loads';
import { quietly } from '@/network/quietly';
import { UNANSWERED } from '@/network/take';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { Certification, OperatingOrganisation } from '@/services/auth/enterprise';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { Tools } from '@/stores/certification/Tools';

export interface ApplicationProps {
  /** The user has chosen a kind anew: the form begins blank. */
  isFromAuth?: boolean;
}

const MANAGEMENT_TAB = 3;

/** What every application begins with, for the account that is logged in now. */
export const blankApplication = (): Certification => ({
  enterpriseId: '',
  oldAuthTypeEnum: AuthStore.enterpriseAuthType,
  auditState: AuditState.None,
  refuseInfo: '',
  name: '',
  contactPhone: LoginStore.userInfo?.accountName ?? '',
  idCardPositive: '',
  idCardSide: '',
  legalpersonIDNo: '',
  legalpersonIdCardEndTime: '',
  verification: '',
  bankOutlets: '',
  parentOrgcode: '',
  parentId: '',
  parentName: '',
});

/** The server keeps a time with each day. */
export const dayOf = (time: string): string => time.replace(/ .*/, '');

/** An application that the staff have. */
interface Submitted {
  readonly enterpriseId?: string;
}

/** Looks whether the staff have this one, although no answer has said so. Another phone may have sent another. */
async function findSubmitted({ name, legalpersonIDNo, contactPhone }: Certification): Promise<Submitted | undefined> {
  const isKnown = (await LoginStore.reloadAccount()) && (await AuthStore.getAuthInfo());
  if (!isKnown) return Promise.reject(UNANSWERED);
  const { enterpriseDetail, shipperDetail, carrierDetail } = AuthStore.authData ?? {};
  const held: Partial<Certification> = { ...enterpriseDetail, ...shipperDetail, ...carrierDetail };
  const isThis = shows(held, { name, legalpersonIDNo, contactPhone });
  return AuthStore.status === AuditState.Auditing && isThis ? {} : undefined;
}

/** The account's own certification, of whatever kind. */
export abstract class Application<Fields extends Certification> extends CertificationRecord<Fields, Submitted | false> {
  /** Answers with the id of the enterprise. */
  protected abstract request(record: Fields): Promise<string | undefined>;

  @computed get isCanEdit(): boolean {
    const { auditState } = this.authData;
    return auditState !== AuditState.Auditing && auditState !== AuditState.Audited;
  }

  /** The staff have never had it. */
  private get isNew(): boolean {
    return this.authData.auditState === AuditState.None;
  }

  get buttonText(): string {
    return Tools.UserAuthStatus(this.authData.auditState) || text('mine.too_102');
  }

  get editOperator(): boolean {
    return this.isCanEdit;
  }

  /** Nobody could fill in what a loaded application lacks and doesn't let the user choose. */
  get needsOrganisation(): boolean {
    return this.isNew || this.editOperator;
  }

  /** The operating organisations that an applicant may belong to. */
  get organisations(): readonly OperatingOrganisation[] {
    return Tools.findOrgDataList();
  }

  protected get defaultOrganisation(): OperatingOrganisation | undefined {
    return this.organisations[0];
  }

  @action setOrganisation({ id, name, orgcode }: OperatingOrganisation): void {
    Object.assign(this.authData, { parentId: id ?? '', parentName: name ?? '', parentOrgcode: orgcode ?? '' });
  }

  /** In bad reception the organisations come after the form has opened. A loaded application keeps its own. */
  override fetchData(): void {
    if (!this.isNew) return;
    const stop = when(
      () => !!this.defaultOrganisation,
      () => {
        if (!this.authData.parentName) this.setOrganisation(this.defaultOrganisation!);
      },
    );
    this.visit.signal.addEventListener('abort', stop);
  }

  /** The server refuses a second one while the first is audited. */
  protected send(record: Fields): Promise<Submitted | false> {
    return sendOnce<Submitted>({
      subject: 'application',
      send: async () => {
        // A revision names no channel but that of its record.
        const enterpriseId = await this.request(this.isNew ? { createChannel: CreateChannel.APP, ...record } : record);
        Toast.success(text('appLogisticsHint:toast.submittedsuccessfully'));
        return { enterpriseId };
      },
      lookUp: () => findSubmitted(record),
    });
  }

  protected handleServersData(submitted: Submitted | false): void {
    if (!submitted) return void quietly(() => Loads.ask('accountChanged'));
    if (submitted.enterpriseId) void AuthStore.setEnterpriseId(submitted.enterpriseId);
    void quietly(() => Loads.ask('accountChanged'));
    if (!this.visit.isUnmount) Actions.reset('MainScreen', { selectedTab: MANAGEMENT_TAB });
  }
}
