/*
 * Shows whether the app holds on to memory: it walks the main road again and again in one page and
 * compares what is held after 2 walks with what is held after 20. The early reading comes after
 * two walks rather than none, so that what first visits load doesn't count as growth. Each reading
 * waits for rest and collects garbage first, so that only what is still reachable is weighed.
 */
import type { Browser, CDPSession } from 'playwright-core';
import { rounded, type Figure } from './figures';
import { mainRoad } from './mainRoad';
import { BOTH_SIDES, openApp } from './openApp';

interface HeapSnapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } };
  nodes: number[];
}

/** The browser compiles what runs often and keeps that in the same heap, which the phones' engine doesn't do. */
const NO_DATA = ['code', 'native', 'synthetic'];

/** The bytes of all objects, lists, functions and texts that can still be reached. */
async function dataHeld(devtools: CDPSession) {
  const chunks: string[] = [];
  const collect = ({ chunk }: { chunk: string }) => void chunks.push(chunk);
  devtools.on('HeapProfiler.addHeapSnapshotChunk', collect);
  await devtools.send('HeapProfiler.takeHeapSnapshot');
  devtools.off('HeapProfiler.addHeapSnapshotChunk', collect);

  const { snapshot, nodes } = JSON.parse(chunks.join('')) as HeapSnapshot;
  const {
    node_fields: fields,
    node_types: [types],
  } = snapshot.meta;
  const [type, size] = [fields.indexOf('type'), fields.indexOf('self_size')];
  let bytes = 0;
  // `nodes` is one flat list in which each node takes `fields.length` numbers. With 7 fields the
  // third node starts at 14, and its size stands at 14 + `size`. The number at `type` is an index
  // into `types`.
  for (let node = 0; node < nodes.length; node += fields.length)
    if (!NO_DATA.includes(types[nodes[node + type]!]!)) bytes += nodes[node + size]!;
  return bytes;
}

export async function measureMemory(browser: Browser): Promise<Figure[]> {
  await using app = await openApp(browser, { phone: BOTH_SIDES });
  const devtools = await app.page.context().newCDPSession(app.page);
  let walks = 0;
  const heldAfter = async (times: number) => {
    // `walks` lives on between calls, so `times` is a total: `heldAfter(20)` after `heldAfter(2)`
    // walks 18 times more. Calls have to come with rising totals.
    for (; walks < times; walks++) await app.walk(mainRoad);
    await app.rest();
    await devtools.send('HeapProfiler.collectGarbage');
    return {
      heap: (await devtools.send('Runtime.getHeapUsage')).usedSize / 1e6,
      ...(await devtools.send('Memory.getDOMCounters')),
      data: (await dataHeld(devtools)) / 1e6,
    };
  };

  await app.rest();
  const early = await heldAfter(2);
  const late = await heldAfter(20);
  const growth = (of: keyof typeof early) => `${rounded(early[of])} → ${rounded(late[of])}`;
  return [
    {
      what: 'memory after 20 walks of the main road, against 2',
      value: late.heap / early.heap,
      remark: `the whole heap, ${growth('heap')} MB`,
    },
    {
      what: 'the same without the code that the browser compiles',
      value: late.data / early.data,
      target: 1.1,
      remark: `${growth('data')} MB, ${growth('nodes')} nodes, ${growth('jsEventListeners')} listeners`,
    },
  ];
}
