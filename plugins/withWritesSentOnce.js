const { copyFileSync, mkdirSync } = require('node:fs');
const { join } = require('node:path');
const { CodeGenerator, withMainApplication } = require('expo/config-plugins');

/** Puts `SendOnce.kt` into Android's project and calls it first, before anything makes a client of its own. */
module.exports = (config) =>
  withMainApplication(config, ({ modRequest, modResults, ...android }) => {
    const folder = join(modRequest.platformProjectRoot, 'app/src/main/java/freight');
    mkdirSync(folder, { recursive: true });
    copyFileSync(join(__dirname, 'SendOnce.kt'), join(folder, 'SendOnce.kt'));
    const { contents } = CodeGenerator.mergeContents({
      src: modResults.contents,
      newSrc: '    freight.sendWritesOnce()',
      tag: 'send-once',
      comment: '    //',
      anchor: /super\.onCreate\(\)/,
      offset: 1,
    });
    return { ...android, modRequest, modResults: { ...modResults, contents } };
  });
