/**
 * For journeys and for trying things out; no other backend has this. Bodies and
 * answers are JSON in the REST API's spelling. A household is named by the
 * phone number of one of its adults, in E.164 form.
 *
 * GET    /dev/texts?phone=            texts sent, newest first: {phone, text, code, sent_ts}
 * GET    /dev/mails?to=               mails sent, newest first: {to, subject, text, link_url, sent_ts}
 * GET    /dev/feedback                feedback and reports, newest first
 * GET    /dev/requests?path=&method=  the last calls of the REST API, newest first:
 *                                     {method, path, query, body}; `path` without "/v4", "*" for any part
 * POST   /dev/faults                  {method?, path, status?, body?, delay_ms?, times?}: delays the next
 *                                     calls (one unless told), or answers them with the status itself;
 *                                     status 0 breaks the connection. Files too: "/media/<bucket>/posts/…"
 * DELETE /dev/faults                  back to normal
 * POST   /dev/revoke                  {phone}: ends all sign-ins of that number
 * POST   /dev/flags                   {phone, ...}: sets user flags, also those that only a server sets
 * POST   /dev/clock                   {ahead_ms}: moves this server's time forward
 * POST   /dev/posts                   {chat, from, text}: a post by "persona", "community_team" or "assistant"
 * POST   /dev/calendar_setup          {directory, ...}: sets first_newsletter_email or first_manual_newsletter
 *                                     ({is_processed, is_fully_reviewed}), has_someone_setup_auto_forwarding,
 *                                     or the import fields of a root
 * POST   /dev/sockets/close           {phone, code}; 1006 breaks the connection
 * POST   /dev/sockets/hold            {phone}: leaves handshakes unanswered until /dev/sockets/release {phone}
 */
import { setTimeout as sleep } from 'node:timers/promises';

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { mixed, number, object, string } from 'yup';

import { bodyOf, nothing, queryOf, speakWire } from './api';
import { notFound } from './refusal';
import { reportCalendarProgress } from './routes/calendarSetUp';
import type { Sockets } from './sockets';
import { toWire } from './wire';
import { day } from './world/clock';
import { post } from './world/posts';
import { changeFlags } from './world/households';
import { householdOf } from './world/profiles';
import { endSessions } from './world/sessions';
import { staff } from './world/staff';
import type { World } from './world/world';

type Call = { method: string; path: string; query: unknown; body: unknown };

const faultBody = object({
  method: string(),
  path: string().required(),
  status: number(),
  body: mixed(),
  delayMs: number().default(0),
  times: number().default(1),
});

const phoneBody = object({ phone: string().required() });

const keptCalls = 200;
const century = 36_500 * day;

const pathOf = ({ url }: FastifyRequest) => url.replace(/^\/v4/, '').replace(/\?.*$/, '');

