// Figures, not tests: run it before and after a change and compare. Names of measures as arguments choose some.
import { readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { browser, build, install, root, run } from './tools.mjs';

install();

const must = async (running) => {
  const { code, output } = await running;
  if (code !== 0) throw new Error(output);
  return output;
};

console.log('Building …');
const blank = join(root, 'scripts', 'bench', 'blank');
await must(build());
await must(build({ env: { EXPO_PUBLIC_WORKSHOP: 'true' }, folder: 'dist/workshop' }));
await must(build({ cwd: blank, folder: join(root, 'dist', 'blank') }));

const file = join(tmpdir(), 'service-calls.json');
await must(run('jest', ['--testMatch', '**/serviceCalls.jest.ts'], { env: { BENCH_FILE: file } }));
const { client, plain } = JSON.parse(readFileSync(file, 'utf8'));

const { code } = await run('tsx', ['scripts/bench/measure.ts'], {
  show: true,
  env: { CHROMIUM: browser(), SERVICE_CALLS: `${client} a second; plain fetch ${plain}` },
});
process.exit(code);
