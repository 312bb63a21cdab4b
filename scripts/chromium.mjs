import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The shell comes first: the same browser without the parts that make a window, so it takes less of the machine. */
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];

const isProgram = file => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

const onPath = name =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .filter(Boolean)
    .map(folder => join(folder, name))
    .find(isProgram);

const installed = () => names.map(onPath).find(Boolean);

/**
 * The browser for the journeys: the one that `CHROMIUM_PATH` names, else the
 * first on the PATH, else Debian's package where this user may install it.
 * @returns {string}
 */
export function findChromium() {
  const found = process.env.CHROMIUM_PATH ?? installed();

  if (found) {
    return found;
  }

  if (process.getuid?.() === 0 && onPath('apt-get')) {
    console.log('Installing Chromium…');
    const quiet = { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } };
    spawnSync('apt-get', ['update'], quiet);
    spawnSync('apt-get', ['install', '-y', 'chromium-headless-shell'], quiet);
  }

  const program = installed();
  if (!program) throw new Error('Install Chromium or Chrome, or name it in CHROMIUM_PATH.');

  return program;
}
