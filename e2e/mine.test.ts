/*
 * Tests two things reached from the user's own tab: a feedback thread from writing to rating, and
 * the advertising banner. The page is driven through the small helpers at the top, while the
 * answers of the staff and the settings are made directly on the platform. The feedback test is
 * one long chain in which each step needs the state left by the one before.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { threadsOf } from '../backend/model/feedback';
import { openApp } from './app';
import { loggedIn } from './loggedIn';
import { tapsOn } from './taps';

const shipper = loggedIn('13800000001');

/**
 * Where several buttons match, the last in the document is taken. `exact` has no effect on a
 * regular expression.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const openMine = (page: Page) => page.getByRole('tab', { name: '我的' }).click();
const sees = (page: Page, words: string) => page.getByText(words).filter({ visible: true }).last().waitFor();

test('feedback is written with a picture, answered, read and closed', async () => {
  await using app = await openApp(shipper);
  const { page, platform } = app;
  const words = '运单列表<加载>很慢';
  await openMine(page);
  await press(page, '反馈客服');
  await press(page, '在线反馈');
  await page.getByPlaceholder('请输入6-200字的反馈内容').fill(words);
  await tapsOn(page).photograph('上传图片', 'UploadFile');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await press(page, '提交反馈');
  await sees(page, '反馈成功');
  await page.getByPlaceholder('请输入6-200字的反馈内容').waitFor({ state: 'detached' });
  await press(page, '返回');

  // The id of the waiting task is also the key of the thread, which the check of the rating relies
  // on.
  const { id } = platform.waiting().find(({ kind }) => kind === 'feedback')!;
  platform.staff({ id, reply: '已优化，请再试' });
  // The hint of news is part of the button's name, so a match proves that it is there. The entry
  // one level deeper carries it too.
  await button(page, /^反馈客服.*你有新消息/).waitFor();
  await press(page, /^反馈客服/);
  await press(page, /^在线反馈.*你有新消息/);
  await press(page, '历史反馈');
  // One was written above, so one was there before.
  await sees(page, '共2条反馈');
  await press(page, new RegExp(`^${words}.*平台已回复`));
  await sees(page, '已优化，请再试');
  await button(page, '发生问题的图片或截图 1').waitFor();

  await press(page, '已解决');
  await page.getByRole('radio', { name: '较满意' }).click();
  await press(page, '确定');
  await sees(page, '提交成功');
  await button(page, new RegExp(`^${words}.*已解决`)).waitFor();
  assert.equal(threadsOf(platform.documents).get(id)?.rating, 'satisfactory');
  // `count` does not wait; the steps before it have let the page settle.
  assert.equal(await page.getByText('你有新消息').count(), 0);
});

test('with advertising on, the banner goes round, and leads to the board of winners and to a page', async () => {
  await using app = await openApp({
    ...shipper,
    prepare: (platform) => {
      // The property replaces the one spread in above, so the shipper's own preparation has to be
      // called here.
      shipper.prepare(platform);
      platform.settings.changePlatform({ driver: { IsOpenAdvertise: 'True' } });
    },
  });
  const { page } = app;
  // The start page leaves by itself.
  await openMine(page);
  // The strip begins with a copy of its last picture.
  const banner = (place: number) => page.getByLabel('广告').nth(place).and(button(page, '广告'));
  // Place 0 is the copy, so 2 is the second picture. The click waits until that picture is also
  // the last button of this name.
  await banner(2).click();
  await page.getByRole('heading', { name: '抢单公示栏' }).waitFor();
  await press(page, '返回');

  await banner(1).click();
  await page.frameLocator('iframe').getByRole('heading', { name: '关于我们' }).waitFor();
});
