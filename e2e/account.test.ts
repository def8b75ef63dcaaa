/*
 * Drives the app in a browser through the life of an account: registration, login by code and by
 * WeChat, a new picture, password changes and cancellation. The tests act through visible labels
 * and placeholders, and reach into the platform's documents for what a user would get elsewhere,
 * such as the code sent to a phone. Each test opens an app of its own with `await using`, which
 * disposes of it even when the test fails. Waiting for a text often serves as the assertion, since
 * a text that never appears fails the test by timeout.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { accountsOf } from '../backend/model/accounts';
import type { Platform } from '../backend/model/platform';
import { demoPassword } from '../backend/seed/accounts';
import { codesOf } from '../backend/model/codes';
import { openApp } from './app';
import { consent, loggedIn, logIn, tick } from './loggedIn';

const newPassword = 'Truck-2027';

/**
 * Exact matching matters because Playwright otherwise accepts part of a text: a press on 注册 would
 * also match 立即注册.
 */
const fill = (page: Page, field: string, value: string) => page.getByPlaceholder(field, { exact: true }).fill(value);
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
/** A press that follows at once is taken for a slip of the finger. */
const pressAgain = (page: Page, name: string) => page.waitForTimeout(1500).then(() => press(page, name));
const openMine = (page: Page) => page.getByRole('tab', { name: '我的' }).click();

async function openLogin(page: Page) {
  await openMine(page);
  await page.getByText('请登录/注册').click();
}

/** The code that the phone has been sent, once it has. */
async function receiveCode(page: Page, { documents }: Platform, phone: string) {
  // The countdown text shows that the request has gone through. Reading the documents earlier
  // could find no code yet.
  await press(page, '获取验证码');
  await page.getByText('后重新获取').waitFor();
  // Used codes are skipped, so a second request for the same phone does not pick up the code spent
  // on the first. If nothing is found, the empty text goes into the form and the test fails there.
  return codesOf(documents).find((sent) => sent.phone === phone && !sent.used)?.code ?? '';
}

test('somebody new registers, after a slip in the code', async () => {
  const phone = '13912345678';
  await using app = await openApp({ stored: consent });
  const { page, platform } = app;
  await openLogin(page);
  await press(page, '立即注册');

  await fill(page, '请输入手机号', phone);
  const code = await receiveCode(page, platform, phone);
  // A wrong code on purpose. The right one is kept in `code` for the second attempt.
  await fill(page, '请输入验证码', '000000');
  await fill(page, '请输入登录密码', newPassword);
  await fill(page, '请输入推广码(选填)', '2026');
  await page.getByText('蜀道推广合作社').waitFor();
  await press(page, '知道了');

  // The first press comes before the agreement is ticked, and must bring up the reminder instead
  // of registering.
  await press(page, '注册');
  await page.getByText('请同意用户协议').waitFor();
  await tick(page);
  await press(page, '注册');
  await page.frameLocator('iframe').getByText('用户注册协议').waitFor();
  // The button starts out disabled. The pattern finds it even if its label holds more text,
  // whereas the press below needs the bare label and waits until the button is enabled.
  assert.ok(await page.getByRole('button', { name: /我已阅读协议并同意/ }).isDisabled());
  await press(page, '我已阅读协议并同意');
  await page.getByText('验证码错误').waitFor();

  // Only the code is replaced: the other fields must have kept their contents, and the failed
  // attempt must not have used up the right code.
  await fill(page, '请输入验证码', code);
  await press(page, '注册');
  await press(page, '我已阅读协议并同意');
  await openMine(page);
  await page.getByText(phone).waitFor();
});

test('a code logs in, and so does WeChat once a phone number is bound to it', async () => {
  const phone = '13800000003';
  await using app = await openApp({ stored: consent, build: 'dist/workshop' });
  const { page, platform } = app;
  const weChat = () => {
    // The listener has to be in place before the press, since Playwright dismisses dialogs that
    // nobody listens for. Answering 'somebody' each time makes both WeChat logins the same person.
    page.once('dialog', (dialog) => dialog.accept('somebody'));
    return press(page, '第三方账号登录');
  };
  // Proves the login by the name on the page, then logs out so that the next way in starts from
  // nothing.
  const isInAndLeaves = async () => {
    await openMine(page);
    await page.getByText('王双全 | 13800000003').waitFor();
    await press(page, '设置');
    await press(page, '退出登录');
    await press(page, '确定');
  };
  await openLogin(page);
  await page.getByRole('tab', { name: '验证码登录' }).click();
  await fill(page, '请输入登录手机号', phone);
  await fill(page, '请输入验证码', await receiveCode(page, platform, phone));
  await tick(page);
  await press(page, '登录');
  await isInAndLeaves();

  await weChat();
  await fill(page, '请输入手机号', phone);
  await fill(page, '请输入验证码', await receiveCode(page, platform, phone));
  await tick(page);
  await press(page, '完成绑定');
  await isInAndLeaves();

  // The second time no phone or code is asked for, which shows that the binding was kept.
  await weChat();
  await isInAndLeaves();
});

