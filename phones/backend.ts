import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createInterface } from 'node:readline';

declare global {
  var nodeFetch: typeof fetch;
  /** Where the fake network sends what the app addresses to the development backend. */
  var backendHost: string;
}

export const code = '123456';

/** Starts a development backend with a world of its own; resolves with the function that ends it. */
export const startBackend = async () => {
  const child = spawn(process.execPath, ['--import', 'tsx', 'backend/src/server.ts'], {
    env: { ...process.env, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const [line] = (await once(createInterface({ input: child.stdout }), 'line')) as [string];
  globalThis.backendHost = `127.0.0.1:${line.split(' ')[1]}`;

  return () => child.kill();
};

/** A request as another phone would send it, in the backend's spelling. */
export const post = async <Answer>(path: string, body: object, token?: string) => {
  const answer = await nodeFetch(`http://${backendHost}/v4/${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', ...(token && { Authorization: `Token ${token}` }) },
    body: JSON.stringify(body),
  });
  const text = await answer.text();

  if (!answer.ok) {
    throw new Error(`${path}: ${text}`);
  }

  return (text ? JSON.parse(text) : undefined) as Answer;
};

/** Signs the family with this number in, without the app. */
export const tokenOf = async (number: string) => {
  const phone = `+1${number.replace(/\D/g, '')}`;
  await post('corvane_auth/user/verify_phone', { phone, is_new_user: true });
  const answer = await post<{ access_token: string }>('corvane_auth/user/register_or_signin', {
    phone,
    verification_code: code,
    is_new_user: true,
    timezone: 'America/New_York',
  });

  return answer.access_token;
};
