import type { FastifyInstance, FastifyRequest } from 'fastify';

import { tokenOf } from './api';

type Answer = { status: number; payload: unknown };

const keptAnswers = 5000;

const keyOf = (request: FastifyRequest) => {
  const key = request.headers['idempotency-key'];
  return key ? `${tokenOf(request)} ${String(key)}` : undefined;
};

/** A request that comes again, because its answer was lost, gets that answer and changes nothing. */
export const repeatAnswers = (api: FastifyInstance) => {
  const answers = new Map<string, Promise<Answer>>();
  const beingHandled = new WeakMap<FastifyRequest, (answer: Answer) => void>();

  api.addHook('preHandler', async (request, reply) => {
    const key = keyOf(request);
    if (!key) return undefined;

    const known = answers.get(key);
    if (known) {
      const { status, payload } = await known;
      return reply.code(status).type('application/json').send(payload);
    }
    answers.set(key, new Promise(resolve => beingHandled.set(request, resolve)));
    if (answers.size > keptAnswers) answers.delete(answers.keys().next().value!);
    return undefined;
  });

  api.addHook('onSend', async (request, reply, payload) => {
    const key = keyOf(request);
    // The app tries such a request again, and not to hear of the same failure.
    if (key && reply.statusCode >= 500) answers.delete(key);
    beingHandled.get(request)?.({ status: reply.statusCode, payload });
  });
};
