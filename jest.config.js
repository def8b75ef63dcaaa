const { readFileSync } = require('node:fs');
const { parseEnv } = require('node:util');

// The local platform's settings, also where the shell has a release's.
Object.assign(process.env, parseEnv(readFileSync(`${__dirname}/.env`, 'utf8')));

module.exports = {
  preset: 'jest-expo',
  // Toasts and pauses may still be running when the last test is over.
  forceExit: true,
  testTimeout: 30_000,
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/'],
  setupFilesAfterEnv: ['./scripts/jest-setup.ts'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^backend/(.*)$': '<rootDir>/backend/$1',
    '^kiv-app-basic-module/(.*)$': '<rootDir>/kiv-app-basic-module/$1',
  },
  transformIgnorePatterns: [
    '/node_modules/(?!(.pnpm|react-native|@react-native|@react-native-community|expo|@expo|mobx|mobx-react|mobx-react-lite|@noble|@shopify/flash-list|dayjs|uuid))',
  ],
};
