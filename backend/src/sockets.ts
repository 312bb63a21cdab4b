/*
 * Keeps the open WebSocket connections of households and sends them the news that the routes
 * produce. A socket enters the shared set only after its first message has carried a token whose
 * session belongs to the household in the URL. Handshakes of a household can be held back and
 * released later, and until then its new sockets receive nothing. Sockets leave the set through
 * their own close event, so the closing methods never remove entries themselves.
 */
import { randomInt } from 'node:crypto';

import type { FastifyInstance } from 'fastify';
import type { WebSocket } from 'ws';

import { originOf } from './api';
import type { Push } from './world/events';
import type { World } from './world/world';
import { toWire } from './wire';

const refused = 1008;

type Connection = { household: number; token: string; socket: WebSocket; origin: string };

export type Sockets = ReturnType<typeof createSockets>;

/** One socket a phone; it says who it is in its first message and only listens after that. */
export const createSockets = (world: World) => {
  const connections = new Set<Connection>();
  /** Households whose next handshake waits for its answer. */
  const held = new Map<number, (() => void)[]>();
  // Shared by all households and raised by one for each push, so ids keep rising for as long as
  // the process runs.
  let lastEventId = randomInt(1, 2 ** 31);

  // Text that is no JSON, a bare null and an object without a token all give undefined, which
  // shakeHands then refuses.
  const tokenIn = (message: string): unknown => {
    try {
      return (JSON.parse(message) as { token?: unknown } | null)?.token;
    } catch {
      return undefined;
    }
  };

  const shakeHands = (socket: WebSocket, household: number, token: unknown, origin: string) => {
    const session = typeof token === 'string' ? world.sessions.get(token) : undefined;
    // Covers an unknown token as well as a token of another household. A household in the URL that
    // is no number becomes NaN, which equals nothing and is refused too.
    if (session?.household !== household) return socket.close(refused, 'Invalid token.');

    const answer = () => {
      // The phone may have hung up while it was kept waiting.
      if (socket.readyState !== socket.OPEN) return;
      // Joining the set comes right before the confirmation, with no await between them, so
      // deliver can't slip in a push ahead of it.
      const connection = { household, token: session.token, socket, origin };
      connections.add(connection);
      socket.on('close', () => connections.delete(connection));
      socket.send(JSON.stringify({ authenticated: true }));
    };
    // The presence of a list is what means held, not its length: the empty list set by
    // holdHandshakes is truthy and collects the first answer.
    const waiting = held.get(household);
    if (waiting) waiting.push(answer);
    else answer();
  };

  return {
    listen(server: FastifyInstance) {
      server.get<{ Params: { household: string } }>(
        '/socket/:household',
        { websocket: true },
        (socket, request) => {
          // Only the first message is read; whatever the phone sends later has no listener.
          socket.once('message', message =>
            shakeHands(socket, Number(request.params.household), tokenIn(String(message)), originOf(request)),
          );
        },
      );
    },

    deliver(news: Push[], senderToken?: string) {
      // A push takes one id and one timestamp, shared by its receivers and used up even when none
      // is connected.
      for (const { to, event, alert, exceptSender } of news) {
        const message = {
          ...event,
          actionNotificationId: (lastEventId += 1),
          timestamp: world.clock.seconds(),
          actionInAppAlert: alert && JSON.stringify({ default: alert }),
        };
        for (const { household, token, socket, origin } of connections) {
          // The sender is recognised by token, not household, so the other phones of the same
          // family still get the push.
          if (!to.includes(household) || (exceptSender && token === senderToken)) continue;
          // Converted once per connection because the result may depend on the origin that phone
          // connected through.
          socket.send(JSON.stringify(toWire(message, origin)));
        }
      }
    },

    /** Closes the sockets of phones that were signed out meanwhile. */
    closeEnded() {
      for (const { token, socket } of connections) {
        if (!world.sessions.has(token)) socket.close(refused, 'Invalid token.');
      }
    },

    close(household: number, code: number) {
      for (const connection of connections) {
        if (connection.household !== household) continue;
        // 1006 stands for a connection that broke without a word.
        if (code === 1006) connection.socket.terminate();
        else connection.socket.close(code);
      }
    },

    holdHandshakes(household: number) {
      // Holding a household twice must not replace the list, or the phones already waiting would
      // never be answered.
      if (!held.has(household)) held.set(household, []);
    },

    releaseHandshakes(household: number) {
      const waiting = held.get(household) ?? [];
      // The list is removed first, so handshakes that arrive from now on are answered at once.
      // Those waiting are then answered in order of arrival.
      held.delete(household);
      for (const answer of waiting) answer();
    },
  };
};
