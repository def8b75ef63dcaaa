import assert from 'node:assert/strict';
import { execFile } from 'node:child_process';
import { test } from 'node:test';
import { promisify } from 'node:util';

/** Runs the build tool with this address for all servers. */
const expo = (address: string, ...args: string[]) =>
  promisify(execFile)('expo', args, {
    env: {
      ...process.env,
      EXPO_OFFLINE: '1',
      EXPO_NO_DOTENV: '1',
      EXPO_PUBLIC_APP_API: address,
      EXPO_PUBLIC_WEB_API: address,
      EXPO_PUBLIC_AUTO_UPDATE_URL: address,
    },
  });

for (const [address, isClear] of [
  ['http://192.168.1.5:4100', true],
  ['https://freight.example', false],
] as const) {
  test(`the phones' projects for ${address} speak Chinese and ${isClear ? 'allow' : 'refuse'} clear text`, async () => {
    const { stdout } = await expo(address, 'config', '--type', 'introspect', '--json');
    const { android, ios } = JSON.parse(stdout)._internal.modResults;
    assert.equal(android.manifest.manifest.application[0].$['android:usesCleartextTraffic'] === 'true', isClear);
    assert.equal(ios.infoPlist.NSAppTransportSecurity?.NSAllowsArbitraryLoads ?? false, isClear);
    assert.deepEqual(ios.infoPlist.CFBundleLocalizations, ['zh-Hans']);
  });
}

test('a release for phones is not built without addresses', () =>
  assert.rejects(expo('', 'export', '--platform', 'android', '--output-dir', 'dist/refused'), /needs addresses/));
