/*
 * Compares the service client with a plain `fetch` of the same endpoint, in calls for each second,
 * and writes both rates as JSON to the path in `BENCH_FILE`.
 */
import { writeFileSync } from 'node:fs';
import { connectPlatform } from 'backend/inProcess';
import { AuthApi } from '@/services/facades';

const CALLS = 5000;

async function perSecond(call: () => Promise<unknown>) {
  // Warms up first, so that the engine's early, slower runs stay out of the rate.
  for (let index = 0; index < 500; index++) await call();
  const begun = performance.now();
  for (let index = 0; index < CALLS; index++) await call();
  return Math.round(CALLS / ((performance.now() - begun) / 1000));
}

test('service calls for each second', async () => {
  connectPlatform();
  const { getSysConfig } = AuthApi.getSysConfigService();
  await getSysConfig();
  const plain = async () => (await (await fetch('/api/services/Auth/SysConfigService/GetSysConfig')).json()) as unknown;
  writeFileSync(
    process.env.BENCH_FILE!,
    JSON.stringify({ client: await perSecond(getSysConfig), plain: await perSecond(plain) }),
  );
}, 60_000);
