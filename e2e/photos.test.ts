/*
 * Drives the photo and attachment fields of the Gallery scene in a browser, and compares what the
 * page shows with the files that the platform has stored. The first test takes two photos through
 * a failed upload, recognition, correction, deletion and saving, and its steps build on each
 * other. The second attaches a PDF and opens it. The helpers wait for dialogs and file choosers,
 * so that a test need not time its presses.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { pdfOf } from '../backend/pdf';
import { filesOf } from '../backend/model/files';
import { openApp } from './app';
import { loggedIn } from './loggedIn';

const openSection = (section: string) =>
  openApp({ ...loggedIn('13800000002'), build: 'dist/workshop', address: `/?scene=Gallery&section=${section}` });

/** As large as a phone's camera makes it. */
const photo = async (name: string) => ({
  name,
  mimeType: 'image/jpeg',
  buffer: await sharp({ create: { width: 4000, height: 3000, channels: 3, background: '#7AA' } })
    .jpeg()
    .toBuffer(),
});

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Presses until something comes of it: a button takes a quick second press for a slip of the finger. */
async function pressUntil(page: Page, name: string, isDone: () => Promise<boolean>) {
  // The press comes before the question, so at least one press is made even if the condition
  // already holds. Forty tries with 400 ms each give up after 16 seconds or more.
  for (let tries = 0; tries < 40; tries++) {
    await button(page, name).click();
    await page.waitForTimeout(400);
    if (await isDone()) return;
  }
  assert.fail(`nothing came of ${name}`);
}

async function chooseFile(page: Page, press: () => Promise<void>, file: Awaited<ReturnType<typeof photo>>) {
  // The wait must begin before the press, or the chooser could open unnoticed.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press()]);
  await chooser.setFiles(file);
}

async function choosePhoto(page: Page, tile: string, name = 'card.jpg') {
  await pressUntil(page, tile, () => button(page, '选择照片').isVisible());
  await chooseFile(page, () => button(page, '选择照片').click(), await photo(name));
  // A dialog still open would cover the form for the next press.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

test('a photo survives bad reception, fills the form, can be looked at and is deleted when nothing needs it', async () => {
  await using app = await openSection('证件识别');
  const { page, platform } = app;
  // Counts only files that have an owner. It reads the documents anew at each call, so it can be
  // asked after every step.
  const stored = () =>
    filesOf(platform.documents)
      .list()
      .filter(({ owner }) => owner);
  const field = (label: string) => page.getByPlaceholder(`请输入${label}`);
  const saveUntil = (message: string) => pressUntil(page, '保存', () => page.getByText(message).isVisible());

  // Filled in before the recognition, to show further down that its result leaves this value
  // alone.
  await field('有效期至').fill('长期');
  // Both requests hang until the returned functions are called. That gives the test time to see
  // the progress bar and the recognition notice, which might otherwise pass too quickly.
  const send = platform.faults.holdUp('UploadFile', { answer: { status: 502 } });
  const read = platform.faults.holdUp('IdCardOcr');
  await choosePhoto(page, '人像面');
  await page.getByRole('progressbar').waitFor();
  send();
  await page.getByText('重试', { exact: true }).waitFor();
  // With the upload failed, saving must be refused with this message.
  await saveUntil('照片未上传');

  // Pressing the tile now sends the same photo again; no file is chosen a second time.
  await pressUntil(page, '人像面', () => page.getByText('重试', { exact: true }).isHidden());
  await page.getByText('识别中...').waitFor();
  read();
  await page.getByText('识别中...').waitFor({ state: 'detached' });
  const { width, height } = await sharp(Buffer.from(stored()[0]!.data, 'hex')).metadata();
  // One file is stored although two uploads were tried, and it is scaled down from 4000 × 3000 to
  // 1000 × 750, a quarter of each side.
  assert.deepEqual([stored().length, width, height], [1, 1000, 750]);
  assert.equal(await field('姓名').inputValue(), '李建国');
  assert.equal(await field('身份证号').inputValue(), '130102198803072117');
  assert.equal(await field('有效期至').inputValue(), '长期');
  // A correction by hand, which the second photo must not overwrite.
  await field('姓名').fill('李建军');

  await pressUntil(page, '人像面', () => page.getByRole('dialog').isVisible());
  // Waits for the picture to have loaded; a press on it closes the dialog.
  await page.getByRole('dialog').locator('[aria-busy=false]').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  // No record uses this one.
  const unread = page.waitForResponse(/IdCardOcr/);
  await choosePhoto(page, '国徽面', '模糊.jpg');
  await unread;
  // No saved record refers to this photo, so removing it from the form deletes the file at once.
  await Promise.all([page.waitForResponse(/DeleteDiskFile/), button(page, '删除国徽面').click()]);
  assert.equal(stored().length, 1);
  assert.equal(await field('姓名').inputValue(), '李建军');

  // The saved record uses this one, until it is saved again.
  await saveUntil('已保存');
  // The old message must be gone, or the next save would take it for its own.
  await page.getByText('已保存').waitFor({ state: 'detached' });
  await button(page, '删除人像面').click();
  await button(page, '删除人像面').waitFor({ state: 'detached' });
  // The tile is empty, but the file stays until the record without it is saved.
  assert.equal(stored().length, 1);
  await saveUntil('已保存');
  assert.equal(stored().length, 0);
});

test('a document is attached under its own name and opens', async () => {
  await using app = await openSection('照片');
  const { page } = app;
  const contract = { name: '运输合同.pdf', mimeType: 'application/pdf', buffer: Buffer.from(pdfOf('运输合同', [])) };
  await chooseFile(page, () => button(page, '上传附件').first().click(), contract);
  await page.getByRole('link', { name: contract.name }).click();
  // The frame need only exist; whether it is visible or has drawn the document is not asked.
  await page.locator('iframe[title=PDF]').waitFor({ state: 'attached' });
});
