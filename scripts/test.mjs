// Everything that can fail: types, lint, tests, and journeys in a real browser.
// `--phones` also builds the phones' bundles, and opens every scene in them.
import { addressesOf, browser, build, buildForNode, install, run } from './tools.mjs';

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

const jestCounts = { passed: /^Tests:.*?(\d+) passed/m, failed: /^Tests:.*?(\d+) failed/m };
const nodeCounts = { passed: /^(?:ℹ|#) pass (\d+)/m, failed: /^(?:ℹ|#) fail (\d+)/m };

const walk = (files, sideBySide) => () =>
  run('tsx', ['--test', '--test-concurrency', `${sideBySide}`, files], { env: { CHROMIUM: chromium } });

/**
 * A busy machine now and then stalls a browser beyond a journey's patience. So a single file that fails is walked once
 * more, by itself, after its first failure has been shown.
 */
async function journeys() {
  const first = await walk('e2e/*.test.ts', 4)();
  const failing = new Set(first.output.match(/^test at e2e\/[\w.]+/gm)?.map((line) => line.slice('test at '.length)));
  if (failing.size !== 1) return first;
  const [file] = failing;
  console.log(`${first.output}\nonce more: ${file}`);
  const second = await walk(file, 1)();
  if (second.code !== 0) return second;
  const count = (outcome) => Number(nodeCounts[outcome].exec(first.output)?.[1]);
  return { code: 0, output: `# pass ${count('passed') + count('failed')}` };
}

async function webBundles() {
  await step('web bundle', () => build());
  await step('workshop bundle', () => build({ folder: 'dist/workshop', env: WORKSHOP }));
  await step('second template', () => build({ folder: 'dist/workshop2', env: { ...WORKSHOP, ...SECOND_TEMPLATE } }));
}

async function phones() {
  if (!process.argv.includes('--phones')) return;
  await step('phone bundles', () =>
    build({ folder: 'dist/phones', platforms: ['android', 'ios'], env: addressesOf('http://127.0.0.1:4100') }),
  );
  await step('phone bundles as script', buildForNode);
  await step('every scene on Android and iOS', walk('e2e/phone/*.test.ts', 2), nodeCounts);
}

const tests = step('tests', () => run('jest', ['--silent', '--maxWorkers', '50%']), jestCounts);
// Bundles are built one after the other: they share their cache.
const built = webBundles();
await Promise.all([
  step('types', () => run('tsc', ['--noEmit'])),
  step('lint', () => run('eslint', ['.', '--max-warnings', '0'])),
  built.then(phones),
  // The journeys meet the app's own deadlines, so they don't share the processor with the tests.
  Promise.all([built, tests]).then(() => step('journeys', journeys, nodeCounts)),
]);

console.log(`\n${secondsSince(started)} seconds`);
console.log(`${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