test('a picture from the album becomes the head of the account', async () => {
  await using app = await openApp(loggedIn('13800000001'));
  const { page, platform } = app;
  await openMine(page);
  await press(page, '头像');
  // The wait for the file chooser starts together with the press; begun afterwards, it could miss
  // the event.
  const [album] = await Promise.all([page.waitForEvent('filechooser'), press(page, '从相册选择')]);
  await album.setFiles('src/assets/app/icon.png');
  await page.getByText('头像修改成功').waitFor();
  const { headPicture } = accountsOf(platform.documents).get('account-13800000001')!;
  // The picture's source must contain the id stored with the account. Being attached is enough, so
  // the test does not depend on the image being visible.
  await page.locator(`img[src*="${headPicture}"]`).waitFor({ state: 'attached' });
});

test('a forgotten password is replaced, once both entries agree', async () => {
  const phone = '13800000001';
  await using app = await openApp({ stored: consent });
  const { page, platform } = app;
  await openLogin(page);
  // The number is typed on the login form and not again after 忘记密码, so the test also relies on it
  // being carried over.
  await fill(page, '请输入登录手机号', phone);
  await press(page, '忘记密码');

  await fill(page, '请输入验证码', await receiveCode(page, platform, phone));
  await fill(page, '请输入新密码', newPassword);
  // Differs from newPassword in its last digit, so the form has to object. The code is not
  // requested again and must still be good for the second press.
  await fill(page, '请再次确认您的新密码', 'Truck-2026');
  await press(page, '确定');
  await page.getByText('两次密码输入不一致').waitFor();
  await fill(page, '请再次确认您的新密码', newPassword);
  await pressAgain(page, '确定');
  await page.getByText('密码修改成功').waitFor();

  // This login must fail, which shows that the former password no longer works. Afterwards just
  // the password is filled in anew.
  await logIn(page, phone);
  await page.getByText('账号或密码错误').waitFor();
  await fill(page, '请输入密码', newPassword);
  await press(page, '登录');
  await openMine(page);
  await page.getByText('成都川粮贸易有限公司').waitFor();
});

test('a password is changed, after a wrong old one, and asks for a new login', async () => {
  const phone = '13800000002';
  await using app = await openApp(loggedIn(phone));
  const { page } = app;
  await openMine(page);
  await page.getByText('设置', { exact: true }).click();
  await page.getByText('修改密码').click();
  await fill(page, '请输入密码', 'forgotten');
  await fill(page, '请输入新密码', newPassword);
  await fill(page, '请再次确认新密码', newPassword);
  await press(page, '确定');
  await page.getByText('旧密码错误').waitFor();
  await fill(page, '请输入密码', demoPassword);
  await pressAgain(page, '确定');

  await page.getByPlaceholder('请输入登录手机号').waitFor();
  // Seeing the login form is not enough: the stored token must be gone too, or a reload could
  // bring the old session back.
  assert.equal(await page.evaluate(() => localStorage.getItem('Admin-Token')), null);
  await logIn(page, phone, newPassword);
  await openMine(page);
  await page.getByText('李承运 | 13800000002').waitFor();
});

test('an account is cancelled by the second try, the first one met a failing server', async () => {
  const phone = '13800000004';
  await using app = await openApp(loggedIn(phone));
  const { page, platform } = app;
  await openMine(page);
  await page.getByText('设置', { exact: true }).click();
  await page.getByText('账号与安全').click();
  await page.getByText('安全中心').click();
  await page.getByRole('button', { name: '注销账号' }).click();
  await press(page, '确定');
  await page.getByText('请同意《平台名称网络货运平台账户注销须知》').waitFor();
  await tick(page);

  // Backing out of the confirmation first shows that asking alone cancels nothing.
  await press(page, '确定');
  await press(page, '暂不注销');
  // The fault answers one call with status 502 and is then used up, so the next attempt reaches
  // the real handler.
  platform.faults.set({ on: 'CancellationAccount', answer: { status: 502 }, times: 1 });
  await press(page, '确定');
  await press(page, '仍然注销');
  await page.getByText(/可能已生效/).waitFor();
  // The app can only say that the cancellation may have taken effect; the platform shows that the
  // account is still there.
  assert.ok(platform.accountId(phone));
  await pressAgain(page, '确定');
  await press(page, '仍然注销');

  await page.getByText('账号注销成功').waitFor();
  // Checked on both sides: the platform no longer knows the phone, and a login with it is turned
  // away like any wrong password.
  assert.equal(platform.accountId(phone), undefined);
  await logIn(page, phone);
  await page.getByText('账号或密码错误').waitFor();
});
