import type { AuditState } from '@/config/enums/certification';
import type { EnterpriseInfo, RoleCertification } from '@/services/auth/enterprise';

import { endedLogin, refuse } from '../answers';
import type { Document, Documents } from '../documents';
import { newId } from '../secrets';
import type { Platform } from './platform';

/** Somebody who logs in. */
export interface Account extends Document {
  readonly phone: string;
  readonly personName: string;
  /** Salted and hashed. Empty for who has only ever logged in with WeChat. */
  readonly password: string;
  readonly passwordState: 'own' | 'initial' | 'expired';
  readonly status: 'enabled' | 'disabled';
  /** File id. */
  readonly headPicture: string;
  /** WeChat's name for this person. */
  readonly openId: string;
  readonly driverState: AuditState;
  /** Empty until a certification is submitted. */
  readonly enterpriseId: string;
  /** Code of the promoter who brought this account. */
  readonly promoterCode: string;
}

/** A company, or a person who ships as one, with the sides of the business that it is certified for. */
export interface Enterprise extends Document {
  readonly info: EnterpriseInfo & Required<Pick<EnterpriseInfo, 'name' | 'orgcode' | 'enterpriseAuthType'>>;
  readonly shipper?: Certification;
  readonly carrier?: Certification;
}

type Certification = Omit<RoleCertification, 'auditState_Text' | 'auditState'> & { readonly auditState: AuditState };

export interface Session extends Document {
  readonly accountId: string;
}

export const accountsOf = (documents: Documents) => documents.collection<Account>('accounts');
export const enterprisesOf = (documents: Documents) => documents.collection<Enterprise>('enterprises');
/** The id is the token. */
export const sessionsOf = (documents: Documents) => documents.collection<Session>('sessions');

export const enterpriseOf = (documents: Documents, account: Account) =>
  enterprisesOf(documents).get(account.enterpriseId);

export const tokenOf = (request: Request) => (request.headers.get('Authorization') ?? '').replace(/^Bearer\s*/i, '');

/** Whom a token belongs to. Nobody whose account has been disabled since. */
export const loginOf = (documents: Documents, token: string) => {
  const session = sessionsOf(documents).get(token);
  const account = session && accountsOf(documents).get(session.accountId);
  return account?.status === 'enabled' ? { account, token } : undefined;
};

/** Pages, pictures and files are loaded without headers: the token stands in their address. */
export const loginInAddress = (documents: Documents, token = '') => loginOf(documents, token) ?? endedLogin();

/** A mobile number, or a landline with its area code. */
export const isPhone = (text: string) => /^(1\d{10}|0\d{2,3}-?\d{7,8})$/.test(text);

export const newAccount = (phone: string): Account => ({
  id: newId(),
  phone,
  personName: '',
  password: '',
  passwordState: 'own',
  status: 'enabled',
  headPicture: '',
  openId: '',
  driverState: 'none',
  enterpriseId: '',
  promoterCode: '',
});

/** Ends the logins of an account and tells its phones why. */
export const endLogins = ({ documents, hub }: Platform, account: Account, reason?: string) => {
  for (const session of sessionsOf(documents).list(({ accountId }) => accountId === account.id)) {
    if (reason) hub.send(session.id, 'Auth.NotifyUserOffline', { msg: reason });
    sessionsOf(documents).remove(session.id);
  }
};

export const accountWithPhone = (documents: Documents, phone: string) =>
  accountsOf(documents).find((account) => account.phone === phone) ?? refuse(`No account with the phone ${phone}`);

export const membersOf = (documents: Documents, enterpriseId: string) =>
  accountsOf(documents).list((account) => enterpriseId !== '' && account.enterpriseId === enterpriseId);

/** Pushes an event of the hub to all who belong to an enterprise. */
export const pushTo = ({ documents, hub }: Platform, enterpriseId: string, method: string) =>
  membersOf(documents, enterpriseId).forEach(({ id }) => hub.send(id, method));

/** Both roles are decided together, so either tells how the enterprise stands. */
export const auditStateOf = (enterprise: Enterprise | undefined): AuditState =>
  (enterprise?.shipper ?? enterprise?.carrier)?.auditState ?? 'none';

/** The caller's enterprise. Refuses who isn't certified. */
export const certifiedEnterpriseOf = (documents: Documents, account: Account) => {
  const enterprise = enterpriseOf(documents, account);
  return enterprise && auditStateOf(enterprise) === 'audited' ? enterprise : refuse('请先完成资料认证');
};
