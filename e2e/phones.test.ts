/*
 * Runs the real build tool and checks what it makes of the app's configuration. The first tests
 * read the computed native settings, the next generates an Android project in a temporary folder,
 * and the last ones expect the export to fail. They share one helper, whose promise rejects when
 * the tool exits with an error; the refusals rely on that.
 */
import assert from 'node:assert/strict';
import { execFile } from 'node:child_process';
import { cp, mkdtemp, readFile, rm, symlink } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { test } from 'node:test';
import { promisify } from 'node:util';

/** Runs the build tool with this address for all servers. */
const expo = (address: string, args: readonly string[], { env = {}, cwd = '.' } = {}) =>
  promisify(execFile)('expo', args, {
    cwd,
    env: {
      ...process.env,
      EXPO_OFFLINE: '1',
      EXPO_NO_DOTENV: '1',
      EXPO_PUBLIC_APP_API: address,
      EXPO_PUBLIC_WEB_API: address,
      EXPO_PUBLIC_AUTO_UPDATE_URL: address,
      ...env,
    },
  });

const LOCAL = 'http://192.168.1.5:4100';
const REAL = 'https://freight.example';

// Clear text goes with the address, not with the mode: only the plain http address allows it. The
// development mode merely adds the exception for local networking on iOS.
for (const [address, mode, isClear, isLocalClear] of [
  [LOCAL, 'production', true, false],
  [REAL, 'development', false, true],
  [REAL, 'production', false, false],
] as const) {
  test(`the phones' ${mode} projects for ${address} speak Chinese and ${isClear ? 'allow' : 'refuse'} clear text`, async () => {
    const env = { __EXPO_CONFIG_MODE: mode };
    const { stdout } = await expo(address, ['config', '--type', 'introspect', '--json'], { env });
    // Introspection computes the native settings without writing project files; they come under
    // this internal key.
    const { android, ios } = JSON.parse(stdout)._internal.modResults;
    const { manifest } = android.manifest;
    // A missing attribute counts as a refusal here, as does any value but 'true'.
    assert.equal(manifest.application[0].$['android:usesCleartextTraffic'] === 'true', isClear);
    assert.equal(ios.infoPlist.NSAppTransportSecurity.NSAllowsArbitraryLoads, isClear);
    assert.equal(ios.infoPlist.NSAppTransportSecurity.NSAllowsLocalNetworking ?? false, isLocalClear);
    assert.deepEqual(ios.infoPlist.CFBundleLocalizations, ['zh-Hans']);
  });
}

test("Android's project sends nothing twice that may change something", async () => {
  // The tool writes a whole android folder, which must not land in the working directory.
  const folder = await mkdtemp(join(tmpdir(), 'freight-'));
  try {
    // Whatever the configuration reads must be in this list, or the prebuild in the copied folder
    // cannot find it.
    const copied = ['app.json', 'app.config.js', 'package.json', 'plugins', 'scripts/addresses.js', 'src/assets/app'];
    for (const path of copied) await cp(path, join(folder, path), { recursive: true });
    await symlink(resolve('node_modules'), join(folder, 'node_modules'));
    await expo(REAL, ['prebuild', '--platform', 'android', '--no-install'], { cwd: folder });
    const java = join(folder, 'android/app/src/main/java');
    const start = await readFile(join(java, 'com/tamberlo/driver/MainApplication.kt'), 'utf8');
    // The call must follow super.onCreate() directly, with at most one comment line between, and
    // come before React Native is loaded.
    assert.match(start, /super\.onCreate\(\)\s+(\/\/.*\s+)?freight\.sendWritesOnce\(\)[^]*loadReactNative/);
    assert.match(
      await readFile(join(java, 'freight/SendOnce.kt'), 'utf8'),
      /package freight[^]*fun sendWritesOnce\(\)/,
    );
  } finally {
    await rm(folder, { recursive: true });
  }
});

// Each refusal must name its reason, so that a build failing for something else does not pass.
for (const [what, address, env, refusal] of [
  ['without addresses', '', {}, /needs addresses/],
  [
    'for real servers with digits that everybody knows',
    REAL,
    { EXPO_PUBLIC_ADDRESS_PHONE: '10000000000' },
    /ADDRESS_PHONE/,
  ],
] as const) {
  test(`a release for phones is not built ${what}`, () =>
    assert.rejects(
      expo(address, ['export', '--platform', 'android', '--output-dir', 'dist/refused'], { env }),
      refusal,
    ));
}
