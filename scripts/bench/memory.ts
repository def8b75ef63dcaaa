import type { Browser } from 'playwright-core';
import { rounded, type Figure } from './figures';
import { mainRoad } from './mainRoad';
import { BOTH_SIDES, openApp } from './openApp';

export async function measureMemory(browser: Browser): Promise<Figure[]> {
  await using app = await openApp(browser, { phone: BOTH_SIDES });
  const devtools = await app.page.context().newCDPSession(app.page);
  let walks = 0;
  const heldAfter = async (times: number) => {
    for (; walks < times; walks++) await app.walk(mainRoad);
    await app.rest();
    await devtools.send('HeapProfiler.collectGarbage');
    const { usedSize } = await devtools.send('Runtime.getHeapUsage');
    return { megabytes: usedSize / 1e6, ...(await devtools.send('Memory.getDOMCounters')) };
  };

  await app.rest();
  const early = await heldAfter(2);
  const late = await heldAfter(20);
  const growth = (of: keyof typeof early) => `${rounded(early[of])} → ${rounded(late[of])}`;
  return [
    {
      what: 'memory after 20 walks of the main road, against 2',
      value: late.megabytes / early.megabytes,
      target: 1.1,
      remark: `${growth('megabytes')} MB, ${growth('nodes')} nodes, ${growth('jsEventListeners')} listeners`,
    },
  ];
}
