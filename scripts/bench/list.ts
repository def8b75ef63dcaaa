/*
 * Measures how smoothly the waybill list scrolls and how many DOM nodes it makes on the way. The
 * app is opened with waybills added and walked to the signed ones; then `fling` runs inside the
 * page, scrolls by itself and hands back raw counts, which `measureList` turns into figures.
 * Because `fling` is sent to the page, it can use only the page's globals, such as `hand`, and not
 * this module's constants.
 */
import type { Browser } from 'playwright-core';
import { rounded, type Figure } from './figures';
import { BOTH_SIDES, openApp } from './openApp';
import { addWaybills } from './waybills';

const LATE = 25;

/** Runs in the page: three flings of the list in the scene on top. */
async function fling() {
  /** Points in a millisecond: the hardest fling that Android takes. Each millisecond leaves this share of the speed. */
  const [SPEED, DECAY] = [8, 0.998];
  const scrolls = (element: Element) => /auto|scroll/.test(getComputedStyle(element).overflowY);
  let list: Element = await hand.see('提货:');
  // Climbs from the text to the nearest ancestor that scrolls. Without one, the climb ends in an
  // error at the top of the document.
  while (!scrolls(list)) list = list.parentElement!;

  let nodes = 0;
  for (const name of ['createElement', 'createElementNS', 'createTextNode'] as const) {
    // `call` holds the function, its `this` and its arguments, just what `Reflect.apply` takes, so
    // the real method still runs on `document`.
    const counted = new Proxy(document[name], { apply: (...call) => (nodes++, Reflect.apply(...call)) });
    Object.assign(document, { [name]: counted });
  }

  const frames: number[] = [];
  for (let turn = 0; turn < 3; turn++) {
    let last = await hand.frame();
    for (let speed = SPEED; speed > 0.05;) {
      const now = await hand.frame();
      frames.push(now - last);
      list.scrollTop += speed * (now - last);
      // The loss depends on the time passed, not on the number of frames: 16 ms leave about 97% of
      // the speed. A fling so lasts about 2.5 seconds at any frame rate.
      speed *= DECAY ** (now - last);
      last = now;
    }
  }
  const cards = [...list.querySelectorAll<HTMLElement>('[role=link]')];
  const height = cards.reduce((total, card) => total + card.parentElement!.offsetHeight, 0) / cards.length;
  return { nodes, frames, passed: list.scrollTop / height };
}

export async function measureList(browser: Browser): Promise<Figure[]> {
  await using app = await openApp(browser, { phone: BOTH_SIDES, prepare: addWaybills });
  await app.rest();
  await app.walk([
    { tap: '管理', until: '运单管理' },
    { tap: '已签收', until: '提货:' },
  ]);
  await app.rest();
  const { nodes, frames, passed } = await app.page.evaluate(fling);
  return [
    {
      what: 'waybill list: nodes made for each card',
      value: nodes / passed,
      target: 6,
      remark: `${nodes} for ${Math.round(passed)} cards`,
    },
    {
      what: `waybill list: frames over ${LATE} ms in three flings`,
      value: frames.filter((time) => time > LATE).length,
      target: 0,
      remark: `of ${frames.length}; the longest ${rounded(Math.max(...frames))} ms`,
    },
  ];
}
