// What follows for a build from the addresses of its servers.
const NAMES = ['EXPO_PUBLIC_APP_API', 'EXPO_PUBLIC_WEB_API', 'EXPO_PUBLIC_AUTO_UPDATE_URL'];

/** Phones refuse http:// unless the build says that it wants it. */
exports.needsClearText = () => NAMES.some((name) => /^http:\/\//i.test(process.env[name] ?? ''));

/** A page without addresses talks to its own server; a phone has none. */
exports.demandAddresses = () => {
  const missing = NAMES.filter((name) => !/^https?:\/\/./i.test(process.env[name] ?? ''));
  if (missing.length > 0) throw new Error(`A release for phones needs addresses in ${missing.join(', ')}: see .env.`);
};
