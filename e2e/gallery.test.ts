/*
 * Drives the gallery scene of the workshop build in a browser and acts on its controls with mouse
 * and keyboard, as a user would. A section is picked by its title, either in the address or by its
 * tab, and is then judged by what it draws, what it opens and where the focus ends up. The tests
 * share no state, only the helper that opens a section, so their order does not matter. `await
 * using` closes an app when its block ends, also after a failed assertion.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openApp } from './app';

test('every shared control draws, and every modal and picker opens and closes again', async () => {
  await using app = await openApp({ build: 'dist/workshop', address: '/?scene=Gallery&section=none' });
  const { page } = app;
  const errors: string[] = [];
  // Errors are gathered from here on and compared at the very end, so one that is thrown while a
  // dialog closes still fails the test.
  page.on('pageerror', (error) => errors.push(error.message));
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));

  const tabs = page.getByRole('tablist').first().getByRole('tab');
  const show = async (title: string) => {
    await tabs.getByText(title, { exact: true }).click();
    return page.getByRole('region', { name: title, exact: true });
  };
  await tabs.last().waitFor();
  // The first tab is left out. A region that is not visible has no bounding box, and that null
  // fails the assertion just as a low box does.
  for (const title of (await tabs.allTextContents()).slice(1)) {
    const section = await (await show(title)).boundingBox();
    assert.ok(section && section.height > 60, `${title} is empty`);
  }

  const dialog = page.getByRole('dialog');
  // How many presses opened a dialog, by the title of the tab. Adding a button that opens one to
  // these sections changes the numbers expected below.
  const opened = { 弹窗: 0, 日期: 0, 选择: 0 };
  for (const title of Object.keys(opened) as (keyof typeof opened)[]) {
    const buttons = (await show(title)).getByRole('button', { disabled: false });
    // From the last to the first: a button that clears its row goes with the value.
    for (const button of (await buttons.all()).reverse()) {
      await button.click();
      const isOpen = await dialog.isVisible();
      await page.keyboard.press('Escape');
      await dialog.waitFor({ state: 'detached' });
      // A button that opens nothing is not counted. Escape and the wait pass for it as well, since
      // a dialog that never came is already detached.
      if (!isOpen) continue;
      opened[title]++;
      assert.ok(await button.evaluate((node) => node === document.activeElement), 'the keyboard lost its place');
    }
  }
  assert.deepEqual(opened, { 弹窗: 11, 日期: 5, 选择: 4 });
  assert.deepEqual(errors, []);
});

const openSection = (title: string) => openApp({ build: 'dist/workshop', address: `/?scene=Gallery&section=${title}` });

test('the controls of the frame have a name and room for a finger', async () => {
  for (const title of ['导航栏', '缺省页', '日期', '按钮', '卡片', '标签页']) {
    // Declared inside the loop, so the app of one section is closed before the next one opens.
    await using app = await openSection(title);
    const controls = app.page
      .getByRole('region')
      .locator('[role=button]:not([aria-hidden]), [role=tab], [role=checkbox]');
    await controls.first().waitFor();
    // Collects the names of the controls that fall short, so that a failure says which they are.
    // One of 120 by 40 pixels is listed, since its shorter side is under 44; one with neither
    // label nor text is listed by its HTML.
    const wanting = await controls.evaluateAll((nodes) =>
      nodes
        .filter((node) => {
          const { width, height } = node.getBoundingClientRect();
          return Math.min(width, height) < 44 || !(node.ariaLabel || node.textContent);
        })
        .map((node) => node.ariaLabel || node.textContent || node.outerHTML),
    );
    assert.deepEqual(wanting, [], title);
  }
});

test('a list is pulled, pages to its end, searches, and offers another try when a request fails', async () => {
  await using app = await openSection('列表');
  const { page } = app;
  // The match is exact, or the name with 1 would also find those with 10 and 11.
  const shipper = (number: number) => page.getByText(`宝山物流 ${number}`, { exact: true });
  await shipper(1).hover();
  await page.mouse.down();
  await page.mouse.move(200, 500, { steps: 10 });
  const spinner = page.getByRole('progressbar');
  await spinner.waitFor();
  await page.mouse.up();
  await spinner.waitFor({ state: 'detached' });

  for (let turns = 0; !(await page.getByText('没有更多数据了~').isVisible()); turns++) {
    // A turn waits 100 ms, so an endless list fails after 30 seconds or a little more instead of
    // scrolling for ever.
    assert.ok(turns < 300, 'the list has no end');
    await page.mouse.wheel(0, 2000);
    await page.waitForTimeout(100);
  }

  const search = async (text: string) => {
    await page.getByRole('textbox').fill(text);
    await page.keyboard.press('Enter');
  };
  await search('物流 2');
  await shipper(2).waitFor();
  await shipper(1).waitFor({ state: 'hidden' });
  await search('失败');
  await page.getByRole('button', { name: '重试' }).waitFor();
  // The rows of the search before stay in sight beside the button for another try.
  assert.ok(await shipper(2).isVisible());
  await search('没有这家');
  await page.getByText('暂无数据').waitFor();
});

test('keys and the mouse wheel turn a date, and a cancelled choice is forgotten', async () => {
  await using app = await openSection('日期');
  const { page } = app;
  const turn = async (answer: string) => {
    await page.getByRole('slider', { name: '月' }).press('ArrowUp');
    await page.getByRole('slider', { name: '日' }).press('End');
    await page.getByRole('slider', { name: '年' }).hover();
    // The wheel acts on what lies under the pointer, which is why the year is hovered first.
    await page.mouse.wheel(0, 100);
    await page.locator('[aria-valuetext="2027年"]').waitFor();
    await page.getByRole('button', { name: answer }).click();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  };
  await page.getByText('2026-03-05').click();
  await turn('取消');
  // The row takes a press so soon after the last for a slip.
  await page.waitForTimeout(1500);
  await page.getByText('2026-03-05').click();
  await turn('确定');
  // From 2026-03-05 the key turns March into February, End goes to the last day and the wheel
  // moves on to 2027, which gives 2027-02-28.
  await page.getByText('2027-02-28').waitFor();
});

test('a page of the server reaches the app by messages alone', async () => {
  await using app = await openSection('网页');
  const frame = app.page.frameLocator('iframe');
  await frame.getByText('看不到应用').waitFor();
  await frame.getByText('告诉应用').click();
  await app.page.getByRole('alert').getByText('你好').waitFor();
});
