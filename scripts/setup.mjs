import { spawn } from 'node:child_process';
import { once } from 'node:events';

import { isInstalled } from './installMark.mjs';

/** Installs the packages unless the last install has ended well, for the present lock file and patches. */
export async function installPackages() {
  if (isInstalled()) {
    return;
  }

  console.log('Installing packages…');
  // The tools are needed even where NODE_ENV says "production".
  const install = spawn('npm', ['ci', '--include=dev', '--no-audit', '--no-fund'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });

  // Ctrl-C also reaches npm, which then clears up for a while. Another start must not come in between.
  let isInterrupted = false;
  const wait = () => {
    if (!isInterrupted) console.log('\nnpm is clearing up. Ctrl-C again ends it at once.');
    isInterrupted = true;
  };
  process.on('SIGINT', wait);
  const [status] = await once(install, 'close');
  process.off('SIGINT', wait);

  if (isInterrupted || status !== 0) {
    process.exit(status || 130);
  }
}

if (import.meta.filename === process.argv[1]) {
  await installPackages();
}
