// Everything that can fail: types, lint, tests, and journeys in a real browser.
import { browser, buildWeb, install, run } from './tools.mjs';

install();

const started = Date.now();
let passed = 0;
let failed = 0;

/** One step of the run; its output is shown when it fails. */
async function step(name, work, count = () => 1) {
  const begun = Date.now();
  const { code, output } = await work();
  const seconds = ((Date.now() - begun) / 1000).toFixed(0);
  if (code === 0) passed += count(output);
  else {
    failed++;
    console.log(output);
  }
  console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
}

const jestCount = (output) => Number(/^Tests:.*?(\d+) passed/m.exec(output)?.[1] ?? 0);
const journeyCount = (output) => Number(/^(?:ℹ|#) pass (\d+)/m.exec(output)?.[1] ?? 0);

const chromium = browser();
await Promise.all([
  step('types', () => run('tsc', ['--noEmit'])),
  step('lint', () => run('eslint', ['.', '--max-warnings', '0'])),
  step('web build', () => buildWeb()),
]);
await step('tests', () => run('jest', ['--maxWorkers', '75%']), jestCount);
await step(
  'journeys',
  () => run('tsx', ['--test', '--test-concurrency', '4', 'e2e/**/*.test.ts'], { env: { CHROMIUM: chromium } }),
  journeyCount,
);

console.log(`\n${((Date.now() - started) / 1000).toFixed(0)} seconds`);
console.log(`${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
