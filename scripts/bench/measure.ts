import { gzipSync } from 'node:zlib';
import { chromium, type Browser, type Page } from 'playwright-core';
import { startServer } from '../../backend/httpServer';
import { createPlatform } from '../../backend/platform';
import { measureFormEvaluation } from '../../src/components/form/compileForm.bench';

const say = (what: string, figures: string) => console.log(`${what.padEnd(44)} ${figures}`);
const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;
const round = (value: number) => Math.round(value);

/** The version of the agreement that has been accepted, so that it doesn't cover the first screen. */
const accepted = { before_version_name_logistics_freight: '1.0.0' };

async function open(browser: Browser, app: string, address = '/') {
  const server = await startServer({ platform: createPlatform(), app });
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'zh-CN' });
  await context.addInitScript(
    (values) => Object.entries(values).forEach(([key, value]) => localStorage.setItem(key, value)),
    accepted,
  );
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return {
    page,
    devtools,
    load: () => page.goto(server.url + address, { waitUntil: 'commit' }),
    close: async () => {
      await context.close();
      await server.close();
    },
  };
}

/** Kilobytes of script and milliseconds until this text can be read. */
async function start(browser: Browser, app: string, text: string) {
  const times: number[] = [];
  let bytes = 0;
  for (let turn = 0; turn < 5; turn++) {
    const { page, load, close } = await open(browser, app);
    const scripts: Promise<Buffer>[] = [];
    page.on('response', (response) => /\.js$/.test(response.url()) && scripts.push(response.body()));
    const begun = performance.now();
    await load();
    await page.getByText(text, { exact: true }).first().waitFor();
    times.push(performance.now() - begun);
    bytes = (await Promise.all(scripts)).reduce((sum, script) => sum + gzipSync(script).length, 0);
    await close();
  }
  return { kilobytes: round(bytes / 1000), milliseconds: round(median(times)) };
}

/** Scrolls a list from top to bottom in steps of half a screen and counts the pictures that came late. */
async function scroll(browser: Browser, section: string) {
  const { page, devtools, load, close } = await open(browser, 'dist/workshop', `/?scene=Gallery&section=${section}`);
  await load();
  await page.getByText('宝山物流 1').first().waitFor();
  const redrawn = await redrawnWith(page, () => page.getByText('改第一条').click());
  const { frames, late, seconds, isAtEnd } = await page.evaluate(async () => {
    const list = [
      ...document.querySelectorAll<HTMLElement>('[data-testid="long-list"], [data-testid="long-list"] *'),
    ].find(
      (element) =>
        element.scrollHeight > element.clientHeight + 100 && getComputedStyle(element).overflowY !== 'visible',
    )!;
    const begun = performance.now();
    let last = begun;
    let frames = 0;
    let late = 0;
    while (!list.textContent.includes('宝山物流 2000') && last - begun < 300_000) {
      list.scrollTop += 350;
      const now = await new Promise<number>(requestAnimationFrame);
      frames++;
      if (now - last > 17.5) late++;
      last = now;
    }
    return { frames, late, seconds: (last - begun) / 1000, isAtEnd: list.textContent.includes('宝山物流 2000') };
  });
  await devtools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devtools.send('Runtime.getHeapUsage');
  await close();
  return `${late} of ${frames} frames late in ${round(seconds)} s${isAtEnd ? '' : ' (given up)'}, ${round(usedSize / 1e6)} MB held; ${redrawn} drawn when one record changes`;
}

async function redrawnWith(page: Page, act: () => Promise<unknown>) {
  await page.evaluate(() => Object.assign(globalThis, { __draws: 0 }));
  await act();
  await page.waitForTimeout(500);
  return page.evaluate(() => (globalThis as { __draws?: number }).__draws ?? 0);
}

/** Types into a row of a long form: from each key to the next picture. */
async function type(browser: Browser) {
  const { page, load, close } = await open(browser, 'dist/workshop', '/?scene=Gallery&section=长表单');
  await load();
  const field = page.getByRole('textbox').first();
  await field.click();
  await field.fill('');
  const times: number[] = [];
  const drawn = await redrawnWith(page, async () => {
    for (const key of 'abcdefghijklmnopqrst') {
      await page.evaluate(() => {
        addEventListener(
          'keydown',
          () => {
            const begun = performance.now();
            requestAnimationFrame(() =>
              setTimeout(() => Object.assign(globalThis, { __late: performance.now() - begun })),
            );
          },
          { once: true, capture: true },
        );
      });
      await page.keyboard.press(key);
      await page.waitForTimeout(100);
      times.push(await page.evaluate(() => (globalThis as { __late?: number }).__late ?? 0));
    }
  });
  await close();
  return `median ${round(median(times))} ms, worst ${round(Math.max(...times))} ms, ${drawn / times.length} rows drawn for each key`;
}

async function main() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const app = await start(browser, 'dist/web', '我的');
  const blank = await start(browser, 'dist/blank', 'blank');
  say('script before the first screen (gzip)', `${app.kilobytes} kB; a blank page ${blank.kilobytes} kB`);
  say('usable first screen, processor slowed 4×', `${app.milliseconds} ms; a blank page ${blank.milliseconds} ms`);
  say('service calls through the whole client', process.env.SERVICE_CALLS ?? '');
  say('2,000 cards scrolled, processor slowed 4×', await scroll(browser, '长列表'));
  say('the same rows in a plain list', await scroll(browser, '普通长列表'));
  say('typing into a form of 47 rows, slowed 4×', await type(browser));
  say('evaluation of the largest form', `${round(measureFormEvaluation())} µs`);
  await browser.close();
}

void main();
