import { existsSync } from 'node:fs';

import fastifyStatic from '@fastify/static';
import fastifyWebsocket from '@fastify/websocket';
import fastify, { type FastifyInstance } from 'fastify';

import { albumRoutes } from './albums';
import { identify, speakWire } from './api';
import { createDevTools } from './dev';
import { repeatAnswers } from './idempotency';
import { pageRoutes } from './pages';
import { pictureRoutes } from './pictures/routes';
import { notFound, Refusal } from './refusal';
import { accountRoutes } from './routes/account';
import { calendarSetUpRoutes } from './routes/calendarSetUp';
import { careRoutes } from './routes/care';
import { chatRoutes } from './routes/chats';
import { directoryProfileRoutes } from './routes/directoryProfiles';
import { familyRoutes } from './routes/family';
import { friendRoutes } from './routes/friends';
import { fyiRoutes } from './routes/fyis';
import { generalRoutes } from './routes/general';
import { gridPictureRoutes } from './routes/gridPictures';
import { getTogetherRoutes } from './routes/getTogethers';
import { structureRoutes } from './routes/structure';
import { toolRoutes } from './routes/tools';
import { uploadRoutes } from './routes/uploads';
import { createSockets } from './sockets';
import { toWire } from './wire';
import { endMutes } from './world/chats';
import type { World } from './world/world';

const serveApp = (server: FastifyInstance, folder: string) => {
  server.register(fastifyStatic, { root: folder });

  const isOfServer = (url: string) => /^\/(v4|dev|media|socket|help|albums|store)(\/|$)/.test(url);
  const isFile = (url: string) => /^[^?]*\.\w+(\?|$)/.test(url);
  server.setNotFoundHandler(async (request, reply) => {
    const { method, url } = request;
    if (method !== 'GET' || isOfServer(url) || isFile(url)) throw notFound('address');
    // The app itself knows the rest of its addresses.
    return reply.sendFile('index.html');
  });
};

/**
 * The page that shows each change at once comes from a server of its own, so its browser asks whether it may call
 * this one. Any page may: no cookie signs anybody in here.
 */
const answerOtherOrigins = (server: FastifyInstance) => {
  server.addHook('onRequest', async ({ method, headers }, reply) => {
    // Without it a browser would keep a picture that a page showed, and refuse the copy to a script.
    reply.header('vary', 'Origin');
    if (!headers.origin) return undefined;

    reply.headers({
      'access-control-allow-origin': headers.origin,
      'access-control-allow-credentials': 'true',
      'access-control-expose-headers': 'Date',
    });
    if (method !== 'OPTIONS') return undefined;

    return reply
      .code(204)
      .headers({
        'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
        'access-control-allow-headers': 'Authorization, Content-Type, Content-Disposition, Idempotency-Key',
      })
      .send();
  });
};

export const createServer = (world: World, appFolder: string): FastifyInstance => {
  const server = fastify({
    // Whoever closes it does not wait for phones that are still connected.
    forceCloseConnections: true,
    routerOptions: { ignoreTrailingSlash: true, ignoreDuplicateSlashes: true },
  });
  const sockets = createSockets(world);
  const devTools = createDevTools(world, sockets);

  server.setErrorHandler((error: Error & { statusCode?: number }, request, reply) => {
    const refusal =
      error instanceof Refusal ? error : new Refusal(error.statusCode ?? 500, 'Something went wrong here.');
    if (refusal.status >= 500) console.error(request.method, request.url, error);
    return reply
      .code(refusal.status)
      .type('application/json')
      .send(JSON.stringify(toWire(refusal.reason, '')));
  });

  // The app sets its idea of the backend's clock by this.
  server.addHook('onSend', async (_, reply) => {
    reply.header('date', new Date(world.clock.now()).toUTCString());
  });

  answerOtherOrigins(server);

  server.register(fastifyWebsocket);
  server.register(async rooms => sockets.listen(rooms));
  server.register(devTools.routes, { prefix: '/dev' });
  server.register(async site => {
    pageRoutes(site);
    albumRoutes(site, world);
  });
  server.register(async media => {
    media.addHook('preHandler', devTools.disturb);
    pictureRoutes(media, world);
  });
  server.register(
    async api => {
      speakWire(api);
      api.addHook('preHandler', devTools.intervene);
      api.addHook('preHandler', async request => {
        endMutes(world);
        identify(world, request);
      });
      repeatAnswers(api);
      api.addHook('onResponse', async request => {
        // Such a question of a browser is answered before there is a list.
        sockets.deliver(request.news ?? [], request.caller?.session.token);
        sockets.closeEnded();
      });

      accountRoutes(api, world);
      familyRoutes(api, world);
      friendRoutes(api, world);
      gridPictureRoutes(api, world);
      calendarSetUpRoutes(api, world);
      directoryProfileRoutes(api, world);
      structureRoutes(api, world);
      chatRoutes(api, world);
      toolRoutes(api, world);
      fyiRoutes(api, world);
      getTogetherRoutes(api, world);
      careRoutes(api, world);
      generalRoutes(api, world);
      await api.register(async uploads => uploadRoutes(uploads, world));
      api.all('/*', async () => {
        throw notFound('address');
      });
    },
    { prefix: '/v4' },
  );

  if (existsSync(appFolder)) serveApp(server, appFolder);
  return server;
};
