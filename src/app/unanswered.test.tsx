import { connectPlatform } from 'backend/inProcess';
import { accountWithPhone, sessionsOf } from 'backend/model/accounts';
import { openPlanBidding } from 'backend/model/freight/bids';
import { driveTo } from 'backend/model/freight/driving';
import { createPlan } from 'backend/model/freight/plans';
import { acceptedOrder, both, carrier, draft, planInput, sendDriver, shipper } from 'backend/seed/freightSteps';
import { confirmAsSent } from 'backend/seed/waybills';
import type { SceneKey } from '@/platform/router';
import type * as NewStart from './newStart.testing';

type Platform = ReturnType<typeof connectPlatform>;

interface Walk {
  readonly phone: string;
  /** Makes what the walk needs, and tells which scene it begins with. */
  readonly begin: (platform: Platform) => readonly [SceneKey, object];
  /** Ends with a press that sends something. One before it that must be refused has other values, and would show. */
  readonly steps: (app: NewStart.App) => Promise<void>;
}

const password = [...'123456'];

/** Nothing that the operator has set is what the app would take for granted. */
function setUp({ settings }: Platform, phone: string) {
  settings.changePlatform({
    business: { GuaCheRequired: '1', ForceReadAgreement: '1', BiddingProportion: '1' },
    logistics: { PaymentMethod: '3,4', BehalfOfPayMode: '4,5' },
    pricing: { fixed: true },
  });
  settings.changeAccount(phone, {
    wallet: { channel: '网商', opened: true },
    role: { DriverSettleType: '2' },
  });
}

const walks: Readonly<Record<string, Walk>> = {
  'a truck leaves with an advance': {
    phone: '13800000002',
    begin: (platform) => {
      const { id: orderId } = acceptedOrder(platform, shipper, carrier, 60, 100);
      return ['Dispatch', { orderId, dispatchCallBack() {} }];
    },
    steps: async (app) => {
      await app.tap(/^司机/, /13900000022/, /^车辆/, /渝A10001/);
      await app.fill('请分配数量', '20');
      // It has no price yet.
      await app.tap('提交', /^挂车/, /渝A1001挂/);
      await app.fill('运费单价', '50');
      // More than the freight.
      await app.fill('预付金额', '5000');
      await app.tap('提交');
      await app.fill('预付金额', '500');
      await app.tap('提交', ...password);
    },
  },
  'a freight is paid from the fuel card': {
    phone: '13800000003',
    begin: (platform) => {
      const waybill = sendDriver(platform, draft(platform, both, 'driver', 30), 30, 100);
      confirmAsSent(platform, driveTo(platform, waybill, 'acceptance', { loaded: 30, signed: 29.5 }), 'shipper');
      return ['SettlementTab', {}];
    },
    steps: async (app) => {
      await app.tap('支付');
      await app.fill('请输入结算金额', '500');
      await app.choose(/^支付方式/, '电子油卡支付');
      await app.tap(/^收款/, /13900000031/, '支付', ...password);
    },
  },
  'a plan is offered for grabs': {
    phone: '13800000003',
    begin: (platform) => ['SourceDetail', { orderId: draft(platform, both, 'scramble', 60).id }],
    steps: async (app) => {
      await app.tap('发布计划', '直抢');
      await app.fill('公开价格', '50');
      await app.tap('确认', '确定');
    },
  },
  'a plan is assigned to a carrier': {
    phone: '13800000001',
    begin: (platform) => ['SourceDetail', { orderId: draft(platform, shipper, 'assign', 60).id }],
    steps: async (app) => {
      await app.tap('发布计划', '重庆山城物流有限公司', '确定');
      await app.fill('请输入重量', '60');
      await app.fill('请输入单价', '50');
      await app.tap('确认');
    },
  },
  'a carrier bids': {
    phone: '13800000002',
    begin: (platform) => {
      const plan = { ...planInput(platform, shipper, 'bidding', 500), agreementStatus: 'used' } as const;
      const terms = { planQty: 500, price: 110, biddingLowestPrice: 100 };
      openPlanBidding(platform, shipper, createPlan(platform, shipper, plan).id, terms);
      return ['SeekGoods', {}];
    },
    steps: async (app) => {
      await app.tap('竞标');
      await app.fill('竞标价', '105');
      // The contract has not been read yet.
      await app.tap(/同意/, '确认', '货物委托合同', '返回');
      await app.fill('竞标价', '106');
      await app.tap(/同意/, '确认');
    },
  },
  'an account ends': {
    phone: '13800000001',
    begin: () => ['CancelAccount', {}],
    steps: (app) => app.tap(/同意/, '确定', '仍然注销'),
  },
};

