/*
 * Serves the calls that belong to no single tool: the snapshot a session refreshes from, the text
 * catalogue, translation of a text, and feedback. Feedback is the one call here that changes the
 * world.
 */
import type { FastifyInstance } from 'fastify';
import { number, object, string } from 'yup';

import { bodyOf, callerOf, open, queryOf, sendText } from '../api';
import { catalogue, translate } from '../world/sample/texts';
import { snapshot } from '../world/snapshot';
import type { World } from '../world/world';

const feedbackBody = object({ feedback: string().defined(), type: number().required() });

export const generalRoutes = (api: FastifyInstance, world: World) => {
  api.get('/corvane/refresh', async request => snapshot(world, callerOf(request).session));

  api.get('/corvane/translations', open, async () => ({
    translations: Object.entries(catalogue).map(([messageId, text]) => ({ messageId, text })),
    version: 1,
  }));

  api.get('/corvane/translate', async (request, reply) => {
    // A missing parameter becomes an empty string, so translate receives two strings even when the
    // query is bare.
    const { text = '', target = '' } = queryOf(request);
    return sendText(reply, translate(text, target));
  });

  api.post('/corvane/feedback', async request => {
    const { household } = callerOf(request);
    const sent = bodyOf(feedbackBody, request);
    // The stored entry gains the sender's household and the time, while the caller gets back just
    // what was sent.
    world.feedback.push({ household: household.id, ...sent, sentTs: world.clock.stamp() });
    return sent;
  });
};
