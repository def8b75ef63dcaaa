const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');
const { needsClearText } = require('./scripts/addresses');

/**
 * The phone installs a script package only when its list of files bears the signature that this certificate vouches
 * for, and every file has the checksum of that list. Without an address the app looks for no packages.
 */
function withScriptUpdates(config) {
  const { UPDATE_URL: url, UPDATE_CERTIFICATE: codeSigningCertificate } = process.env;
  if (!url) return { ...config, updates: { ...config.updates, enabled: false } };
  if (!codeSigningCertificate) throw new Error('UPDATE_URL needs UPDATE_CERTIFICATE: no script runs unsigned.');
  const codeSigningMetadata = { keyid: 'main', alg: 'rsa-v1_5-sha256' };
  return { ...config, updates: { ...config.updates, url, codeSigningCertificate, codeSigningMetadata } };
}

/** Phones load nothing over http:// unless an address needs it. */
function withClearText(config) {
  const isClear = needsClearText();
  // A development build fetches its script from a computer nearby.
  const isLocalClear = process.env.NODE_ENV !== 'production';
  const NSAppTransportSecurity = isClear
    ? { NSAllowsArbitraryLoads: true }
    : { NSAllowsArbitraryLoads: false, NSAllowsLocalNetworking: isLocalClear };
  const ios = { ...config.ios, infoPlist: { ...config.ios.infoPlist, NSAppTransportSecurity } };
  return withAndroidManifest({ ...config, ios }, (android) => {
    const { $: application } = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    if (isClear) application['android:usesCleartextTraffic'] = 'true';
    return android;
  });
}

/** Adds to `app.json` what follows from the settings of the build. */
module.exports = ({ config }) => withScriptUpdates(withClearText(config));
