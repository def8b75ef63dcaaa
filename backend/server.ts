/*
 * Starts the local platform from the command line. The options choose storage, address and web
 * app; documents, platform and server are then built in that order, as each needs the one before.
 */
import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import { parseArgs } from 'node:util';

import { createDocuments } from './documents';
import { startServer } from './httpServer';
import { createPlatform } from './platform';
import { demoAccounts, demoPassword } from './seed/accounts';
import { openSqlite } from './sqliteStorage';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4100' },
    host: { type: 'string', default: '127.0.0.1' },
    /** Keeps the state from one run to the next. */
    file: { type: 'string' },
    /** Folder of a built web app. */
    app: { type: 'string' },
  },
});

async function main() {
  const { port, host, file, app } = values;
  // SQLite creates a missing file but not its folder. With `recursive`, a folder that already
  // exists is no error.
  if (file) mkdirSync(dirname(file), { recursive: true });
  const documents = createDocuments(file ? openSqlite(file) : undefined);
  const platform = createPlatform({ documents, log: (message) => console.log(message) });
  // `parseArgs` yields strings, so the port is turned into a number here.
  const { url } = await startServer({ platform, host, port: Number(port), app });

  console.log(`Local platform: ${url}`);
  console.log(`Accounts, all with the password ${demoPassword}:`);
  for (const { phone, who } of demoAccounts) console.log(`  ${phone}  ${who}`);
}

void main();
