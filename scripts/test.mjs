// Everything that can fail: types, lint, tests, and journeys in a real browser. `--phones` adds the phones' bundles.
import { addressesOf, browser, build, install, run } from './tools.mjs';

install();
const chromium = browser();

const started = Date.now();
let passed = 0;
let failed = 0;

const secondsSince = (begun) => ((Date.now() - begun) / 1000).toFixed(0);

/** One step of the run; its output is shown when it fails. A runner says how many tests passed and failed. */
async function step(name, work, counts = {}) {
  const begun = Date.now();
  const { code, output } = await work();
  const count = (outcome) => Number(counts[outcome]?.exec(output)?.[1] ?? 0);
  const isFine = code === 0;
  passed += count('passed') || (isFine ? 1 : 0);
  failed += count('failed') || (isFine ? 0 : 1);
  if (!isFine) console.log(output);
  console.log(`${isFine ? 'ok    ' : 'FAILED'} ${name} (${secondsSince(begun)} s)`);
}

const WORKSHOP = { EXPO_PUBLIC_WORKSHOP: 'true' };
const SECOND_TEMPLATE = { EXPO_PUBLIC_UI_TEMPLATE: '2', EXPO_PUBLIC_THEME_COLOR: '#0B5CFF' };

/** One after the other: they share their cache. */
async function bundles() {
  await step('web bundle', () => build());
  await step('workshop bundle', () => build({ folder: 'dist/workshop', env: WORKSHOP }));
  await step('second template', () => build({ folder: 'dist/workshop2', env: { ...WORKSHOP, ...SECOND_TEMPLATE } }));
  if (!process.argv.includes('--phones')) return;
  await step('phone bundles', () =>
    build({ folder: 'dist/phones', platforms: ['android', 'ios'], env: addressesOf('http://127.0.0.1:4100') }),
  );
}

const tests = () =>
  step('tests', () => run('jest', ['--silent', '--maxWorkers', '50%']), {
    passed: /^Tests:.*?(\d+) passed/m,
    failed: /^Tests:.*?(\d+) failed/m,
  });

const journeys = () =>
  step(
    'journeys',
    () => run('tsx', ['--test', '--test-concurrency', '5', 'e2e/*.test.ts'], { env: { CHROMIUM: chromium } }),
    { passed: /^(?:ℹ|#) pass (\d+)/m, failed: /^(?:ℹ|#) fail (\d+)/m },
  );

await Promise.all([
  step('types', () => run('tsc', ['--noEmit'])),
  step('lint', () => run('eslint', ['.', '--max-warnings', '0'])),
  // The journeys wait for the tests too: they meet the app's own deadlines, and want the processor for themselves.
  Promise.all([bundles(), tests()]).then(journeys),
]);

console.log(`\n${secondsSince(started)} seconds`);
console.log(`${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
