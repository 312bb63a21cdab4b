import { createServer } from './app';
import { sampleWorld } from './world/sample';

type Json = Record<string, any>; // eslint-disable-line @typescript-eslint/no-explicit-any -- answers are read freely in tests
type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export type Answer = { status: number; body: Json };

/** A server with the sample community, spoken to as the app does. */
export const startTestServer = () => {
  const server = createServer(sampleWorld(), 'no-app-built');

  const call = async (
    method: Method,
    url: string,
    { token, ...rest }: { token?: string; body?: unknown; headers?: Record<string, string> } = {},
  ): Promise<Answer> => {
    const { body, headers = {} } = rest;
    const answer = await server.inject({
      method,
      url,
      headers: { ...(token && { authorization: `Token ${token}` }), ...headers },
      payload: body as object,
    });
    return { status: answer.statusCode, body: answer.payload ? (JSON.parse(answer.payload) as Json) : {} };
  };

  /** By the last four digits of a sample number. */
  const signIn = async (digits: string) => {
    const { body } = await call('POST', '/v4/corvane_auth/user/register_or_signin', {
      body: { phone: `+1200300${digits}`, verification_code: '123456', is_new_user: true },
    });
    const token = body.access_token as string;
    const as = (method: Method, path: string, sent?: unknown) =>
      call(method, `/v4/corvane${path}`, { token, body: sent });
    return { token, user: body.user as Json, as };
  };

  return { server, call, signIn };
};
