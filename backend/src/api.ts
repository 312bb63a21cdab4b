/** What all routes of the REST API share. */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { ValidationError, type AnyObject, type InferType, type ObjectSchema } from 'yup';

import { forbidden, invalid } from './refusal';
import type { Push } from './world/events';
import { householdOf } from './world/profiles';
import type { Household, Session, World } from './world/world';
import { fromWire, toWire } from './wire';

export type Caller = { session: Session; household: Household; member: number };

declare module 'fastify' {
  interface FastifyRequest {
    caller: Caller | null;
    /** The body as it arrived, before its keys were converted. */
    sentBody: unknown;
    /** News of this call, sent once it is answered. */
    news: Push[];
  }
  interface FastifyContextConfig {
    /** The call is answered whoever asks. */
    isOpen?: boolean;
  }
}

export const open = { config: { isOpen: true } };

export const originOf = (request: FastifyRequest) => `${request.protocol}://${request.host}`;

export const tokenOf = (request: FastifyRequest) => request.headers.authorization?.split(' ')[1];

export const identify = (world: World, request: FastifyRequest) => {
  const token = tokenOf(request);
  const session = token && world.sessions.get(token);
  if (!session) {
    if (request.routeOptions.config.isOpen) return;
    // The app signs out on exactly this text, so a call without a token must not get it.
    throw forbidden(token ? 'Invalid token.' : 'This call needs an access token.');
  }
  const household = householdOf(world, session.household);
  request.caller = { session, household, member: session.member };
};

export const callerOf = (request: FastifyRequest): Caller => {
  if (!request.caller) throw forbidden('This call needs an access token.');
  return request.caller;
};

export const bodyOf = <T extends ObjectSchema<AnyObject>>(schema: T, request: FastifyRequest): InferType<T> =>
  read(schema, request.body ?? {});

/** Fields that the schema does not name are left out. */
export const read = <T extends ObjectSchema<AnyObject>>(schema: T, value: unknown): InferType<T> => {
  try {
    return schema.validateSync(value, { stripUnknown: true });
  } catch (error) {
    // The validator itself stumbles over some values, such as a list where it would trim a text.
    throw invalid(error instanceof ValidationError ? error.message : 'The body has the wrong form.');
  }
};

export const idOf = (request: FastifyRequest, name = 'id') => Number((request.params as AnyObject)[name]);

export const queryOf = (request: FastifyRequest) => {
  const query = request.query as Record<string, string | undefined>;
  const doubled = Object.keys(query).find(name => Array.isArray(query[name]));
  if (doubled) throw invalid(`The parameter ${doubled} is given twice.`);
  return query;
};

export const nothing = (reply: FastifyReply) => reply.code(204).send();

/** A text alone, as JSON. */
export const sendText = (reply: FastifyReply, text: string) =>
  reply.type('application/json').send(JSON.stringify(text));

export const speakWire = (api: FastifyInstance) => {
  api.decorateRequest('caller', null);
  api.decorateRequest('sentBody', null);
  api.decorateRequest('news');

  api.removeAllContentTypeParsers();
  api.addContentTypeParser('application/json', { parseAs: 'string' }, (request, text, done) => {
    try {
      request.sentBody = text ? (JSON.parse(String(text)) as unknown) : null;
      done(null, fromWire(request.sentBody));
    } catch {
      done(invalid('The body is not JSON.'));
    }
  });
  api.addContentTypeParser('*', { parseAs: 'buffer' }, (_, bytes, done) => done(null, bytes));

  api.addHook('onRequest', async request => {
    request.news = [];
  });
  api.addHook('preSerialization', async (request, _, payload) => toWire(payload, originOf(request)));
};
