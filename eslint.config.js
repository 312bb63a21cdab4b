const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

/** The floors of `src/`, lowest first: code imports from floors below its own, never from above. */
const floors = [
  'types',
  'assets',
  'platform',
  'config',
  'theme',
  'constants',
  'utils',
  'hooks',
  'validation',
  'errors',
  'services',
  'store',
  'routing',
  'components',
  'live',
  'features',
  'navigation',
  'app',
];
const storeFloors = ['model', 'slices', 'selectors', 'actions', 'middleware'];
/** Lowest first as well: care may import chat, and chat may import profile. */
const features = ['profile', 'onboarding', 'get-togethers', 'feed', 'directories', 'chat', 'care'];

/** Two files import nothing themselves and may be read from everywhere. */
const readableFromEverywhere = ['./config/settings.ts', './constants/codes.ts'];

const pointingUp = (names, folder, except = []) =>
  names.slice(0, -1).map((name, index) => ({
    target: `${folder}/${name}`,
    from: folder,
    except: [...names.slice(0, index + 1).map(allowed => `./${allowed}`), ...except],
    message: 'Imports point down: this one reaches a floor above its own.',
  }));

const siblingsAbove = (names, folder) =>
  names.slice(0, -1).map((name, index) => ({
    target: `${folder}/${name}`,
    from: names.slice(index + 1).map(above => `${folder}/${above}`),
    message: 'This neighbour stands above; ask for it by its name or move the shared piece down.',
  }));

module.exports = defineConfig([
  { ignores: ['dist/**', '.expo/**', '.cache/**', 'android/**', 'ios/**'] },
  expo,
  {
    files: ['**/*.{ts,tsx}'],
    languageOptions: {
      parserOptions: {
        project: ['./tsconfig.json', './backend/tsconfig.json', './phones/tsconfig.json'],
        tsconfigRootDir: __dirname,
      },
    },
    rules: {
      '@typescript-eslint/no-floating-promises': ['error', { ignoreVoid: false }],
      '@typescript-eslint/no-explicit-any': 'error',
      'react-hooks/exhaustive-deps': 'error',
    },
  },
  {
    files: ['*.config.js', 'scripts/**/*.js', 'phones/**/*.js'],
    languageOptions: { globals: { __dirname: 'readonly', jest: 'readonly' } },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'ExportAllDeclaration[exportKind!="type"]',
          message: 'Name what is exported: `export *` loads its file at once, used or not.',
        },
        {
          selector:
            'JSXOpeningElement[name.name="Image"]:has(JSXIdentifier[name="contentFit"]):not(:has(JSXIdentifier[name="accessibilityLabel"]))',
          message: 'Name the picture for a screen reader, or hide it with an empty `accessibilityLabel`.',
        },
      ],
      'import/no-restricted-paths': [
        'error',
        {
          basePath: __dirname,
          zones: [
            ...pointingUp(floors, './src', readableFromEverywhere),
            ...siblingsAbove(storeFloors, './src/store'),
            ...siblingsAbove(features, './src/features'),
            { target: './src', from: ['./backend', './e2e', './bench', './phones'] },
          ],
        },
      ],
    },
  },
]);
