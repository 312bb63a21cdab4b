import { installPackages } from './setup.mjs';

installPackages();

const { spawnSync } = await import('node:child_process');
const { build } = await import('esbuild');

const outfile = '.cache/bench.cjs';

// The same modules as in the app, in their browser form: React Native's own files don't run in Node.
await build({
  entryPoints: ['bench/index.ts'],
  bundle: true,
  platform: 'node',
  format: 'cjs',
  outfile,
  logLevel: 'error',
  define: { __DEV__: 'false', self: 'globalThis' },
  alias: { 'react-native': 'react-native-web' },
  mainFields: ['browser', 'module', 'main'],
  resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.mjs', '.json'],
  loader: { '.js': 'jsx', '.png': 'file', '.ttf': 'file', '.wav': 'file' },
});

const { status } = spawnSync(process.execPath, [outfile], { stdio: 'inherit' });
process.exit(status ?? 1);
