/*
 * Sets the lint rules for the app, its basic package, the local platform and the tests. The order
 * of `rooms` is turned into import bans, from which a milder set for tests is filtered. Further
 * rules keep out what the phones' engine lacks and two habits that the app avoids. All of it meets
 * in the exported list, where each entry names the files it applies to.
 */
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

/**
 * Makes one zone for each pair of importer and banned room, so that an exception or a filter can
 * touch a single pair. `src/scene`, for example, may not import `src/app`, `backend` or `e2e`. The
 * package gets three more bans, because services, config and stores stand before it in `rooms` and
 * would otherwise be allowed. The platform may use network, services and config, but no other
 * room. Services may reach up into config for `./enums` alone.
 */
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

const lacking = (instead) => `The phones' engine lacks it: ${instead}.`;

/** What Node, the browser and the types all know, so that only a user's phone would tell. */
const notOnPhones = {
  'no-restricted-properties': [
    'error',
    { property: 'toSorted', message: lacking('write [...list].sort(…)') },
    { object: 'Array', property: 'fromAsync', message: lacking('use Promise.all') },
    { object: 'RegExp', property: 'escape', message: lacking('search with includes') },
    ...['globalThis', 'global', 'window', 'self'].map((object) => ({
      object,
      property: 'crypto',
      message: lacking('use @noble'),
    })),
  ],
  'no-restricted-globals': ['error', { name: 'crypto', message: lacking('use @noble') }],
  'no-restricted-imports': ['error', { patterns: [{ regex: '^(node:|crypto$)', message: lacking("it is Node's") }] }],
};

/**
 * Order matters here: where several entries fit a file, a later one replaces a rule's options and
 * doesn't merge them. The tests' entry therefore has to bring its complete set of zones, and the
 * one for `e2e/phone` must follow it to switch the zones off even for tests in that folder.
 * `notOnPhones` leaves out tests and `.web` files, which don't run on a phone. The ban on imports
 * without names covers `src` and the package but not `index.ts`, which has such an import.
 */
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
    files: ['**/*.testing.{ts,tsx}', '**/*.test.ts', '**/*.test.tsx'],
    rules: { 'import-x/no-restricted-paths': ['error', { zones: zonesOfTests }] },
  },
  {
    // The phones' bundles are opened with the app's own types, but none of its code runs outside them.
    files: ['e2e/phone/**'],
    rules: {
      'import-x/no-restricted-paths': 'off',
      '@typescript-eslint/no-restricted-imports': [
        'error',
        { patterns: [{ regex: '^@/|/src/', allowTypeImports: true }] },
      ],
    },
  },
  {
    files: ['index.ts', 'src/**', 'kiv-app-basic-module/**'],
    ignores: ['**/*.test.ts', '**/*.test.tsx', '**/*.web.ts', '**/*.web.tsx'],
    rules: notOnPhones,
  },
  {
    files: ['src/**', 'kiv-app-basic-module/**'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'ImportDeclaration[specifiers.length=0]',
          message: 'Nothing registers itself by being imported: name it in src/app/wiring.ts.',
        },
        {
          selector: 'JSXIdentifier[name=/^(Pressable|Touchable)/]',
          message: 'It takes the second half of a double tap: use OnceTouch, or Touch for one without a look.',
        },
      ],
    },
  },
  { files: ['**/*.js', '**/*.mjs'], languageOptions: { globals: globals.node } },
  { files: ['**/*.js'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
);
