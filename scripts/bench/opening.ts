/*
 * Finds the scenes that open slowest the first time. Each of three fresh starts walks the main
 * road twice in the same page, and the second walk is subtracted from the first step by step: 120
 * ms and then 80 ms leave 40. What remains is the price of a first visit.
 */
import type { Browser } from 'playwright-core';
import { median, rounded, type Figure } from './figures';
import { mainRoad } from './mainRoad';
import { BOTH_SIDES, openApp } from './openApp';

const STARTS = 3;

/** For each step of the main road: how much longer it takes from the tap to the content the first time. */
async function firstBeyondSecond(browser: Browser) {
  await using app = await openApp(browser, { phone: BOTH_SIDES });
  await app.rest();
  const first = await app.walk(mainRoad);
  const second = await app.walk(mainRoad);
  return first.map((time, step) => time - second[step]!);
}

export async function measureOpening(browser: Browser): Promise<Figure[]> {
  const starts: number[][] = [];
  while (starts.length < STARTS) starts.push(await firstBeyondSecond(browser));
  // `step` counts places in `mainRoad`, the same as in `times`. Steps without a scene, such as the
  // ways back, drop out only after that, so the places still match.
  const scenes = mainRoad
    .flatMap(({ scene }, step) => (scene ? [{ scene, beyond: median(starts.map((times) => times[step]!)) }] : []))
    .sort((a, b) => b.beyond - a.beyond);
  const worst = scenes.slice(0, 3).map(({ scene, beyond }) => `${scene} ${rounded(beyond)}`);
  const usual = rounded(median(scenes.map(({ beyond }) => beyond)));
  return [
    {
      what: "a scene's first opening, beyond its second",
      value: scenes[0]!.beyond,
      unit: 'ms',
      target: 50,
      remark: `the worst of ${scenes.length} (${worst.join(', ')}); median ${usual} ms`,
    },
  ];
}
