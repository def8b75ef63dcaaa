import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { openApp } from './app';

test('a long form leads from one wrong row to the next, and loses nothing that was typed', async () => {
  await using app = await openApp({ build: 'dist/workshop', address: '/?scene=Gallery&section=长表单' });
  const { page } = app;
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });

  const submit = async () => {
    // A second press that follows sooner is taken for a slip of the finger.
    await page.waitForTimeout(1500);
    await page.getByRole('button', { name: '提交认证' }).click();
  };

  /** The row says what is wrong, nothing covers its words or its field, and the cursor is in it. */
  const leadsTo = async (input: Locator, words: string) => {
    await submit();
    await page.getByText(words, { exact: true }).waitFor();
    assert.deepEqual(await page.getByRole('alert').allTextContents(), [words]);
    await input.and(page.locator(':focus')).waitFor();
    for (const part of [page.getByRole('alert'), input]) {
      await page.waitForFunction(
        (node) => {
          const { x, y, width, height } = node!.getBoundingClientRect();
          return document.elementFromPoint(x + width / 2, y + height / 2) === node;
        },
        await part.elementHandle(),
      );
    }
  };

  await field('车辆品牌').first().fill('解放');
  await field('车高').last().fill('4000');
  await leadsTo(field('车牌号码').first(), '请输入车牌号码');
  await page.keyboard.insertText('川A12345');
  await page.getByRole('alert').waitFor({ state: 'detached' });

  await leadsTo(field('车牌号码').last(), '请输入车牌号码');
  await page.keyboard.insertText('川A678');
  await page.setViewportSize({ width: 844, height: 390 });
  await page.keyboard.insertText('9挂');
  await page.setViewportSize({ width: 390, height: 844 });

  // The server names a row that the form had hidden.
  assert.equal(await field('档案编号').count(), 0);
  await leadsTo(field('档案编号'), '此车须填写档案编号');
  await page.keyboard.insertText('510100');

  const typed = await Promise.all((await page.getByRole('textbox').all()).map((input) => input.inputValue()));
  assert.deepEqual(typed.filter(Boolean), ['川A12345', '解放', '510100', '川A6789挂', '4000']);
  await submit();
  await field('档案编号').waitFor({ state: 'detached' });
});
