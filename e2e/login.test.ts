/*
 * Walks demo accounts through the login screen, with their disabled, expired and first passwords,
 * and checks what the phone shows and keeps afterwards. One test runs the accounts in turn on a
 * single page, so whatever a logout forgets would turn up there. The others follow one account
 * through a forced change of password and through a session that ends under its user's hands.
 * Small helpers do the taps, and the screen's text together with localStorage serves as the
 * evidence.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { sessionsOf } from '../backend/model/accounts';
import { demoAccounts, demoPassword } from '../backend/seed/accounts';
import { openApp } from './app';
import { consent, loggedIn, logIn } from './loggedIn';

const newPassword = 'Truck-2027';

const tab = (page: Page, name: string) => page.getByRole('tab', { name }).last();

const confirm = (page: Page) => page.getByRole('button', { name: '确定', exact: true }).click();

async function logOut(page: Page) {
  await page.getByText('设置', { exact: true }).click();
  await page.getByText('退出登录').click();
  await confirm(page);
}

/** The first password of an account opens nothing but the way to a new one. */
async function replacePassword(page: Page) {
  // The first confirmation accepts the request for a new password and opens the form; the one at
  // the end sends it.
  await confirm(page);
  await page.getByPlaceholder('请输入密码').fill(demoPassword);
  await page.getByPlaceholder('请输入新密码').fill(newPassword);
  await page.getByPlaceholder('请再次确认新密码').fill(newPassword);
  // A press that follows at once is taken for a slip of the finger.
  await page.waitForTimeout(1500);
  await confirm(page);
  await page.getByLabel('旧密码').waitFor({ state: 'detached' });
}

/** Everything on the phone's screen and in its storage. */
const allTexts = (page: Page) => page.evaluate(() => document.body.innerText + JSON.stringify(localStorage));

test('one after the other logs in on the same phone, lands on their own tab and leaves nothing behind', async () => {
  // The privacy agreement counts as accepted, but there is no token, so the app starts logged out.
  await using app = await openApp({ stored: consent });
  const { page } = app;
  await tab(page, '我的').click();
  await page.getByText('请登录/注册').click();

  for (const { phone, enterprise, personName, is } of demoAccounts) {
    await logIn(page, phone);
    if (is?.status === 'disabled') {
      await page.getByText('该账号已被禁用，请联系客服').waitFor();
      // The next one begins on an empty login screen, as after a logout.
      await page.reload();
      await tab(page, '我的').click();
      await page.getByText('请登录/注册').click();
      continue;
    }
    // An expired password can be put off, and the account goes on with the old one.
    if (is?.passwordState === 'expired') await page.getByText('取消').click();
    if (is?.passwordState === 'initial') {
      await replacePassword(page);
      // The change does not log the user in, so the new password is entered on the login screen.
      await logIn(page, phone, newPassword);
    }
    // Only a company that carries and does not ship lands on the orders. One that does both, or an
    // account without a company, lands on the plans.
    const isCarrier = enterprise?.carrier && !enterprise.shipper;
    await page
      .getByRole('tab', { name: isCarrier ? '订单' : '计划', selected: true })
      .last()
      .waitFor();

    await tab(page, '我的').click();
    await page.getByText(phone).waitFor();
    await logOut(page);
    // The storage is read once the login screen is back, when the logout has run its course.
    await page.getByPlaceholder('请输入登录手机号').waitFor();
    const left = await allTexts(page);
    for (const mine of [personName, enterprise?.info.name, enterprise?.id, 'Admin-Token']) {
      // An account without a name or a company has nothing to look for there. The search is by
      // substring, so 'Admin-Token' also finds 'Admin-Token is known'.
      assert.ok(!mine || !left.includes(mine), `${mine} is left of ${phone}`);
    }
  }
});

test('an expired password is changed on the way in', async () => {
  const phone = '13800000008';
  await using app = await openApp({ stored: consent });
  const { page } = app;
  await tab(page, '我的').click();
  await page.getByText('请登录/注册').click();
  await logIn(page, phone);
  await confirm(page);
  await page.getByPlaceholder('请输入新密码').fill(newPassword);
  await page.getByPlaceholder('请再次确认新密码').fill(newPassword);
  // The login screen's own field has the same placeholder, hence the last one.
  await page.getByPlaceholder('请输入密码').last().fill(demoPassword);
  await confirm(page);
  await page.getByPlaceholder('请输入新密码').waitFor({ state: 'detached' });
  await logIn(page, phone, newPassword);
  await page.getByRole('tab', { name: '计划', selected: true }).waitFor();
});

test('a login that ends while its user types leads to the login screen, and on as somebody else', async () => {
  const carrier = loggedIn('13800000002');
  await using app = await openApp(carrier);
  const { page, platform } = app;
  await tab(page, '我的').click();
  await page.getByText('设置', { exact: true }).click();
  await page.getByText('修改密码').click();
  await page.getByPlaceholder('请输入密码').fill(demoPassword);
  await page.getByPlaceholder('请输入新密码').pressSequentially(newPassword);
  // The platform forgets the session between two fields of the form, so the app learns of it only
  // when it next asks the server.
  sessionsOf(platform.documents).remove('token of 13800000002');
  await page.getByPlaceholder('请再次确认新密码').fill(newPassword);
  await confirm(page);

  const phone = page.getByPlaceholder('请输入登录手机号');
  await phone.waitFor();
  // The number of the user who was thrown out is already filled in; logIn overwrites it with the
  // next one.
  assert.equal(await phone.inputValue(), '13800000002');
  await logIn(page, '13800000001');
  await tab(page, '我的').click();
  await page.getByText('成都川粮贸易有限公司').waitFor();
  assert.ok(!(await allTexts(page)).includes('重庆山城物流有限公司'));
});
