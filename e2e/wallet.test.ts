/*
 * Walks through the money screens: recharging, resetting the password, withdrawing, moving a
 * wallet to another bank channel and reading fuel card records. `phoneOf` opens the app for one
 * account, lets a test prepare the platform beforehand, and returns short helpers for the screens.
 * The channel tests come from the `banks` table, in which each entry knows how to fill in its own
 * form. The shipper's balance starts at 50000, and the expected amounts are worked out from there.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { codesOf } from '../backend/model/codes';
import { openApp, type Start } from './app';
import { loggedIn } from './loggedIn';
import { tapsOn } from './taps';

type Channel = '浦发' | '网商' | '中信' | '建设银行' | '农业银行';

const SHIPPER = '13800000001';
/**
 * Typed on the app's own keys by `enterPassword`, one button for each character, so it must
 * consist of digits.
 */
const PASSWORD = '246810';

/** The phone of this account, on its own tab. */
async function phoneOf(phone: string, prepare?: Start['prepare']) {
  const start = loggedIn(phone);
  const app = await openApp({
    ...start,
    // Takes the place of the `prepare` spread in above, so it has to call that one itself. The
    // test's own preparation comes second and can change what the login has set up.
    prepare: (platform) => {
      start.prepare(platform);
      prepare?.(platform);
    },
  });
  const { page } = app;
  const { button, back, enterPassword } = tapsOn(page);
  const tap = (name: string | RegExp) => button(name).click();
  const see = (words: string) => page.getByText(words, { exact: true }).filter({ visible: true }).last().waitFor();
  const fill = async (values: Readonly<Record<string, string>>) => {
    // The keys are placeholders. The fields are filled one after another, and of several visible
    // ones with the same placeholder the last is meant.
    for (const [placeholder, value] of Object.entries(values))
      await page.getByPlaceholder(placeholder, { exact: true }).filter({ visible: true }).last().fill(value);
  };
  // Ends at 完成 whether or not the password was right; the caller checks which result appears.
  const withdraw = async (amount: string, password: string) => {
    await page.getByLabel('提现金额', { exact: true }).fill(amount);
    await tap('立即提现');
    await enterPassword(password);
    await tap('完成');
  };
  await page.getByRole('tab', { name: '我的' }).click();
  return { ...app, tap, see, fill, enterPassword, withdraw, back };
}

/**
 * Builds a `prepare` that puts the shipper's wallet on the given channel.
 */
const at =
  (channel: Channel): Start['prepare'] =>
  (platform) =>
    platform.settings.changeAccount(SHIPPER, { wallet: { channel } });

test('a shipper recharges, resets the password and withdraws; the month adds up', async () => {
  await using app = await phoneOf(SHIPPER);
  const { page, platform, tap, see, fill, withdraw } = app;

  await tap(/^账户钱包/);
  await tap('充值');
  await tap(/^招商银行/);
  await tap(/^中国工商银行/);
  await fill({ 请输入充值金额: '100.50' });
  await tap('下一步');
  await app.enterPassword();
  await tap('完成');
  await see('待处理');
  await tap('确定');
  // 50000 + 100.50, shown without the closing zero.
  await see('¥50100.5');

  await tap('支付密码设置');
  await tap('重置密码');
  // The code exists only once the platform has answered, so the answer is awaited before the
  // documents are read for it.
  await Promise.all([page.waitForResponse(/SendResetPayPasswordSms/), tap('获取验证码')]);
  await fill({ 请输入验证码: codesOf(platform.documents).list()[0]?.code ?? '', 请输入新密码: PASSWORD });
  await tap('提交');
  await tap('提现');
  // No longer valid after the reset. This attempt must cost nothing, which the balance further
  // down confirms.
  await withdraw('100', '123456');
  await see('支付密码错误');
  await tapsOn(page).pause();
  await withdraw('100', PASSWORD);
  await see('提现结果');
  await tap('完成');
  // 50100.5 − 102: the withdrawal of 100 takes 2 more with it. Had the failed attempt counted too,
  // another 102 would be missing.
  await see('¥49998.5');

  platform.staff({ kind: 'withdrawal' });
  await tap('余额明细');
  await see('收入¥100.5');
  await see('支出¥102');
  await tap('筛选');
  await page.getByRole('radio', { name: '提现' }).click();
  // The recharge has to leave the list before a row is tapped, or the filter may not have taken
  // effect yet.
  await page.getByText('+100.50').waitFor({ state: 'detached' });
  await tap(/^提现.*-102\.00/);
  await see('提现成功');

  await app.back();
  await tap(/^\d{4}年/);
  // One step on the wheel leads to a year without any movements, so the total must fall to zero.
  await page.getByRole('slider', { name: '年' }).press('ArrowUp');
  await tap('确定');
  await see('支出¥0');
});

type Phone = Awaited<ReturnType<typeof phoneOf>>;
const CARD = '6217003810026896707';
const passwords = { 请输入支付密码: PASSWORD, 请确认支付密码: PASSWORD };

/**
 * Waits until a branch that doesn't fit the search has gone, so that the tap falls on the narrowed
 * list and not on one about to be replaced.
 */
