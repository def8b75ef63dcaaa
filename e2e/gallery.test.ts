import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openApp } from './app';

test('every shared control draws, and every modal and picker opens and closes again', async () => {
  await using app = await openApp({ build: 'dist/workshop', address: '/?scene=Gallery&section=none' });
  const { page } = app;
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));

  const tabs = page.getByRole('tablist').first().getByRole('tab');
  const show = async (title: string) => {
    await tabs.getByText(title, { exact: true }).click();
    return page.getByRole('region', { name: title, exact: true });
  };
  await tabs.last().waitFor();
  for (const title of (await tabs.allTextContents()).slice(1)) {
    const section = await (await show(title)).boundingBox();
    assert.ok(section && section.height > 60, `${title} is empty`);
  }

  const dialog = page.getByRole('dialog');
  const opened = { 弹窗: 0, 日期: 0, 选择: 0 };
  for (const title of Object.keys(opened) as (keyof typeof opened)[]) {
    const buttons = (await show(title)).getByRole('button', { disabled: false });
    for (const button of await buttons.all()) {
      await button.click();
      const isOpen = await dialog.isVisible();
      await page.keyboard.press('Escape');
      await dialog.waitFor({ state: 'detached' });
      if (!isOpen) continue;
      opened[title]++;
      assert.ok(await button.evaluate((node) => node === document.activeElement), 'the keyboard lost its place');
    }
  }
  assert.deepEqual(opened, { 弹窗: 11, 日期: 4, 选择: 4 });
  assert.deepEqual(errors, []);
});
