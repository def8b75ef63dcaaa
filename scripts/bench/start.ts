import { gzipSync } from 'node:zlib';
import type { Browser } from 'playwright-core';
import { median, rounded, sum, type Figure } from './figures';
import { PLANS } from './mainRoad';
import { BOTH_SIDES, openApp } from './openApp';

declare global {
  var firstScreenAt: Promise<number>;
}

/** The first screen is the main one with its tabs. What stands in the first of them follows. */
const tabs = { words: '我的' };
const guest = { words: '您还未登录.*' };
const member = { phone: BOTH_SIDES, words: PLANS };

/** The milliseconds from the request for the page to its first screen, and the scripts that had come by then. */
async function startOnce(browser: Browser, { phone, words }: { phone?: string; words: string }, script = '') {
  await using app = await openApp(browser, { phone, script: `${script}; firstScreenAt = hand.shown('${words}')` });
  const { milliseconds, addresses } = await app.page.evaluate(async () => {
    const milliseconds = await firstScreenAt;
    const scripts = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.js'));
    const before = scripts.filter(({ startTime, duration }) => startTime + duration < milliseconds);
    return { milliseconds, addresses: before.map(({ name }) => name) };
  });
  const scripts = await Promise.all(addresses.map(async (address) => (await fetch(address)).arrayBuffer()));
  return { milliseconds, scripts };
}

/** What the app fetches ahead when it has nothing to do isn't waited for, and would be counted by chance. */
const NEVER_IDLE = 'requestIdleCallback = () => 0';

/** No script comes but those that the page itself names: what shows then has needed no other. */
const NO_PIECES = `${NEVER_IDLE}; Object.defineProperty(HTMLScriptElement.prototype, 'src', { set() {} })`;

export async function measureStart(browser: Browser): Promise<Figure[]> {
  const weigh = async (who: typeof guest, script = NEVER_IDLE) => {
    const { scripts } = await startOnce(browser, who, script);
    return sum(scripts.map((script) => gzipSync(script).length)) / 1000;
  };
  const time = async (who: typeof guest) => {
    const times: number[] = [];
    while (times.length < 3) times.push((await startOnce(browser, who)).milliseconds);
    return median(times);
  };
  return [
    {
      what: 'script before the first screen in the browser, gzip',
      value: await weigh(tabs, NO_PIECES),
      unit: 'kB',
      target: 300,
      remark: `with its first tab ${rounded(await weigh(guest))} kB; logged in, up to the first plans: ${rounded(await weigh(member))} kB`,
    },
    {
      what: 'time until the first screen, with its first tab',
      value: await time(guest),
      unit: 'ms',
      remark: `logged in, up to the first plans: ${rounded(await time(member))} ms`,
    },
  ];
}
