const preset = require('jest-expo/jest-preset');

/** Packages that Jest cannot load as they are published, beyond those that Expo's preset knows. */
const untranspiled = [
  'react-redux|@reduxjs/toolkit|immer|redux|redux-thunk|reselect',
  'react-intl|@formatjs|intl-messageformat',
  '@segment|@datadog|@sentry|uuid',
].join('|');

const transformIgnorePatterns = preset.transformIgnorePatterns.map(pattern =>
  pattern.replace('(?!(', `(?!(${untranspiled}|`),
);

module.exports = { untranspiled, transformIgnorePatterns };
