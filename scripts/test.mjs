import { installPackages } from './setup.mjs';

await installPackages();

const { spawn } = await import('node:child_process');
const { mkdirSync, readFileSync, rmSync } = await import('node:fs');
const { relative } = await import('node:path');

const reports = '.cache/reports';
const cli = {
  eslint: 'node_modules/eslint/bin/eslint.js',
  expo: 'node_modules/expo/bin/cli',
  jest: 'node_modules/jest/bin/jest.js',
  oxlint: 'node_modules/oxlint/bin/oxlint',
  playwright: 'node_modules/@playwright/test/cli.js',
  tsc: 'node_modules/typescript/bin/tsc',
};

const asked = process.argv.slice(2);

/** Findings that depend on the types of other files can be out of date in a cache, so the whole run has none. */
const isCached = asked.length > 0;

const typesOf = project => [
  cli.tsc,
  '-p',
  project,
  ...(isCached ? ['--incremental', '--tsBuildInfoFile', `.cache/types/${project}/tsbuildinfo`] : []),
];

const phone = platform => [
  [cli.expo, 'export', '--platform', platform, '--source-maps', '--output-dir', `.cache/${platform}`],
  ['scripts/checkNative.mjs', platform],
  ['scripts/checkProject.mjs', platform],
];

const jest = (name, ...options) => ({
  commands: [[cli.jest, ...options, '--json', `--outputFile=${reports}/${name}.json`]],
  count: ({ numPassedTests, numFailedTests, numRuntimeErrorTestSuites }) => ({
    passed: numPassedTests,
    failed: numFailedTests + numRuntimeErrorTestSuites,
  }),
  failures: ({ testResults }) =>
    testResults.flatMap(({ name: path, status, assertionResults }) => {
      const failed = assertionResults.filter(test => test.status === 'failed');
      const file = relative('.', path);

      // A file that does not load has no tests.
      return status === 'failed' && failed.length === 0
        ? [file]
        : failed.map(({ fullName }) => `${file}: ${fullName}`);
    }),
});

const journeysThat = (outcome, { specs = [], suites = [] }) => [
  ...specs
    .filter(({ tests }) => tests.some(({ status }) => status === outcome))
    .map(({ file, title }) => `e2e/${file}: ${title}`),
  ...suites.flatMap(suite => journeysThat(outcome, suite)),
];

/**
 * The commands run one after the other, up to the first that fails; `count` reads a report of tests, `failures`
 * names those that failed, and `warn` what is worth a look although nothing did.
 */
const steps = {
  types: { commands: ['.', 'backend', 'phones'].map(typesOf) },
  lint: {
    commands: [
      [cli.oxlint, '--deny-warnings', '.'],
      isCached ? ['scripts/lintChanged.mjs'] : [cli.eslint, '--max-warnings', '0', '.'],
    ],
  },
  unit: jest('unit'),
  // A running app always has a timer left.
  phones: jest('phones', '--config', 'phones/jest.config.js', '--forceExit'),
  web: { commands: [['scripts/buildWeb.mjs']] },
  android: { commands: phone('android') },
  ios: { commands: phone('ios') },
  journeys: {
    // Run by themselves they too need the present app; after the step `web` nothing is left to build.
    commands: [['scripts/buildWeb.mjs'], [cli.playwright, 'test']],
    count: ({ stats }) => ({ passed: stats.expected + stats.flaky, failed: stats.unexpected }),
    failures: report => journeysThat('unexpected', report),
    warn: report => journeysThat('flaky', report).map(title => `passed only at its second try: ${title}`),
  },
};

/** The steps that run the whole app come last: they watch the clock, and the builds would slow them down. */
const rounds = [['web', 'android', 'ios', 'types', 'lint', 'unit'], ['phones'], ['journeys']];

const unknown = asked.filter(name => !(name in steps));

if (unknown.length > 0) {
  console.error(`There is no step ${unknown.join(', ')}. The steps are ${Object.keys(steps).join(', ')}.`);
  process.exit(2);
}

const isWanted = name => asked.length === 0 || asked.includes(name);
const environment = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', FORCE_COLOR: '0' };

const run = command =>
  new Promise(resolve => {
    const child = spawn(process.execPath, command, { env: environment });
    let output = '';
    child.stdout.on('data', data => (output += data));
    child.stderr.on('data', data => (output += data));
    child.on('close', code => resolve({ isGood: code === 0, output }));
  });

const reportOf = name => {
  try {
    return JSON.parse(readFileSync(`${reports}/${name}.json`, 'utf8'));
  } catch {
    return undefined;
  }
};

async function runStep(name) {
  const { commands, count, failures, warn } = steps[name];
  const started = Date.now();
  let isGood = true;
  let output = '';

  for (const command of commands) {
    if (isGood) {
      const result = await run(command);
      isGood = result.isGood;
      output += result.output;
    }
  }

  const seconds = Math.round((Date.now() - started) / 1000);
  console.log(`${isGood ? 'passed' : 'FAILED'}  ${name} (${seconds} s)`);

  if (!isGood) {
    console.log(output.slice(-20_000));
  }

  const report = count && reportOf(name);
  if (report) {
    for (const test of failures(report)) console.log(`failed: ${test}`);
    warn?.(report).forEach(line => console.log(line));
  }

  const { passed, failed } = report ? count(report) : { passed: isGood ? 1 : 0, failed: 0 };
  // A step can fail without a failing test, for example when a file does not load.
  return { passed, failed: isGood ? failed : Math.max(failed, 1) };
}

rmSync(reports, { recursive: true, force: true });
mkdirSync(reports, { recursive: true });

const totals = { passed: 0, failed: 0 };

for (const round of rounds) {
  for (const { passed, failed } of await Promise.all(round.filter(isWanted).map(runStep))) {
    totals.passed += passed;
    totals.failed += failed;
  }
}

console.log(`${totals.passed} passed, ${totals.failed} failed`);
process.exit(totals.failed === 0 ? 0 : 1);
