import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

import { fingerprintOf } from './fingerprint.mjs';

const sources = [
  'src',
  'public',
  'index.js',
  'app.json',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'tsconfig.json',
  'package-lock.json',
];
const stamp = 'dist/.sources';

/** Builds the browser build into `dist/` when its sources changed; tells whether one stands there. */
export function buildWeb() {
  const current = fingerprintOf(sources);

  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === current) {
    return true;
  }

  console.log('Building the app for the browser…');
  const build = spawnSync(
    process.execPath,
    ['node_modules/expo/bin/cli', 'export', '--platform', 'web', '--output-dir', 'dist'],
    { encoding: 'utf8', env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' } },
  );

  if (build.status !== 0) {
    console.error(build.stdout + build.stderr);
    return false;
  }

  writeFileSync(stamp, current);
  return true;
}

if (import.meta.filename === process.argv[1]) {
  process.exit(buildWeb() ? 0 : 1);
}
