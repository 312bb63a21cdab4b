import { spawnSync } from 'node:child_process';
import { statSync } from 'node:fs';

const changedAt = file => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;

/** Installs the packages when they are missing or older than the lock file. */
export function installPackages() {
  if (changedAt('node_modules/.package-lock.json') >= changedAt('package-lock.json')) {
    return;
  }

  console.log('Installing packages…');
  // The tools are needed even where NODE_ENV says "production".
  const install = spawnSync('npm', ['ci', '--include=dev', '--no-audit', '--no-fund'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });

  if (install.status !== 0) {
    process.exit(install.status ?? 1);
  }
}