const matches = (pattern: string, path: string) => {
  const parts = pattern.split('*').map(part => part.replace(/[.+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^${parts.join('[^/]*')}/?$`).test(path);
};

export const createDevTools = (world: World, sockets: Sockets) => {
  const calls: Call[] = [];
  let faults: ReturnType<typeof faultBody.validateSync>[] = [];

  const householdBy = (phone: string) => {
    const household = [...world.households.values()].find(({ members }) =>
      members.some(({ approvedPhone }) => approvedPhone === phone),
    );
    if (!household) throw notFound('phone number');
    return household;
  };

  /** Brings about the fault that was ordered for this request. */
  const disturb = async (request: FastifyRequest, reply: FastifyReply) => {
    const path = pathOf(request);
    const fault = faults.find(
      ({ method, path: pattern, times }) =>
        times > 0 && matches(pattern, path) && (!method || method.toUpperCase() === request.method),
    );
    if (!fault) return undefined;
    fault.times -= 1;
    await sleep(fault.delayMs);
    if (fault.status === undefined) return undefined;
    if (fault.status === 0) {
      reply.hijack();
      request.raw.socket.destroy();
      return reply;
    }
    return reply
      .code(fault.status)
      .type('application/json')
      .send(JSON.stringify(fault.body ?? {}));
  };

  /** Runs before every call of the REST API, whoever makes it. */
  const intervene = (request: FastifyRequest, reply: FastifyReply) => {
    calls.unshift({
      method: request.method,
      path: pathOf(request),
      query: request.query,
      body: request.sentBody,
    });
    calls.length = Math.min(calls.length, keptCalls);
    return disturb(request, reply);
  };

  const routes = async (dev: FastifyInstance) => {
    speakWire(dev);

    dev.get('/texts', async request => {
      const { phone } = queryOf(request);
      return world.texts.filter(sent => !phone || sent.phone === phone).reverse();
    });

    dev.get('/mails', async (request, reply) => {
      const { to } = queryOf(request);
      const mails = world.mails.filter(sent => !to || sent.to === to).reverse();
      // The link stays a path: the phone that opens it may know this server by another address.
      return reply.type('application/json').send(JSON.stringify(toWire(mails, '')));
    });

    dev.get('/feedback', async () => world.feedback.toReversed());

    dev.get('/requests', async (request, reply) => {
      const { path, method } = queryOf(request);
      const found = calls.filter(
        call => (!path || matches(path, call.path)) && (!method || method.toUpperCase() === call.method),
      );
      // As it arrived, so the keys stay as they are.
      return reply.type('application/json').send(JSON.stringify(found));
    });

    dev.post('/faults', async (request, reply) => {
      const fault = bodyOf(faultBody, request);
      const { body } = (request.sentBody ?? {}) as { body?: unknown };
      faults.push({ ...fault, body: body as typeof fault.body });
      return nothing(reply);
    });

    dev.delete('/faults', async (_, reply) => {
      faults = [];
      return nothing(reply);
    });

    dev.post('/revoke', async (request, reply) => {
      const { phone } = bodyOf(phoneBody, request);
      endSessions(world, session => session.phone === phone);
      sockets.closeEnded();
      return nothing(reply);
    });

    dev.post('/flags', async request => {
      const household = householdBy(bodyOf(phoneBody, request).phone);
      const { phone, ...flags } = request.body as { phone: string };
      sockets.deliver(changeFlags(world, household, flags));
      return household.flags;
    });

    dev.post('/clock', async (request, reply) => {
      world.clock.move(
        bodyOf(object({ aheadMs: number().min(-century).max(century).required() }), request).aheadMs,
      );
      return nothing(reply);
    });

    const staffPostBody = object({
      chat: number().required(),
      from: mixed<'persona' | 'community_team' | 'assistant'>()
        .oneOf(['persona', 'community_team', 'assistant'])
        .required(),
      text: string().required(),
    });
    const authors = {
      persona: staff.persona,
      community_team: staff.communityTeam,
      assistant: staff.assistant,
    };
    dev.post('/posts', async request => {
      const { chat: id, from, text } = bodyOf(staffPostBody, request);
      const chat = world.chats.get(id);
      if (!chat) throw notFound('chat');
      const written = post(world, { household: householdOf(world, authors[from]) }, chat, { text });
      sockets.deliver(written.pushes);
      return written.post;
    });

    dev.post('/calendar_setup', async (request, reply) => {
      sockets.deliver(reportCalendarProgress(world, request));
      return nothing(reply);
    });

    dev.post('/sockets/close', async (request, reply) => {
      const { phone, code } = bodyOf(phoneBody.shape({ code: number().required() }), request);
      sockets.close(householdBy(phone).id, code);
      return nothing(reply);
    });

    dev.post('/sockets/hold', async (request, reply) => {
      sockets.holdHandshakes(householdBy(bodyOf(phoneBody, request).phone).id);
      return nothing(reply);
    });

    dev.post('/sockets/release', async (request, reply) => {
      sockets.releaseHandshakes(householdBy(bodyOf(phoneBody, request).phone).id);
      return nothing(reply);
    });
  };

  return { disturb, intervene, routes };
};
