import { installPackages } from './setup.mjs';

const shell = process.ppid;

await installPackages();

const { spawn } = await import('node:child_process');
const { createInterface } = await import('node:readline');
const { buildWeb } = await import('./buildWeb.mjs');

if (!buildWeb()) {
  process.exit(1);
}

const backend = spawn(process.execPath, ['--import', 'tsx', 'backend/src/server.ts'], {
  env: { ...process.env, PORT: process.env.PORT ?? '8080', SHOW_SAMPLES: '1' },
  stdio: ['ignore', 'pipe', 'inherit'],
});

createInterface({ input: backend.stdout }).on('line', line => {
  const port = /^ready (\d+)$/.exec(line)?.[1];
  console.log(port ? `Tandrel is running at http://localhost:${port}` : line);
});

let isStopping = false;

const stop = () => {
  isStopping = true;
  backend.kill('SIGTERM');
};

for (const signal of ['SIGINT', 'SIGTERM']) {
  process.on(signal, stop);
}

// `kill` on `npm start` ends npm and its shell, which tells nobody.
setInterval(() => {
  if (process.ppid !== shell) stop();
}, 500);

backend.on('exit', code => process.exit(isStopping ? 0 : (code ?? 1)));
