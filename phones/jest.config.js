const { transformIgnorePatterns } = require('../scripts/jest-transpiled');

/** The app as one phone runs it: its files for that platform, its phone sides and the React Compiler. */
const phone = platform => {
  const { watchPlugins, ...preset } = require(`jest-expo/${platform}/jest-preset`);
  const caller = { name: 'metro', bundler: 'metro', platform, supportsReactCompiler: true };

  return {
    ...preset,
    displayName: platform,
    rootDir: `${__dirname}/..`,
    testMatch: ['<rootDir>/phones/*.test.ts'],
    resolver: '<rootDir>/scripts/jest-resolver.js',
    transform: { ...preset.transform, '\\.[jt]sx?$': ['babel-jest', { caller }] },
    transformIgnorePatterns,
    setupFiles: ['<rootDir>/phones/fakes/keepNodeFetch.js', ...preset.setupFiles],
    setupFilesAfterEnv: [
      '<rootDir>/scripts/jest-setup.js',
      '<rootDir>/phones/fakes/network.js',
      '<rootDir>/phones/fakes/nativeModules.js',
      '<rootDir>/phones/fakes/scrolling.js',
    ],
  };
};

module.exports = { projects: [phone('ios'), phone('android')], testTimeout: 180_000 };
