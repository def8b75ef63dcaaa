import type { Browser } from 'playwright-core';
import { startServer } from '../../backend/httpServer';
import { createPlatform } from '../../backend/platform';
import { consent, loggedIn } from '../../e2e/loggedIn';
import { makeHand, type Step } from './hand';

/** It ships and carries, and so reaches every screen of the main road. */
export const BOTH_SIDES = '13800000003';

const QUIET = 500;

export interface Visit {
  /** Who is logged in; without it, a guest. */
  readonly phone?: string;
  readonly prepare?: (platform: ReturnType<typeof createPlatform>) => void;
  /** Runs in the page before the app does. */
  readonly script?: string;
}

/** The app as it is released, in a browser with an empty cache, against a platform of its own. */
export async function openApp(browser: Browser, { phone, prepare, script = '' }: Visit) {
  const platform = createPlatform();
  const login = phone ? loggedIn(phone) : undefined;
  login?.prepare(platform);
  prepare?.(platform);
  const server = await startServer({ platform, app: 'dist/web' });
  const localStorage = Object.entries(login?.stored ?? consent).map(([name, value]) => ({ name, value }));
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    locale: 'zh-CN',
    storageState: { cookies: [], origins: [{ origin: server.url, localStorage }] },
  });
  // tsx names functions through `__name`, also those that are sent to the page.
  await context.addInitScript(`globalThis.__name = (named) => named; globalThis.hand = (${makeHand})(); ${script}`);
  const page = await context.newPage();
  let lastRequest = performance.now();
  page.on('request', () => (lastRequest = performance.now()));
  await page.goto(server.url, { waitUntil: 'commit' });

  return {
    page,
    walk: (steps: readonly Step[]) => page.evaluate((list) => hand.walk(list), steps),
    /** Waits until the app has started, and has stopped asking for things. */
    rest: async () => {
      await page.locator('[role=tab]').first().waitFor({ state: 'attached' });
      do await page.waitForTimeout(QUIET);
      while (performance.now() - lastRequest < QUIET);
    },
    [Symbol.asyncDispose]: async () => {
      await context.close();
      await server.close();
    },
  };
}

export type App = Awaited<ReturnType<typeof openApp>>;
