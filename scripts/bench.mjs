// Figures, not tests: run it on an idle machine. `npm run bench -- list typing` takes only those measures.
import { browser, build, install, run } from './tools.mjs';

install();
const started = Date.now();
const names = process.argv.slice(2);

console.log('Building …');
const built = await build();
if (built.code !== 0) throw new Error(built.output);

console.log('Measuring …');
const { code } = await run('tsx', ['scripts/bench/measure.ts', ...names], { show: true, env: { CHROMIUM: browser() } });
console.log(`\n${Math.round((Date.now() - started) / 1000)} seconds`);
process.exit(code);
