import { installPackages } from './setup.mjs';

await installPackages();

const { spawnSync } = await import('node:child_process');
const { readdirSync } = await import('node:fs');
const { build } = await import('esbuild');
const { buildWeb } = await import('./buildWeb.mjs');

const outdir = '.cache/bench';
const suffix = '.bench.ts';

/** The store is measured in Node, everything else in the browser. */
const benches = { store: 'bench/index.ts' };
for (const file of readdirSync('e2e')) {
  if (file.endsWith(suffix)) benches[file.slice(0, -suffix.length)] = `e2e/${file}`;
}

const asked = process.argv.slice(2);
const unknown = asked.filter(name => !(name in benches));

if (unknown.length > 0) {
  console.error(`There is no bench ${unknown.join(', ')}. There are ${Object.keys(benches).join(', ')}.`);
  process.exit(2);
}

const names = asked.length > 0 ? asked : Object.keys(benches);

// The same modules as in the app, in their browser form: React Native's own files don't run in Node.
await build({
  entryPoints: Object.fromEntries(names.map(name => [name, benches[name]])),
  inject: ['src/utils/extendDayjs.ts'],
  bundle: true,
  platform: 'node',
  format: 'cjs',
  outdir,
  external: ['@playwright/test', 'fastify', '@fastify/*'],
  logLevel: 'error',
  define: { __DEV__: 'false', self: 'globalThis' },
  alias: { 'react-native': 'react-native-web' },
  mainFields: ['browser', 'module', 'main'],
  resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.mjs', '.json'],
  loader: { '.js': 'jsx', '.png': 'file', '.ttf': 'file', '.wav': 'file' },
});

if (names.some(name => name !== 'store') && !buildWeb()) process.exit(1);

const failed = names.filter(
  name => spawnSync(process.execPath, [`${outdir}/${name}.js`], { stdio: 'inherit' }).status !== 0,
);

if (failed.length > 0) console.error(`Failed: ${failed.join(', ')}`);
process.exit(failed.length > 0 ? 1 : 0);
