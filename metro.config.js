const { getDefaultConfig } = require('expo/metro-config');
const { demandOwnSettings } = require('./scripts/addresses');

const config = getDefaultConfig(__dirname);

config.transformer.getTransformOptions = async (_entries, { dev, platform }) => {
  if (!dev && (platform === 'android' || platform === 'ios')) demandOwnSettings();
  // A file runs when something of it is first used, not when it is imported: the first screen waits for less.
  return { transform: { experimentalImportSupport: true, inlineRequires: true } };
};

module.exports = config;
