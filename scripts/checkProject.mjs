/**
 * Generates a phone's project without any choice of a build and with all of them, and reads from it
 * what would break the build, keep the app out of the stores, or start a service that nobody chose.
 */
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join, resolve } from 'node:path';

const [platform] = process.argv.slice(2);

const sources = [
  'package.json',
  'app.json',
  'app.config.ts',
  'react-native.config.js',
  'modules',
  'scripts',
  'src/assets',
  'src/components/Icons',
];

const key = 'key_live_check';
const team = 'A1B2C3D4E5';
const servicesFile = 'google-services.json';

const allChoices = `
TANDREL_ENVIRONMENT=production
TANDREL_ATTRIBUTION_KEY=${key}
TANDREL_GOOGLE_SERVICES_FILE=${servicesFile}
TANDREL_APPLE_TEAM=${team}
`;

/** Where a project says which of Expo's modules it leaves out. */
const linking = { android: 'settings.gradle', ios: 'Podfile' };

/** Of this machine's own choices none may count. */
const env = Object.fromEntries(Object.entries(process.env).filter(([name]) => !name.startsWith('TANDREL_')));

/** The build file of each library that React Native links and of each module that Expo does, by its name there. */
const lists = {
  android: (libraries, modules) => [
    ...libraries.map(({ name, platforms }) => [
      name.replace(/^@(.+)\//, '$1_'),
      join(platforms.android.sourceDir, 'build.gradle'),
    ]),
    ...modules
      .flatMap(({ projects }) => projects)
      .map(({ name, sourceDir }) => [name, join(sourceDir, 'build.gradle')]),
  ],
  ios: (libraries, modules) =>
    [
      ...libraries.map(({ platforms }) => platforms.ios.podspecPath),
      ...modules
        .flatMap(({ pods }) => pods)
        .map(({ podName, podspecDir }) => join(podspecDir, `${podName}.podspec`)),
    ].map(file => [basename(file, '.podspec'), file]),
};

function linkedBy(run, excluded) {
  const list = (...parameters) =>
    JSON.parse(run('node_modules/expo/bin/autolinking', ...parameters, '--json'));
  const { dependencies } = list('react-native-config', '--platform', platform);
  const { modules } = list(
    'resolve',
    '--platform',
    platform === 'ios' ? 'apple' : platform,
    ...excluded.flatMap(name => ['--exclude', name]),
  );
  const files = lists[platform](Object.values(dependencies), modules);

  return new Map(files.map(([name, file]) => [name, existsSync(file) ? readFileSync(file, 'utf8') : '']));
}

/** Each returns which parts of the attribution service the project has. */
const checks = {
  android: (read, linked) => {
    const manifest = read('app/src/main/AndroidManifest.xml');

    for (const name of JSON.parse(readFileSync('app.json', 'utf8')).expo.android.blockedPermissions) {
      assert(manifest.includes(`"${name}" tools:node="remove"`), `${name} is not removed.`);
    }

    for (const [name, script] of linked) {
      assert(!/androidlame|jlayer/i.test(script), `${name} links an audio encoder under GPL.`);
    }

    assert(read('app/build.gradle').includes('/scripts/signing.gradle'), 'Releases keep the debug key.');
    assert(read('app/src/main/assets/licences.txt').includes('react-native'), 'There are no licences.');

    return {
      key: manifest.includes(key),
      patience: !!read('app/src/main/assets/branch.json'),
      adapter: linked.has('config-plugins-react-native-branch'),
    };
  },

  ios: (read, linked, hasChoices) => {
    const project = read('Tandrel.xcodeproj/project.pbxproj');
    assert.equal(project.includes(team), hasChoices, 'The signing team is not the chosen one.');
    assert(project.includes('licences.txt in Resources'), 'The licences are not in the app.');
    assert(read('Tandrel/licences.txt').includes('react-native'), 'There are no licences.');

    const info = read('Tandrel/Info.plist');

    // Apple asks for the sentence of each call in the app's libraries, also of one that the app never makes.
    for (const name of ['FaceID', 'Reminders', 'RemindersFullAccess']) {
      assert(info.includes(`<key>NS${name}UsageDescription</key>`), `${name} has no sentence.`);
    }

    return {
      key: info.includes(key),
      patience: project.includes('branch.json in Resources') && !!read('Tandrel/branch.json'),
      adapter: linked.has('ExpoAdapterBranch'),
    };
  },
};

function checkProject(hasChoices) {
  const copy = mkdtempSync(join(tmpdir(), 'tandrel-'));
  const run = (script, ...parameters) =>
    execFileSync(process.execPath, [resolve(script), ...parameters], { cwd: copy, encoding: 'utf8', env });
  const read = path => {
    const file = join(copy, platform, path);

    return existsSync(file) ? readFileSync(file, 'utf8') : '';
  };

  try {
    for (const path of sources) {
      cpSync(path, join(copy, path), { recursive: true });
    }

    symlinkSync(resolve('node_modules'), join(copy, 'node_modules'), 'junction');

    if (hasChoices) {
      writeFileSync(join(copy, '.env.local'), allChoices);
      writeFileSync(join(copy, servicesFile), '{}');
    }

    run('node_modules/expo/bin/cli', 'prebuild', '--no-install', '--platform', platform);

    const [, excluded] = read(linking[platform]).match(/\bexclude\b.*'(.+)'/) ?? [];
    const linked = linkedBy(run, excluded ? [excluded] : []);
    rmSync(join(copy, 'react-native.config.js'));
    const leftOut = [...linkedBy(run, []).keys()].filter(name => !linked.has(name));

    for (const [name, script] of linked) {
      const missing = leftOut.find(other => new RegExp(`[:'"]${other}['"]`).test(script));
      assert(!missing, `${name} is linked, but does not build without ${missing}, which is not.`);
    }

    const service = {
      ...checks[platform](read, linked, hasChoices),
      library: linked.has('react-native-branch'),
    };

    for (const [part, isThere] of Object.entries(service)) {
      assert.equal(isThere, hasChoices, `The attribution service's ${part} goes against the choice.`);
    }
  } finally {
    rmSync(copy, { recursive: true, force: true });
  }
}

checkProject(false);
checkProject(true);
