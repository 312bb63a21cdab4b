/*
 * Starts the backend on a sample world, built anew at each start and chosen through environment
 * variables, and prints a line once it accepts connections.
 */
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';

import { createServer } from './app';
import { enlarge } from './world/sample/bigWorld';
import { sampleNumbers } from './world/sample/numbers';
import { sampleWorld } from './world/sample';

/**
 * An exit status of its own lets a calling script tell a taken port from other failures, which end
 * with 1.
 */
const portTaken = 98;

const start = async () => {
  const port = Number(process.env.PORT ?? 8080);
  const world = process.env.WORLD === 'big' ? enlarge(sampleWorld()) : sampleWorld();
  const server = createServer(world, resolve('dist'));

  // Nothing outlives the process, so nothing needs to be waited for.
  for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => process.exit(0));

  try {
    await server.listen({ port, host: process.env.HOST ?? '127.0.0.1' });
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    console.error(`Port ${port} is taken. Stop what uses it, or choose another: PORT=8090 npm start`);
    process.exit(portTaken);
  }

  // Reads the port back from the socket, because with PORT=0 the system picks a free one.
  console.log(`ready ${(server.server.address() as AddressInfo).port}`);
  if (process.env.SHOW_SAMPLES === '1') {
    for (const { number, who } of sampleNumbers) console.log(`${number.padEnd(20)} ${who}`);
  }
};

start().catch(error => {
  console.error(error);
  process.exit(1);
});