async function chooseBranch({ page, tap, fill }: Phone) {
  await page.getByRole('button', { name: '请选择 >' }).first().click();
  await fill({ 请输入关键词进行搜索: '建设银行绵阳' });
  await page.getByText('中国工商银行成都分行').waitFor({ state: 'detached' });
  await tap('中国建设银行绵阳分行');
}

/**
 * `open` fills in and sends the channel's form, starting from the bank card page. The two flags
 * switch on further steps and are left out where a channel doesn't take part in them. 网商 has a
 * test of its own below, because it holds two wallets.
 */
const banks: readonly {
  channel: Channel;
  open: (app: Phone) => Promise<void>;
  withdraws?: true;
  changesCard?: true;
}[] = [
  {
    channel: '浦发',
    withdraws: true,
    async open({ page, tap, fill }) {
      await fill({
        ...passwords,
        请输入法人姓名: '张货主',
        请输入法人身份证号: '51010719850101001X',
        请输入预留手机号: SHIPPER,
        请输入申请邮箱: 'zhang@example.com',
        请输入卡号: CARD,
        请输入开户行人行号: '310651000012',
      });
      await page.getByText('请选择银行类型').click();
      await tap('确定');
      await tap('开户');
    },
  },
  {
    channel: '中信',
    withdraws: true,
    changesCard: true,
    async open({ tap, fill }) {
      await fill({ ...passwords, 请输入银行卡号: CARD, 请输入银行名称: '中信银行', 请输入人行号: '302651000017' });
      await tap('绑卡');
    },
  },
  {
    channel: '建设银行',
    withdraws: true,
    changesCard: true,
    async open(app) {
      await app.fill({ ...passwords, 请输入银行卡号: CARD });
      await chooseBranch(app);
      await app.tap('绑卡');
    },
  },
  {
    channel: '农业银行',
    changesCard: true,
    async open(app) {
      await app.fill({ 请输入银行卡号: CARD, 请输入开户联行号: '103651000016' });
      // This form also asks for a region, which is chosen before the branch.
      await app.page.getByText('请选择银行地区').click();
      await app.tap('河北省');
      await chooseBranch(app);
      await app.tap('绑卡');
    },
  },
];

for (const { channel, open, withdraws, changesCard } of banks) {
  test(`a wallet moves to ${channel}`, async () => {
    await using app = await phoneOf(SHIPPER, at(channel));
    const { page, tap, see, fill, withdraw, back } = app;

    await tap(/^账户钱包/);
    await tap('银行卡');
    await open(app);
    await see('开户成功');
    await tap('银行卡');
    // The mask has nine stars whatever it hides: this card number has 19 digits, of which eleven
    // are covered.
    await see('6217*********6707');
    assert.match(
      await page
        .getByText(/^\d{4}\*+\d{4}$/)
        .first()
        .innerText(),
      /6707$/,
    );

    if (changesCard) {
      // Found by the old ending. The new number differs in its last four digits, so the mask alone
      // shows that the change went through.
      await tap(/6707$/);
      await tap('更换银行卡');
      await fill({ 请输入银行卡号: '6217003810026890001' });
      await tap('修改');
      await see('6217*********0001');
    }
    if (withdraws) {
      await back();
      await tap('提现');
      await withdraw('100', PASSWORD);
      await see('提现结果');
      await tap('完成');
      // 50000 − 100 − 2, with the same charge as in the test above.
      await see('¥49898');
    }
  });
}

test('a wallet moves to 网商, where a second one is opened beside it', async () => {
  await using app = await phoneOf(SHIPPER, at('网商'));
  const { page, platform, tap, see, fill, back } = app;
  // Serves both wallets; only the account number differs between the two calls.
  const bind = async (account: string) => {
    await fill({
      ...passwords,
      请输入对公账号: account,
      请输入开户支行名: '网商银行杭州总行',
      请输入开户联行号: '323331000001',
      请输入安全手机号: SHIPPER,
    });
    await tap('确认');
    await see('绑卡成功');
  };

  await tap(/^账户钱包/);
  await tap('银行卡');
  await bind(CARD);
  await see('账户详细');
  await back();
  await tap(/^账户钱包/);
  await see('50000元');
  await tap('绑卡');
  await bind('8888888800012345');
  // The dashes stand where details are still to come, so the balance is read after they have gone.
  await page.getByText('————').waitFor({ state: 'detached' });
  await tap('更多操作');
  await see('¥0');

  // Money for the first wallet doesn't show in the second.
  await Promise.all([page.waitForResponse(/GetBalanceByBelong/), platform.transfer({ to: SHIPPER, amount: 500 })]);
  // The words must match exactly, so ¥500 would not pass for ¥0. The balance request has been
  // answered by now, which makes this more than a look at the old screen.
  await see('¥0');
});

test("a carrier reads its fuel card's records", async () => {
  const phone = '13800000002';
  await using app = await phoneOf(phone, ({ transfer }) => {
    // In binary arithmetic 0.1 + 0.2 gives 0.30000000000000004; the screens must show 0.3, and
    // 5000.3 for the whole card.
    for (const amount of [0.1, 0.2]) transfer({ to: phone, amount, fuel: true });
  });
  const { page, tap, see } = app;

  await tap(/^油卡余额/);
  await tap(/￥5000\.3元/);
  await see('收入¥0.3');
  await see('充值成功');
  await tap('筛选');
  await page.getByRole('radio', { name: '支出' }).click();
  await see('支出¥0');
});
