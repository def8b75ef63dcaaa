import { chromium, type Browser } from 'playwright-core';
import { heading, lineOf, type Figure } from './figures';
import { measureList } from './list';
import { measureMemory } from './memory';
import { measureOpening } from './opening';
import { measureStart } from './start';
import { measureTyping } from './typing';

const measures: Readonly<Record<string, (browser: Browser) => Promise<Figure[]>>> = {
  start: measureStart,
  opening: measureOpening,
  list: measureList,
  typing: measureTyping,
  memory: measureMemory,
};

/** One after the other, so that none takes processor from another. */
async function main(names: readonly string[]) {
  const unknown = names.find((name) => !(name in measures));
  if (unknown) throw new Error(`There is no measure "${unknown}", only: ${Object.keys(measures).join(', ')}`);
  await using browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  console.log(heading);
  for (const [name, measure] of Object.entries(measures)) {
    if (names.length > 0 && !names.includes(name)) continue;
    for (const figure of await measure(browser)) console.log(lineOf(figure));
  }
}

void main(process.argv.slice(2));
