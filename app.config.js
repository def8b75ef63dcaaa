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

function withClearText(config) {
  const infoPlist = { ...config.ios.infoPlist, NSAppTransportSecurity: { NSAllowsArbitraryLoads: true } };
  return withAndroidManifest({ ...config, ios: { ...config.ios, infoPlist } }, (android) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults).$['android:usesCleartextTraffic'] = 'true';
    return android;
  });
}

/** Adds to `app.json` what follows from the settings of the build. */
module.exports = ({ config }) => withScriptUpdates(needsClearText() ? withClearText(config) : config);
