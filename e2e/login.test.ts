import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { demoAccounts, demoPassword } from '../backend/seed';
import { openApp } from './app';
import { consent } from './loggedIn';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

async function logIn(page: Page, phone: string) {
  await page.getByPlaceholder('请输入登录手机号').fill(phone);
  await page.getByPlaceholder('请输入密码').fill(demoPassword);
  await page.getByRole('checkbox').click({ position: { x: 10, y: 20 } });
  await page.getByRole('button', { name: '登录', exact: true }).click();
}

async function logOut(page: Page) {
  await page.getByText('退出登录').click();
  await page.getByText('确定', { exact: true }).click();
}

/** Everything on the phone's screen and in its storage. */
const allTexts = (page: Page) => page.evaluate(() => document.body.innerText + JSON.stringify(localStorage));

test('one after the other logs in on the same phone, lands on their own tab and leaves nothing behind', async () => {
  await using app = await openApp({ stored: consent });
  const { page } = app;
  await tab(page, '我的').click();
  await page.getByText('请登录/注册').click();

  for (const { phone, enterprise, personName, is } of demoAccounts) {
    await logIn(page, phone);
    if (is?.status === 'disabled') {
      await page.getByText('该账号已被禁用，请联系客服').waitFor();
      continue;
    }
    if (is?.passwordState === 'expired') await page.getByText('取消').click();
    const isCarrier = enterprise?.carrier && !enterprise.shipper;
    await page.getByRole('tab', { name: isCarrier ? '订单' : '计划', selected: true }).waitFor();

    await tab(page, '我的').click();
    await page.getByText(phone).waitFor();
    await logOut(page);
    await page.getByPlaceholder('请输入登录手机号').waitFor();
    const left = await allTexts(page);
    for (const mine of [personName, enterprise?.info.name, enterprise?.id, 'Admin-Token']) {
      assert.ok(!mine || !left.includes(mine), `${mine} is left of ${phone}`);
    }
  }
});
