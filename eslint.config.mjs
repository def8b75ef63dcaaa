import js from '@eslint/js';
import importX from 'eslint-plugin-import-x';
import globals from 'globals';
import reactHooks from 'eslint-plugin-react-hooks';
import ts from 'typescript-eslint';

/** The rooms from the ground up: each imports from those before it, never from those behind it. */
const rooms = [
  'src/platform',
  'src/i18n',
  'src/network',
  'src/services',
  'src/config',
  'src/stores',
  'kiv-app-basic-module',
  'src/components',
  'src/scene',
  'src/app',
];

/** The basic package stands on the phone and the network alone. */
const packageMayNotSee = ['src/services', 'src/config', 'src/stores'];

const zones = [
  ...rooms.map((room, index) => ({
    target: room,
    from: [...rooms.slice(index + 1), 'backend', 'e2e'],
    message: `${room} stands below this room.`,
  })),
  { target: 'kiv-app-basic-module', from: packageMayNotSee, message: 'The basic package knows nothing of the app.' },
  { target: 'backend', from: rooms.filter((room) => !/network|services|config/.test(room)) },
  { target: 'e2e', from: 'src' },
].flatMap(({ target, from, message }) =>
  [from].flat().map((room) => ({
    target,
    from: room,
    // The records of the services name their wire values.
    except: target === 'src/services' && room === 'src/config' ? ['./enums'] : [],
    message,
  })),
);

/** Tests may call the local platform. */
const zonesOfTests = zones.filter(({ from }) => from !== 'backend');

export default ts.config(
  { ignores: ['dist', 'node_modules', '.expo', 'android', 'ios'] },
  js.configs.recommended,
  ts.configs.recommended,
  {
    plugins: { 'import-x': importX, 'react-hooks': reactHooks },
    settings: {
      'import-x/resolver-next': [
        (await import('eslint-import-resolver-typescript')).createTypeScriptImportResolver({
          project: './tsconfig.json',
        }),
      ],
      'import-x/parsers': { '@typescript-eslint/parser': ['.ts', '.tsx'] },
    },
    rules: {
      ...reactHooks.configs.recommended.rules,
      '@typescript-eslint/consistent-type-imports': 'error',
      '@typescript-eslint/no-require-imports': ['error', { allow: ['^@/assets/', '\\.png$'] }],
      '@typescript-eslint/no-unused-expressions': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_$' }],
      'import-x/no-cycle': 'error',
      'import-x/no-restricted-paths': ['error', { zones }],
    },
  },
  {
    files: ['**/*.testing.ts', '**/*.test.ts', '**/*.test.tsx'],
    rules: { 'import-x/no-restricted-paths': ['error', { zones: zonesOfTests }] },
  },
  { files: ['**/*.js', '**/*.mjs'], languageOptions: { globals: globals.node } },
);
