import { installPackages } from './setup.mjs';

installPackages();

const { spawnSync } = await import('node:child_process');
const { build } = await import('esbuild');
const { buildWeb } = await import('./buildWeb.mjs');
const { findChromium } = await import('./chromium.mjs');

const outdir = '.cache/bench';

// The same modules as in the app, in their browser form: React Native's own files don't run in Node.
await build({
  entryPoints: { store: 'bench/index.ts', chat: 'e2e/chat.bench.ts' },
  bundle: true,
  platform: 'node',
  format: 'cjs',
  outdir,
  external: ['@playwright/test'],
  logLevel: 'error',
  define: { __DEV__: 'false', self: 'globalThis' },
  alias: { 'react-native': 'react-native-web' },
  mainFields: ['browser', 'module', 'main'],
  resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.mjs', '.json'],
  loader: { '.js': 'jsx', '.png': 'file', '.ttf': 'file', '.wav': 'file' },
});

const run = (name, environment) => {
  const env = { ...process.env, ...environment };
  const { status } = spawnSync(process.execPath, [`${outdir}/${name}.js`], { stdio: 'inherit', env });

  return status === 0;
};

const isGood = run('store') && buildWeb() && run('chat', { CHROMIUM_PATH: findChromium() });
process.exit(isGood ? 0 : 1);
