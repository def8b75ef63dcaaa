/*
 * Checks how the app offers a newer version of itself, in two ways. The platform can announce a
 * package to download, either forced or optional, which `openWithNewer` sets up before a test
 * begins. A newer script instead comes from a global `hotUpdateService`, which `serveScript` puts
 * into the page and which the app downloads by itself before it starts again.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { createPlatform } from '../backend/platform';
import { openApp } from './app';
import { consent } from './loggedIn';

/**
 * Taken from the platform's own signature, so that a changed setting shows up here as a type
 * error.
 */
type Version = NonNullable<Parameters<ReturnType<typeof createPlatform>['settings']['changePlatform']>[0]['version']>;

const openWithNewer = (version: Version) =>
  openApp({
    stored: consent,
    // `version` is spread last, so a test can add its flag and also replace any of these defaults.
    prepare: ({ settings }) =>
      settings.changePlatform({
        version: { appVersion: '2.0.0', updateInfo: '运单列表打开更快', downloadUrl: '/help/app.apk', ...version },
      }),
  });

test('an app that must be updated offers nothing else', async () => {
  await using app = await openWithNewer({ forceUpdate: true });
  const { page } = app;
  const update = page.getByRole('button', { name: '立即更新' });
  await update.waitFor();
  await page.getByText('运单列表打开更快').waitFor();
  // Escape must not get rid of the dialog, and its single button leaves no way to refuse.
  await page.keyboard.press('Escape');
  assert.equal(await page.getByRole('dialog').getByRole('button').count(), 1);

  const [download] = await Promise.all([page.waitForEvent('popup'), update.click()]);
  assert.match(download.url(), /^http:.*\/help\/app\.apk$/);
  // The offer still stands after the download has been opened.
  await update.waitFor();
});

test('an update that can wait is offered once a run, and to whoever asks for it', async () => {
  await using app = await openWithNewer({ isCanUpdate: true });
  const { page } = app;
  const refuse = page.getByRole('button', { name: '残忍拒绝' });
  await refuse.click();

  // `count` doesn't wait, so the test first lets the second version check finish; otherwise zero
  // could just mean that no answer had come yet.
  const asked = page.waitForResponse(/GetVersion/);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await (await asked).finished();
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('检查更新').waitFor();
  assert.equal(await refuse.count(), 0);

  await page.getByText('检查更新').click();
  await refuse.click();
});

/** An update service whose package breaks off at the first attempt and arrives at the second. */
function serveScript() {
  const description = JSON.stringify({ data: { role: 'driver', isAllUpdate: true, des: '修复签收照片' } });
  let attempts = 0;
  const hotUpdateService = {
    async check() {
      // The mark in `localStorage` outlives a reload, so once the download has succeeded there is
      // nothing newer to report.
      return localStorage.getItem('newest') ? undefined : { isMandatory: true, description };
    },
    async download(onProgress: (received: number, total: number) => void) {
      onProgress(42, 100);
      // Leaves half a second in which 42% can be seen before the attempt ends.
      await new Promise((resolve) => setTimeout(resolve, 500));
      // The counter lives in the page and starts from zero at each load; both attempts must
      // therefore happen within one.
      if (++attempts === 1) throw new Error('broken off');
      localStorage.setItem('newest', 'yes');
    },
  };
  Object.assign(globalThis, { hotUpdateService });
}

test('a newer script survives a broken download and starts the app anew', async () => {
  await using app = await openApp({ stored: consent });
  const { page, context } = app;
  // An init script runs from the next navigation on, hence the reload. It is sent as source text,
  // so `serveScript` can't use anything from this module.
  await context.addInitScript(serveScript);
  await page.reload();
  const update = page.getByRole('button', { name: '立即更新' });
  await update.click();
  await page.getByText('42%').waitFor();
  await page.getByText('更新未能下载完成，请检查网络后重试').waitFor();

  await Promise.all([page.waitForEvent('load'), update.click()]);
  await page.getByRole('tab', { name: '我的' }).click();
  assert.equal(await update.count(), 0);
});
