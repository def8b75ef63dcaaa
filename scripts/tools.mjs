// What the project's commands share. It runs on any Node from 20 on, before anything is installed.
import { execFileSync, spawn } from 'node:child_process';
import { existsSync, readFileSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = join(dirname(fileURLToPath(import.meta.url)), '..');

const bin = join(root, 'node_modules', '.bin');

/** Everything runs on the project's own Node, whichever one the machine has, and asks no network. */
export const environment = {
  ...process.env,
  PATH: `${bin}${process.platform === 'win32' ? ';' : ':'}${process.env.PATH}`,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  NODE_NO_WARNINGS: '1',
};

/** Installs the packages when they are missing or older than the lock file. */
export function install() {
  const installed = join(root, 'node_modules', '.package-lock.json');
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(join(root, 'package-lock.json')).mtimeMs) return;
  console.log('Installing packages …');
  execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { cwd: root, stdio: 'inherit' });
}

/** `.env` alone: tests and the bench log in and send codes, and never to the servers that a release names. */
const localSettings = {
  EXPO_NO_DOTENV: '1',
  ...Object.fromEntries(
    [...readFileSync(join(root, '.env'), 'utf8').matchAll(/^(\w+)=(.*)/gm)].map(([, name, value]) => [name, value]),
  ),
};

/** Runs a command of the project and resolves with its exit code and, unless it is shown, its output. */
export function run(command, args = [], { env = {}, show = false, cwd = root } = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...environment, ...localSettings, ...env },
      stdio: show ? 'inherit' : ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream?.setEncoding('utf8').on('data', (chunk) => (output += chunk));
    }
    child.on('error', (error) => resolve({ code: 1, output: String(error) }));
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
}

const BROWSERS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const MAC_BROWSERS = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(process.platform === 'win32' ? ';' : ':');
  return [...folders.flatMap((folder) => BROWSERS.map((name) => join(folder, name))), ...MAC_BROWSERS].find((path) =>
    existsSync(path),
  );
}

/** The path of Chromium or Chrome; on Debian as root it is installed when there is none. */
export function browser() {
  const found = findBrowser();
  if (found) return found;
  if (existsSync('/usr/bin/apt-get') && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    execFileSync('apt-get', ['update', '-qq'], { env, stdio: 'ignore' });
    execFileSync('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk'], { env, stdio: 'ignore' });
    const installed = findBrowser();
    if (installed) return installed;
  }
  console.error('Install Chromium or Chrome, or name one in CHROMIUM.');
  return process.exit(1);
}

/** The settings of a build whose servers all stand at one address. */
export const addressesOf = (server) => ({
  EXPO_PUBLIC_APP_API: server,
  EXPO_PUBLIC_WEB_API: server,
  EXPO_PUBLIC_AUTO_UPDATE_URL: server,
});

/** Builds the app, for the browser unless other platforms are named. */
export const build = ({ folder = 'dist/web', platforms = ['web'], flags = [], ...options } = {}) =>
  run(
    'expo',
    ['export', ...platforms.flatMap((name) => ['--platform', name]), '--output-dir', folder, ...flags],
    options,
  );

/** Builds the phones' bundles as script that Node can run, where `e2e/phone` looks for them. */
export const buildForNode = (platforms = ['android', 'ios']) =>
  build({
    folder: 'dist/phone-scripts',
    platforms,
    flags: ['--no-bytecode', '--no-minify', '--source-maps'],
    env: { ...addressesOf('http://127.0.0.1:4100'), EXPO_PUBLIC_WORKSHOP: 'true' },
  });
