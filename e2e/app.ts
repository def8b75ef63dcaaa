import { after, afterEach, type TestContext } from 'node:test';
import { chromium, type Browser, type Page } from 'playwright-core';
import { startServer } from '../backend/httpServer';
import { createPlatform } from '../backend/platform';

let browser: Promise<Browser> | undefined;
after(async () => (await browser)?.close());

/** What the phones of the running test showed when they closed. */
let lastSeen: string[] = [];
// The first argument is the test's context, which the types leave out.
afterEach(((test: TestContext & { passed?: boolean }) => {
  if (test.passed === false) console.log(`${test.name} ended on:`, ...lastSeen);
  lastSeen = [];
}) as () => void);

export interface Start {
  /** The phone's storage as an earlier run of the app left it. */
  stored?: Readonly<Record<string, string>>;
  /** Told before the app asks its first question. */
  prepare?: (platform: ReturnType<typeof createPlatform>) => void;
  /** Scene and properties, for a build with the workshop. */
  address?: string;
  /** Where the built app lies. */
  build?: string;
}

/** A phone of its own, with the app open against a platform of its own. */
export async function openApp({ stored = {}, prepare, address = '/', build = 'dist/web' }: Start = {}) {
  browser ??= chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
  const platform = createPlatform();
  prepare?.(platform);
  const server = await startServer({ platform, app: build });
  const context = await (await browser).newContext({ viewport: { width: 390, height: 844 }, locale: 'zh-CN' });
  await context.addInitScript((values) => {
    // It runs in the frames of web pages too, which have no storage.
    if (window !== top) return;
    for (const [key, value] of Object.entries(values))
      if (localStorage.getItem(key) === null) localStorage.setItem(key, value);
  }, stored);
  await context.addInitScript(() => {
    // A machine's hand is quicker than any other, and on a busy one it dawdles. The app sees a click a good while after
    // the one before, and only the second half of a double click shortly after the first.
    const now = performance.now.bind(performance);
    let ahead = 0;
    let lastClick = 0;
    performance.now = () => now() + ahead;
    addEventListener(
      'click',
      ({ detail }) => {
        ahead = detail < 2 ? ahead + 1500 : lastClick + 400 - now();
        lastClick = performance.now();
      },
      { capture: true },
    );
  });
  const page: Page = await context.newPage();
  // Long enough for the app's own deadlines on a busy machine.
  page.setDefaultTimeout(30_000);
  const close = async () => {
    lastSeen.push(await page.innerText('body').catch(String));
    // The app may still be fetching ahead through a route of the journey.
    await context.unrouteAll({ behavior: 'ignoreErrors' });
    await context.close();
    await server.close();
  };
  try {
    await page.goto(server.url + address);
  } catch (error) {
    // A server that stays open would keep the run from ending.
    await close();
    throw error;
  }
  return { page, context, platform, [Symbol.asyncDispose]: close };
}

export type App = Awaited<ReturnType<typeof openApp>>;
