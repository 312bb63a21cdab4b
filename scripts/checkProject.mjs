/**
 * Generates a phone's project without any choice of a build and with all of them, and reads from it
 * what would keep the app out of the stores, or start a service that nobody chose.
 */
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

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

/** Of this machine's own choices none may count. */
const env = Object.fromEntries(Object.entries(process.env).filter(([name]) => !name.startsWith('TANDREL_')));

const checks = {
  android: (read, libraries) => {
    const manifest = read('app/src/main/AndroidManifest.xml');

    for (const name of JSON.parse(readFileSync('app.json', 'utf8')).expo.android.blockedPermissions) {
      assert(manifest.includes(`"${name}" tools:node="remove"`), `${name} is not removed.`);
    }

    for (const { name, platforms } of libraries) {
      const script = join(platforms.android.sourceDir, 'build.gradle');
      const text = existsSync(script) ? readFileSync(script, 'utf8') : '';
      assert(!/androidlame|jlayer/i.test(text), `${name} links an audio encoder under GPL.`);
    }

    assert(read('app/build.gradle').includes('/scripts/signing.gradle'), 'Releases keep the debug key.');
    assert(read('app/src/main/assets/licences.txt').includes('react-native'), 'There are no licences.');

    return manifest.includes(key);
  },

  ios: (read, _, hasChoices) => {
    const project = read('Tandrel.xcodeproj/project.pbxproj');
    assert.equal(project.includes(team), hasChoices, 'The signing team is not the chosen one.');
    assert(project.includes('licences.txt in Resources'), 'The licences are not in the app.');
    assert(read('Tandrel/licences.txt').includes('react-native'), 'There are no licences.');

    return read('Tandrel/Info.plist').includes(key);
  },
};

function checkProject(hasChoices) {
  const copy = mkdtempSync(join(tmpdir(), 'tandrel-'));
  const run = (script, ...parameters) =>
    execFileSync(process.execPath, [resolve(script), ...parameters], { cwd: copy, encoding: 'utf8', env });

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

    const linking = run(
      'node_modules/expo/bin/autolinking',
      'react-native-config',
      '--json',
      '--platform',
      platform,
    );
    const libraries = Object.values(JSON.parse(linking).dependencies);
    const isLinked = libraries.some(({ name }) => name === 'react-native-branch');
    const read = path => readFileSync(join(copy, platform, path), 'utf8');
    const hasKey = checks[platform](read, libraries, hasChoices);

    assert.deepEqual(
      { isLinked, hasKey },
      { isLinked: hasChoices, hasKey: hasChoices },
      'The attribution service goes against the choice.',
    );
  } finally {
    rmSync(copy, { recursive: true, force: true });
  }
}

checkProject(false);
checkProject(true);
