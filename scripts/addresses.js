// What follows for a build from the addresses of its servers.
const { readFileSync } = require('node:fs');
const { join } = require('node:path');

const ADDRESSES = ['EXPO_PUBLIC_APP_API', 'EXPO_PUBLIC_WEB_API', 'EXPO_PUBLIC_AUTO_UPDATE_URL'];

/** What `.env` tells everybody about the local platform. */
const LOCAL_VALUES = [
  'EXPO_PUBLIC_AES_KEY',
  'EXPO_PUBLIC_AES_VECTOR',
  'EXPO_PUBLIC_SMS_MARKER',
  'EXPO_PUBLIC_MAP_WEB_KEY',
  'EXPO_PUBLIC_WALLET_MAIL_DOMAIN',
  'EXPO_PUBLIC_ADDRESS_PHONE',
  'EXPO_PUBLIC_ADDRESS_PASSWORD',
];

/** The local platform runs on this machine, or on one in the same network. */
const LOCAL_SERVER = /^http:\/\/(localhost|(127|10|192\.168|172\.(1[6-9]|2\d|3[01]))\.[\d.]+)(:\d+)?\/?$/i;

const valueOf = (name) => process.env[name] ?? '';

/** Blanks, commas and case make no secret of one that everybody knows. */
const bare = (setting) => setting.replace(/[\s,]/g, '').toLowerCase();

/** Phones refuse http:// unless the build says that it wants it. */
exports.needsClearText = () => ADDRESSES.some((name) => /^http:\/\//i.test(valueOf(name)));

/** A release for phones names its servers: only a page has one of its own. For real ones it has its own secrets, too. */
exports.demandOwnSettings = () => {
  const missing = ADDRESSES.filter((name) => !/^https?:\/\/./i.test(valueOf(name)));
  if (missing.length > 0) throw new Error(`A release for phones needs addresses in ${missing.join(', ')}: see .env.`);
  if (ADDRESSES.every((name) => LOCAL_SERVER.test(valueOf(name)))) return;
  const known = readFileSync(join(__dirname, '../.env'), 'utf8').split(/\r?\n/).map(bare);
  const local = LOCAL_VALUES.filter((name) => bare(valueOf(name)) && known.includes(bare(`${name}=${valueOf(name)}`)));
  if (local.length > 0) throw new Error(`A release for real servers needs its own ${local.join(', ')}: see .env.`);
};
