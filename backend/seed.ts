/*
 * Fills empty documents with demo data. A table of accounts drives the main loop, which writes an
 * account for each entry and, where the entry has an enterprise, that enterprise with its wallet
 * and a welcome message. After the loop come the files and an announcement that refers to one of
 * them by id. Dates are counted back from the platform's clock, so the data looks recent whenever
 * it is seeded.
 */
import type { EnterpriseAuthTypeEnum } from '@/config/enums/certification';

import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

import { KIVScope } from '@/config/enums/account';
import { PushNewsTypeEnum } from '@/config/enums/messages';
import type { OperatingOrganisation } from '@/services/auth/enterprise';

import { accountsOf, enterprisesOf, newAccount } from './accounts';
import type { Account, Enterprise } from './accounts';
import { chinaDay } from './clock';
import { pdfOf } from './pdf';
import type { Platform } from './platform';
import { hashPassword } from './secrets';
import { filesOf } from './subjects/files';
import type { StoredFile } from './subjects/files';
import { announcementsOf, messagesOf } from './subjects/messages';
import { walletsOf } from './subjects/wallet';

/** Everybody below logs in with it. */
export const demoPassword = 'Freight2026';

/** The company that runs the platform, with its branches. */
const operator = {
  id: 'enterprise-operator',
  name: '天府网络货运平台',
  orgcode: 'O1E000',
  areaName: '四川省-成都市-武侯区',
  createTime: '2020-01-01 09:00:00',
  address: '天府大道 1 号',
  contact: '平台客服',
  contactPhone: '4008002026',
};

/**
 * The operator is the root and its branch hangs under `childrens`. The branch spreads the operator
 * first and then overrides, so it inherits only the contact and the contact's phone; `parentID`
 * ties it back to the root.
 */
export const operators: OperatingOrganisation[] = [
  {
    ...operator,
    childrens: [
      {
        ...operator,
        id: 'enterprise-operator-chongqing',
        name: '天府网络货运平台重庆分公司',
        orgcode: 'O1E001',
        parentID: operator.id,
        areaName: '重庆市-重庆市-渝北区',
        createTime: '2022-06-01 09:00:00',
        address: '金开大道 8 号',
      },
    ],
  },
];

/**
 * Draws an SVG as text and stores its UTF-8 bytes as hex. The font size is a twelfth of the width:
 * 690 gives 57.5 and 390 gives 32.5. The caption goes into the markup as it is, so it has to be
 * plain text without markup characters.
 */
const picture = (id: string, width: number, height: number, text: string): StoredFile => ({
  id,
  name: `${id}.svg`,
  type: 'image/svg+xml',
  scope: KIVScope.StaticFile,
  data: bytesToHex(
    utf8ToBytes(
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><rect width="100%" height="100%" fill="#1F5FBF"/><text x="50%" y="50%" font-family="sans-serif" font-size="${width / 12}" fill="#fff" text-anchor="middle">${text}</text></svg>`,
    ),
  ),
  owner: '',
});

/**
 * `seed` stores every value of this object, so a picture added here is stored as well.
 */
export const adPictures = {
  start: picture('ad-start', 390, 844, '货运天下，一路平安'),
  banner: picture('ad-banner', 690, 200, '诚信运输，快捷结算'),
};

/**
 * The announcement in `seed` lists this file's id as its attachment, so the two have to be stored
 * together.
 */
const holidayPlan: StoredFile = {
  id: 'holiday-plan',
  name: '元旦客服值班表.pdf',
  type: 'application/pdf',
  scope: KIVScope.Enclosure,
  data: bytesToHex(pdfOf('元旦期间客服值班表', ['客服照常值班，祝您一路平安。'])),
  owner: '',
};

/**
 * One person serves as contact and legal person, and one phone as login name and contact phone.
 * `certified` is spread beside `info`, not into it, and decides which of the shipper and carrier
 * roles the enterprise has.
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
  },
  ...certified,
});

/**
 * `as const` keeps the literal type, which a plain string would lose. The entries share this one
 * object, so changing it in place would change them all.
 */
const audited = { auditState: 'audited' } as const;

export const demoAccounts: readonly {
  phone: string;
  /**
   * A description for the reader of the table; `seed` does not use it.
   */
  who: string;
  personName: string;
  /**
   * Without it the account gets an empty `enterpriseId`, and neither wallet nor message.
   */
  enterprise?: Enterprise;
  /**
   * Exceptions to a new account, such as an expired password. `seed` spreads them last, so they
   * win over every default.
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
];

/** What a new platform knows. */
export const seed = ({ documents, now }: Pick<Platform, 'documents' | 'now'>) => {
  const accounts = accountsOf(documents);
  // One existing account is enough to skip everything, which keeps a later start from overwriting
  // what users have changed. It also means that a new demo entry does not reach documents that are
  // already filled.
  if (accounts.list().length > 0) return;
  // Lists begin with the last months.
  const daysAgo = (days: number) => `${chinaDay(now() - days * 86_400_000)} 09:00:00`;
  // Hashed once before the loop, because scrypt is slow by design; all demo accounts therefore
  // hold the same stored text.
  const password = hashPassword(demoPassword);
  for (const { phone, personName, enterprise, is } of demoAccounts) {
    // The id is derived from the phone, as in `account-13800000001`, and so stays the same across
    // seedings. It has to follow `newAccount` in the spread to take effect.
    const { id } = accounts.put({
      ...newAccount(phone),
      id: `account-${phone}`,
      personName,
      password,
      enterpriseId: enterprise?.id ?? '',
      ...is,
    });
    // Entries such as the driver and the uncertified account end here.
    if (!enterprise) continue;
    enterprisesOf(documents).put(enterprise);
    // The wallet takes the enterprise's id, so money belongs to the enterprise, while the message
    // below belongs to the account.
    walletsOf(documents).put({ id: enterprise.id, balance: 50_000 });
    messagesOf(documents).put({
      id: `welcome-${phone}`,
      accountId: id,
      title: '欢迎使用',
      content: `${enterprise.info.name}，欢迎使用网络货运平台。`,
      creationTime: daysAgo(1),
      isRead: false,
    });
  }
  // `put` is handed over as a bare function, so it must work without `this` and ignore the index
  // and array that `forEach` passes along.
  [...Object.values(adPictures), holidayPlan].forEach(filesOf(documents).put);
  announcementsOf(documents).put({
    id: 'announcement-holiday',
    audience: PushNewsTypeEnum.Enterprise,
    title: '元旦期间服务安排',
    content: '<p>元旦期间平台照常服务，客服时间为每日 9:00 至 18:00。请合理安排运输计划，注意行车安全。</p>',
    pushTime: daysAgo(2),
    topUp: true,
    attachmentInfos: [holidayPlan.id],
  });
};
