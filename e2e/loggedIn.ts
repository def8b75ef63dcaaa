import type { Page } from 'playwright-core';
import { sessionsOf } from '../backend/model/accounts';
import { demoPassword } from '../backend/seed/accounts';
import type { App, Start } from './app';

/** What the phone keeps once the privacy agreement has been accepted. */
export const consent = { before_version_name_logistics_freight: '1.0.0' };

/** A phone on which this account has stayed logged in. */
export const loggedIn = (phone: string): Start & Required<Pick<Start, 'prepare'>> => ({
  stored: { ...consent, 'Admin-Token': `token of ${phone}`, 'Admin-Token is known': 'true', phone },
  prepare: ({ documents, accountId }) =>
    sessionsOf(documents).put({ id: `token of ${phone}`, accountId: accountId(phone) ?? '' }),
});

/** The app starts anew as another account, against the same platform. */
export async function switchTo({ page, platform }: App, phone: string) {
  const { stored = {}, prepare } = loggedIn(phone);
  prepare(platform);
  await page.evaluate((values) => {
    localStorage.clear();
    for (const [key, value] of Object.entries(values)) localStorage.setItem(key, value);
  }, stored);
  await page.reload();
}

/** Accepts the agreements, beside the links to them. */
export const tick = (page: Page) =>
  page
    .getByRole('checkbox')
    .last()
    .click({ position: { x: 8, y: 20 } });

/** Fills in the login screen and sends it. */
export async function logIn(page: Page, phone: string, password = demoPassword) {
  await page.getByPlaceholder('请输入登录手机号').fill(phone);
  await page.getByPlaceholder('请输入密码').fill(password);
  await tick(page);
  await page.getByRole('button', { name: '登录', exact: true }).click();
}
