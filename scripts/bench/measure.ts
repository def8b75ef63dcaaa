/*
 * Command line entry of the bench: picks the measures named as arguments, or all of them without
 * any, runs them in one shared browser and prints their figures as a table. Counting measures
 * finish before the first timed one begins, so that they don't disturb its times.
 */
import { chromium, type Browser } from 'playwright-core';
import { heading, lineOf, type Figure } from './figures';
import { measureList } from './list';
import { measureMemory } from './memory';
import { measureModules } from './modules';
import { measureOpening } from './opening';
import { measureStart } from './start';
import { measureTyping } from './typing';

const measures: Readonly<Record<string, (browser: Browser) => Promise<Figure[]>>> = {
  modules: measureModules,
  start: measureStart,
  opening: measureOpening,
  list: measureList,
  typing: measureTyping,
  memory: measureMemory,
};

/** These only count, and so run side by side. The others take times, each with the machine to itself. */
const COUNTING = ['modules', 'memory'];

async function main(asked: readonly string[]) {
  // A misspelt name fails here, before a browser is launched.
  const unknown = asked.find((name) => !(name in measures));
  if (unknown) throw new Error(`There is no measure "${unknown}", only: ${Object.keys(measures).join(', ')}`);
  const chosen = Object.entries(measures).filter(([name]) => asked.length === 0 || asked.includes(name));
  await using browser = await chromium.launch({ executablePath: process.env.CHROMIUM });

  const counting = chosen.filter(([name]) => COUNTING.includes(name));
  // Calling `measure` here starts it at once; the map keeps the promise, so the loop below prints
  // its figures in the order of `measures` without running it again.
  const counted = new Map(counting.map(([name, measure]) => [name, measure(browser)]));
  await Promise.all(counted.values());
  console.log(heading);
  for (const [name, measure] of chosen)
    for (const figure of await (counted.get(name) ?? measure(browser))) console.log(lineOf(figure));
}

void main(process.argv.slice(2));
