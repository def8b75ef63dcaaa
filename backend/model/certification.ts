import { AuditState, EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import type { Certification } from '@/services/auth/enterprise';

import { check, refuse, textsOf } from '../answers';
import { newId } from '../secrets';
import {
  type Account,
  accountsOf,
  auditStateOf,
  type Enterprise,
  enterpriseOf,
  enterprisesOf,
  isPhone,
} from './accounts';
import { operator, organisations } from './operator';
import type { Platform } from './platform';

const authTypeTexts: Readonly<Record<EnterpriseAuthTypeEnum, string>> = {
  [EnterpriseAuthTypeEnum.None]: '',
  [EnterpriseAuthTypeEnum.Shipper]: '货主企业（仅发货）',
  [EnterpriseAuthTypeEnum.Carrier]: '承运企业',
  [EnterpriseAuthTypeEnum.ShipperAndCarrier]: '货主企业(可派车)',
  [EnterpriseAuthTypeEnum.ShipperInNaturalPerson]: '货主（自然人）',
  [EnterpriseAuthTypeEnum.Business]: '商务企业',
};

export const auditTexts: Readonly<Record<AuditState, string>> = {
  [AuditState.None]: '未认证',
  [AuditState.Auditing]: '审核中',
  [AuditState.Audited]: '已认证',
  [AuditState.AuditReject]: '审核未通过',
  [AuditState.AuditRepulse]: '已打回',
};

export const authTypeText = ({ info }: Enterprise) =>
  authTypeTexts[info.enterpriseAuthType as EnterpriseAuthTypeEnum] ?? '';

/** Makes or replaces the caller's enterprise, for the staff to review. Answers its id. */
export const apply = (
  { documents, now }: Platform,
  account: Account,
  enterpriseAuthType: EnterpriseAuthTypeEnum,
  // What a revision says of its own standing doesn't count.
  { auditState: _state, refuseInfo: _reason, id: _id, ...form }: Certification,
) => {
  const earlier = enterpriseOf(documents, account);
  const state = auditStateOf(earlier);
  if (state === AuditState.Auditing || state === AuditState.Audited)
    refuse(`认证资料${auditTexts[state]}，不能再次提交`);
  const { name, contact, contactPhone, legalpersonName } = textsOf(
    form,
    'name',
    'contact',
    'contactPhone',
    'legalpersonName',
  );
  check({ Name: name !== '' || '请输入名称', ContactPhone: isPhone(contactPhone) || '请输入正确的手机号' });

  const id = earlier?.id ?? `enterprise-${newId()}`;
  const parent = organisations.find((organisation) => organisation.id === form.parentId) ?? operator;
  const role = { auditState: AuditState.Auditing };
  const isCarrier = enterpriseAuthType === 'carrier' || enterpriseAuthType === 'shipperAndCarrier';
  enterprisesOf(documents).put({
    id,
    info: {
      ...form,
      name,
      contact: contact || name,
      legalpersonName: legalpersonName || name,
      enterpriseId: id,
      enterpriseAuthType,
      orgcode: earlier?.info.orgcode ?? `O1E${201 + enterprisesOf(documents).list().length}`,
      loginAccountName: account.phone,
      parentId: parent.id,
      parentName: parent.name,
      parentOrgcode: parent.orgcode,
      timestamp: String(now()),
    },
    shipper: enterpriseAuthType === 'carrier' ? undefined : role,
    carrier: isCarrier ? role : undefined,
  });
  accountsOf(documents).put({ ...account, enterpriseId: id, personName: account.personName || contact || name });
  return id;
};
