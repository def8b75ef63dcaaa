/**
 * Adds the service of script updates to `app.json`. The phone installs a package only when its list of files bears the
 * signature that this certificate vouches for, and every file has the checksum of that list. Without an address the
 * app looks for no packages.
 */
module.exports = ({ config }) => {
  const { UPDATE_URL: url, UPDATE_CERTIFICATE: codeSigningCertificate } = process.env;
  if (!url) return { ...config, updates: { ...config.updates, enabled: false } };
  if (!codeSigningCertificate) throw new Error('UPDATE_URL needs UPDATE_CERTIFICATE: no script runs unsigned.');
  const codeSigningMetadata = { keyid: 'main', alg: 'rsa-v1_5-sha256' };
  return { ...config, updates: { ...config.updates, url, codeSigningCertificate, codeSigningMetadata } };
};
