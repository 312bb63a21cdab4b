const { existsSync, readdirSync } = require('node:fs');

const { transformIgnorePatterns, untranspiled } = require('./scripts/jest-transpiled');

// West of Greenwich midnight in UTC is still the day before, so a stored day that is read as an instant shows.
process.env.TZ = 'America/Los_Angeles';

/** The app does this at its start. */
const extendDayjs = '<rootDir>/src/utils/extendDayjs.ts';

/** Rules and merges run in plain Node, where the app's browser side stands in for the phone. */
const logic = {
  displayName: 'logic',
  testEnvironment: 'node',
  testMatch: [
    '<rootDir>/src/**/*.test.ts',
    '<rootDir>/backend/**/*.test.ts',
    '<rootDir>/scripts/**/*.test.ts',
  ],
  transform: {
    '\\.[jt]sx?$': ['babel-jest', { presets: ['babel-preset-expo'], babelrc: false, configFile: false }],
    '\\.(png|jpg|ttf|mp3|wav)$': '<rootDir>/scripts/jest-asset.js',
  },
  globals: { __DEV__: true },
  setupFiles: [extendDayjs],
  moduleFileExtensions: ['web.ts', 'web.tsx', 'web.js', 'ts', 'tsx', 'js', 'json'],
  moduleNameMapper: { '^react-native$': 'react-native-web', '^(\\.{1,2}/.*)\\.js$': '$1' },
  transformIgnorePatterns: [
    `node_modules/(?!(react-native|@react-native|expo|expo-.*|@expo.*|react-native-.*|@react-navigation|${untranspiled})/)`,
  ],
};

/**
 * Native modules exist only in a built app, so the phone's facilities take their browser side here too. React Native
 * brings its own stand-in for the back button.
 */
const facilities = readdirSync(`${__dirname}/src/platform`).filter(
  name => name !== 'backButton' && existsSync(`${__dirname}/src/platform/${name}/index.web.ts`),
);

/** Components run on React Native's own renderer. */
const components = {
  displayName: 'components',
  preset: 'jest-expo',
  testMatch: ['<rootDir>/src/**/*.test.tsx'],
  resolver: '<rootDir>/scripts/jest-resolver.js',
  moduleNameMapper: { [`platform/(${facilities.join('|')})$`]: '<rootDir>/src/platform/$1/index.web.ts' },
  transformIgnorePatterns,
  setupFilesAfterEnv: ['<rootDir>/scripts/jest-setup.js', extendDayjs],
};

/** Only a test that hangs takes as long. On a busy machine the first of a file loads what it draws for many seconds. */
const testTimeout = 60_000;

module.exports = { projects: [logic, components], testTimeout };
