// Starts the local platform and the app against it: `npm start`, `npm run android`, `npm run ios`.
import { spawn } from 'node:child_process';
import { networkInterfaces } from 'node:os';
import { addressesOf, environment, install, root } from './tools.mjs';

install();

const target = process.argv[2] ?? 'web';
const platformPort = process.env.PLATFORM_PORT ?? '4100';
const appPort = process.env.APP_PORT ?? '8081';

/** A phone reaches this machine by its address in the local network, the browser by its own name. */
const address =
  target === 'web'
    ? '127.0.0.1'
    : (Object.values(networkInterfaces())
        .flat()
        .find((one) => one && one.family === 'IPv4' && !one.internal)?.address ?? '127.0.0.1');
const server = `http://${address}:${platformPort}`;

const children = [];
const start = (command, args, env = {}) => {
  const child = spawn(command, args, { cwd: root, stdio: 'inherit', env: { ...environment, ...env } });
  children.push(child);
  child.on('exit', (code) => stop(code ?? 0));
};
const stop = (code) => {
  for (const child of children) child.kill();
  process.exit(code);
};
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

start('tsx', [
  'watch',
  '--clear-screen=false',
  'backend/server.ts',
  '--host',
  address,
  '--port',
  platformPort,
  '--file',
  '.local/platform.sqlite',
]);
if (target === 'web') console.log(`App: http://localhost:${appPort}`);
// For a phone it shows the code to scan. Asked to open the app itself, it would stop without adb or Xcode.
start('expo', ['start', ...(target === 'web' ? ['--web'] : []), '--port', appPort], addressesOf(server));
