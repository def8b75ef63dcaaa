/*
 * Writes the demo accounts and their enterprises, and nothing else that belongs to them.
 * `enterprise` fills in a complete company from a few arguments, `demoAccounts` lists the cases,
 * and `seedAccounts` stores them. The ids are fixed texts built from a short name or the phone,
 * which lets the seeds of feedback and fleets refer to `enterprise-shipper`, `enterprise-carrier`
 * and `enterprise-both` directly.
 */
import type { EnterpriseAuthTypeEnum } from '@/config/enums/certification';

import { accountsOf, enterprisesOf, newAccount } from '../model/accounts';
import type { Account, Enterprise } from '../model/accounts';
import { operator } from '../model/operator';
import type { Platform } from '../model/platform';
import { hashPassword } from '../secrets';

/** Everybody below logs in with it. */
export const demoPassword = 'Freight2026';

/**
 * What differs between companies comes in as arguments; the rest is the same for all. The credit
 * code ends in the `orgcode`, which keeps it distinct: `O1E101` gives `91510107MA6CO1E101`, 18
 * characters, so an `orgcode` should stay six long and unique. The licence and identity card dates
 * lie far ahead, so these papers count as valid.
 */
const enterprise = (
  id: string,
  name: string,
  orgcode: string,
  person: string,
  phone: string,
  enterpriseAuthType: EnterpriseAuthTypeEnum,
  certified: Pick<Enterprise, 'shipper' | 'carrier'>,
): Enterprise => ({
  id: `enterprise-${id}`,
  info: {
    name,
    orgcode,
    enterpriseAuthType,
    parentId: operator.id,
    parentName: operator.name,
    parentOrgcode: operator.orgcode,
    loginAccountName: phone,
    contact: person,
    contactPhone: phone,
    address: '天府大道 100 号',
    areaName: '四川省-成都市-武侯区',
    legalpersonName: person,
    legalpersonIDNo: '510107198501010017',
    legalpersonIdCardEndTime: '2045-01-01 00:00:00',
    socialCreditCode: `91510107MA6C${orgcode}`,
    registerDate: '2015-06-01 00:00:00',
    businesslicenseEndTime: '2045-05-31 00:00:00',
    tickeTel: phone,
    tickeAddress: '天府大道 100 号',
  },
  ...certified,
});

/**
 * Shared by reference between the entries, so treat it as read-only; `as const` keeps the literal
 * type that the audit state needs.
 */
const audited = { auditState: 'audited' } as const;

/**
 * Each phone has to be unique, since the account's id is made from it. The first argument of
 * `enterprise` has to be unique for the same reason, and renaming `shipper`, `carrier` or `both`
 * breaks the seeds that use those ids.
 */
export const demoAccounts: readonly {
  phone: string;
  /**
   * Tells a reader which case the entry covers; `seedAccounts` does not read it.
   */
  who: string;
  personName: string;
  /**
   * Left out for people who act without a company, such as the driver; their `enterpriseId`
   * becomes the empty text.
   */
  enterprise?: Enterprise;
  /**
   * Overrides for a state that a new account does not start in, for example `disabled`.
   */
  is?: Partial<Account>;
}[] = [
  {
    phone: '13800000001',
    who: 'shipper',
    personName: '张货主',
    enterprise: enterprise('shipper', '成都川粮贸易有限公司', 'O1E101', '张货主', '13800000001', 'shipper', {
      shipper: audited,
    }),
  },
  {
    phone: '13800000002',
    who: 'carrier',
    personName: '李承运',
    enterprise: enterprise('carrier', '重庆山城物流有限公司', 'O1E102', '李承运', '13800000002', 'carrier', {
      carrier: audited,
    }),
  },
  {
    phone: '13800000003',
    who: 'shipper with its own trucks',
    personName: '王双全',
    enterprise: enterprise('both', '绵阳钢运集团有限公司', 'O1E103', '王双全', '13800000003', 'shipperAndCarrier', {
      shipper: audited,
      carrier: audited,
    }),
  },
  {
    phone: '13800000004',
    who: 'shipper, a natural person',
    personName: '赵自然',
    enterprise: enterprise('person', '赵自然', 'O1P104', '赵自然', '13800000004', 'shipperInNaturalPerson', {
      shipper: audited,
    }),
  },
  { phone: '13800000005', who: 'driver', personName: '陈师傅', is: { driverState: 'audited' } },
  { phone: '13800000006', who: 'not certified', personName: '' },
  {
    phone: '13800000007',
    who: 'certification rejected',
    personName: '孙被拒',
    enterprise: enterprise('rejected', '德阳新丰商贸有限公司', 'O1E107', '孙被拒', '13800000007', 'shipper', {
      shipper: { auditState: 'auditReject', refuseInfo: '营业执照照片不清晰，请重新上传' },
    }),
  },
  {
    phone: '13800000008',
    who: 'password expired',
    personName: '周过期',
    enterprise: enterprise('expired', '宜宾酒运商贸有限公司', 'O1E108', '周过期', '13800000008', 'shipper', {
      shipper: audited,
    }),
    is: { passwordState: 'expired' },
  },
  {
    phone: '13800000009',
    who: 'initial password',
    personName: '吴初始',
    enterprise: enterprise('initial', '乐山水泥有限公司', 'O1E109', '吴初始', '13800000009', 'carrier', {
      carrier: audited,
    }),
    is: { passwordState: 'initial' },
  },
  {
    phone: '13800000010',
    who: 'WeChat bound (code "bound")',
    personName: '郑微信',
    enterprise: enterprise('wechat', '南充丝绸有限公司', 'O1E110', '郑微信', '13800000010', 'shipper', {
      shipper: audited,
    }),
    is: { openId: 'openid-bound' },
  },
  { phone: '13800000011', who: 'disabled', personName: '冯停用', is: { status: 'disabled' } },
  {
    phone: '13800000012',
    who: 'business enterprise, publishes for the shipper',
    personName: '钱商务',
    enterprise: enterprise('business', '成都锦商商务有限公司', 'O1E112', '钱商务', '13800000012', 'business', {
      shipper: audited,
    }),
  },
  {
    phone: '13800000013',
    who: 'shipper, banks with 农业银行',
    personName: '何农行',
    enterprise: enterprise('abc', '眉山果业有限公司', 'O1E113', '何农行', '13800000013', 'shipper', {
      shipper: audited,
    }),
  },
  {
    phone: '13800000014',
    who: 'shipper, pays on the page of 宝付',
    personName: '许宝付',
    enterprise: enterprise('baofu', '自贡盐业有限公司', 'O1E114', '许宝付', '13800000014', 'shipper', {
      shipper: audited,
    }),
  },
];

/**
 * Has no check for existing accounts, so it writes every entry on each call; whether to seed at
 * all is the caller's decision.
 */
export const seedAccounts = ({ documents }: Platform) => {
  // One hash serves all entries, as they share the password and scrypt is costly to run for each.
  const password = hashPassword(demoPassword);
  for (const { phone, personName, enterprise, is } of demoAccounts) {
    // Order matters: the defaults come first, then the fixed id and the common fields, and `is`
    // last so that an entry can override any of them.
    accountsOf(documents).put({
      ...newAccount(phone),
      id: `account-${phone}`,
      personName,
      password,
      enterpriseId: enterprise?.id ?? '',
      ...is,
    });
    // Written after the account, which already holds this id in `enterpriseId`.
    if (enterprise) enterprisesOf(documents).put(enterprise);
  }
};