/** These know nothing of the app, and stay when it is loaded anew. */
for (const name of ['react', 'react/jsx-runtime', 'react-native', '@testing-library/react-native']) {
  const library = jest.requireActual<object>(name);
  jest.doMock(name, () => library);
}

/** A no that explains itself, and stays one. */
const no = { status: 500, body: JSON.stringify({ success: false, error: { message: '没有可用的数据' } }) };

/**
 * Takes a walk in a new app on a new platform. When nothing was sent, the user tries again: on a good line, or with the
 * same no.
 */
async function take(
  { phone, begin, steps }: Walk,
  unanswered: readonly string[] = [],
  answer: 'no connection' | typeof no = 'no connection',
) {
  jest.resetModules();
  const { startApp } = jest.requireActual<typeof NewStart>('./newStart.testing');
  const platform = connectPlatform();
  const { documents, faults } = platform;
  setUp(platform, phone);
  const [scene, props] = begin(platform);
  for (const on of unanswered) faults.set({ on, answer });
  const { id: accountId } = accountWithPhone(documents, phone);
  const app = startApp(sessionsOf(documents).put({ id: 'token', accountId }).id);
  await app.open(scene, props);
  await steps(app);
  const isHeldBack = app.writes.length === 0;
  if (isHeldBack && unanswered.length > 0) {
    if (answer !== no) faults.clear();
    await app.goOn();
    // The first press may only fetch what was missing, and show it.
    for (let presses = 0; presses < 2 && app.writes.length === 0; presses++) await steps(app);
  }
  app.close();
  return { ...app, isHeldBack };
}

/** The members that differ, with what they should be and what they are. */
function differences(good: unknown, sent: unknown, path = ''): string[] {
  if (good === sent) return [];
  if (typeof good !== 'object' || typeof sent !== 'object' || !good || !sent) {
    return [`${path}: ${JSON.stringify(sent)} instead of ${JSON.stringify(good)}`];
  }
  const [left, right] = [new Map(Object.entries(good)), new Map(Object.entries(sent))];
  return [...new Set([...left.keys(), ...right.keys()])].flatMap((key) =>
    differences(left.get(key), right.get(key), (path && `${path}.${key}`) || key),
  );
}

/** Whether something has gone otherwise without this read. Those that have never mattered are tried together first. */
const matters = new Map<string, boolean>();

test.each(Object.entries(walks))(
  '%s in the same way, or not at all, while a read has no answer',
  async (_, walk) => {
    const good = await take(walk);
    expect(good.writes).toHaveLength(1);
    const found: Record<string, string[]> = {};
    async function tryWithout(reads: readonly string[]): Promise<void> {
      const { writes, isHeldBack } = await take(walk, reads);
      const differing = writes.length > 0 ? differences(good.writes, writes) : [];
      const isSame = !isHeldBack && differing.length === 0;
      if (reads.length > 1 && !isSame) {
        const half = Math.ceil(reads.length / 2);
        await tryWithout(reads.slice(0, half));
        return tryWithout(reads.slice(half));
      }
      for (const read of reads) {
        matters.set(read, matters.get(read) || !isSame);
        if (differing.length > 0) found[decodeURIComponent(read)] = differing;
      }
    }
    const reads = [...good.reads];
    const idle = reads.filter((read) => matters.get(read) === false);
    const groups = [idle, ...reads.filter((read) => !idle.includes(read)).map((read) => [read])];
    for (const group of groups) if (group.length > 0) await tryWithout(group);
    expect(found).toEqual({});
  },
  120_000,
);

/** The account with its rights, the records and lists that are worked on, and what decides a price or a password. */
const needed = new RegExp(
  'GetUserInfo|GetUserAppLimit|GetPatternSet|Detail|List|Available|Enums|GetPayData|GetIsLinkMan|TransferNode|' +
    'LinePrice|AutoPrice|GetImgTops|/GetTaxRate\\?|SettingIs|GetView|GetLogisticsSetting|ValidPayPassword',
);

test.each(Object.entries(walks))(
  '%s although the server says no to every side question',
  async (_, walk) => {
    const { reads } = await take(walk);
    const asides = [...reads].filter((read) => !needed.test(read));
    const getsThrough = async (refused: readonly string[]) => (await take(walk, refused, no)).writes.length === 1;
    if (await getsThrough(asides)) return;
    const barring: string[] = [];
    for (const read of asides) if (!(await getsThrough([read]))) barring.push(decodeURIComponent(read));
    expect(barring).toEqual([]);
    throw new Error('Only several of them together keep it from being sent');
  },
  120_000,
);
