const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A file runs when something of it is first used, not when it is imported: the first screen waits for less.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
