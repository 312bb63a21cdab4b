import { installPackages } from './setup.mjs';

await installPackages();

const { spawnSync } = await import('node:child_process');
const { buildWeb } = await import('./buildWeb.mjs');

if (!buildWeb()) process.exit(1);

const { status } = spawnSync(process.execPath, ['--import', 'tsx', 'e2e/screenshots.ts'], {
  stdio: 'inherit',
});

process.exit(status ?? 1);
