import axios, { create, isAxiosError, isCancel, type AxiosError, type AxiosRequestConfig } from 'axios';
import axiosRetry, { exponentialDelay } from 'axios-retry';

import { apiConfig } from '../../config';
import { ERROR_CODES } from '../../constants';
import { CorvaneError, getErrorStatus, isRefusal, tokenOfHeader } from '../../errors';
import { crashReporter } from '../../platform/crashReporter';
import { SerializeUtil, TextUtil } from '../../utils';
import { ApiPaths } from './ApiPaths';
import { backendClock } from './backendClock';
import { readAnswer } from './readAnswer';

/** How long one try may take; an upload may take longer while it moves. */
export const REQUEST_TIMEOUT_MS = 20_000;

/** Sent without the token, and accepted whatever the token is by then. */
const tokenExemptPaths: readonly (string | undefined)[] = [ApiPaths.TRANSLATIONS];

const jsonText = (value: unknown): string => {
  try {
    return JSON.stringify(value);
  } catch {
    return String(value);
  }
};

function toWire(this: AxiosRequestConfig, body: unknown): unknown {
  try {
    // Nothing but an absent body goes out without a content type.
    return SerializeUtil.serialize(body) ?? undefined;
  } catch (error) {
    crashReporter.captureMessage('Serialization failed', { tags: { method: this.method, url: this.url } });
    throw error;
  }
}

function fromWire(this: AxiosRequestConfig, text: unknown, _headers: unknown, status = 0): unknown {
  if (typeof text !== 'string' || text === '') return null;

  try {
    return status < 300 ? readAnswer(text, this.url) : SerializeUtil.deserialize(text);
  } catch (error) {
    const message = 'Deserialization failed';

    crashReporter.captureMessage(message, {
      tags: { method: this.method, url: this.url, status },
      length: text.length,
    });
    throw Object.assign(error as Error, {
      response: { status: 422, text: message },
      code: ERROR_CODES.RESPONSE_DESERIALIZATION_ERROR,
    });
  }
}

export const BackendInstance = create({
  timeout: REQUEST_TIMEOUT_MS,
  withCredentials: true,
  // The client's own conversion then makes the JSON text.
  transformRequest: [toWire, ...[axios.defaults.transformRequest ?? []].flat()],
  transformResponse: [fromWire],
});

const isTimeout = ({ code }: AxiosError): boolean => code === 'ECONNABORTED' || code === 'ETIMEDOUT';

const isLostConnection = (error: AxiosError): boolean =>
  !error.response && !isCancel(error) && !isTimeout(error);

const idempotentMethods = ['get', 'head', 'options', 'put', 'delete'];

const shouldRetry = (error: AxiosError): boolean => {
  const method = error.config?.method ?? '';
  const hasServerFailed = (error.response?.status ?? 0) >= 500 && idempotentMethods.includes(method);
  const decision = isLostConnection(error) || hasServerFailed;

  console.debug('RETRYING REQUEST? : ', decision, method, error.config?.url);

  return decision;
};

/** Names one change: whatever is sent again with the same key is done only once. */
export const newRequestKey = (): string =>
  Array.from(crypto.getRandomValues(new Uint8Array(16)), byte => byte.toString(16).padStart(2, '0')).join('');

let requestsUnderWay = 0;

const requestInterceptorId = BackendInstance.interceptors.request.use(request => {
  requestsUnderWay += 1;
  if (tokenExemptPaths.includes(request.url)) {
    request.headers.delete('Authorization');
  }

  // A retry comes by with the key that it has: the backend may have handled the try whose answer was lost.
  if (request.method !== 'get' && !request.headers.has('Idempotency-Key')) {
    request.headers.set('Idempotency-Key', newRequestKey());
  }

  return request;
});

// React Native on Android reports a time-out as a lost connection, and only this text tells.
BackendInstance.interceptors.response.use(undefined, (error: AxiosError<unknown, unknown>) => {
  const hasTimedOut =
    !error.response && (error.request as XMLHttpRequest | undefined)?.responseText === 'timeout';

  return Promise.reject(
    hasTimedOut ? Object.assign(error, { message: 'timeout', code: 'ECONNABORTED' }) : error,
  );
});

// Before the check below, which changes the code that the retry rule reads.
axiosRetry(BackendInstance, {
  retries: 3,
  retryCondition: shouldRetry,
  // Without the error, or a "Retry-After" of an hour would be waited for.
  retryDelay: count => exponentialDelay(count, undefined, 100),
  shouldResetTimeout: true,
});

const wasRetried = (error: unknown): boolean =>
  isAxiosError(error) && (error.config?.['axios-retry']?.retryCount ?? 0) > 0;

const currentToken = (): string | undefined =>
  tokenOfHeader(BackendInstance.defaults.headers.common.Authorization);

const responseInterceptorId = BackendInstance.interceptors.response.use(
  response => {
    requestsUnderWay -= 1;
    const { url, headers } = response.config;
    backendClock.observe(response.headers.date);

    // An answer that crossed a sign-out or a change of account is about somebody else.
    if (!tokenExemptPaths.includes(url) && tokenOfHeader(headers.Authorization) !== currentToken()) {
      throw new CorvaneError(ERROR_CODES.MISMATCHED_TOKEN);
    }

    return response;
  },
  (error: unknown) => {
    requestsUnderWay -= 1;
    // Each system has its own words and codes for a lost connection; callers know one form.
    const isLost = isAxiosError(error) && isLostConnection(error);

    return Promise.reject(isLost ? Object.assign(error, { message: 'Network Error', code: null }) : error);
  },
);

export const connection = {
  requestInterceptorId,
  responseInterceptorId,

  setBaseUrl: (environment?: string | null): void => {
    if (environment) {
      BackendInstance.defaults.baseURL = apiConfig.API_BASE_URL[environment];
    }
  },

  setAccessToken: (token?: string | null): void => {
    if (token) {
      BackendInstance.defaults.headers.common.Authorization = `Token ${token}`;
    }
  },

  getAccessToken: currentToken,

  isIdle: (): boolean => requestsUnderWay === 0,

  removeAccessToken: (): void => {
    unansweredRemovals.clear();
    delete BackendInstance.defaults.headers.common.Authorization;
  },
};

type Query = Readonly<Record<string, string | number | boolean>>;

type ParameterOf<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Name | ParameterOf<Rest>
  : Path extends `${string}:${infer Name}`
    ? Name
    : never;

type Filled = { template: string; parameters: Readonly<Record<string, string | number>> };

/** Filled in only while sending, so that a parameter that is refused rejects like any failed request. */
export const route = <Path extends string>(
  template: Path,
  parameters: Readonly<Record<ParameterOf<Path>, string | number>>,
): Filled => ({ template, parameters });

const send = async <Answer>(
  request: AxiosRequestConfig,
  path: string | Filled,
  query?: Query,
): Promise<Answer> => {
  const filled = typeof path === 'string' ? path : TextUtil.encodeRouteParams(path.template, path.parameters);
  const texts = Object.entries(query ?? {}).map(([name, value]) => [name, String(value)]);
  const url = texts.length ? `${filled}?${new URLSearchParams(texts)}` : filled;
  const { data } = await BackendInstance.request<Answer>({ ...request, url });

  return data;
};

type Removal = {
  method?: 'delete' | 'post';
  data?: unknown;
  query?: Query;
  /** How the backend refuses to remove what is gone. */
  goneAs?: readonly number[];
};

/** The removals that may have been made although no answer came. */
const unansweredRemovals = new Set<string>();

const remove = async <Answer = void>(
  path: string | Filled,
  { method = 'delete', data, query, goneAs = [404] }: Removal = {},
): Promise<Answer | undefined> => {
  const removal = jsonText([method, path, data, query]);

  try {
    const answer = await send<Answer>({ method, data }, path, query);
    unansweredRemovals.delete(removal);

    return answer;
  } catch (error) {
    if (!isRefusal(error)) {
      unansweredRemovals.add(removal);
      throw error;
    }

    const wasSentBefore = unansweredRemovals.delete(removal) || wasRetried(error);
    if (wasSentBefore && goneAs.includes(getErrorStatus(error) ?? 0)) return undefined;
    throw error;
  }
};

const headersWith = (key: string | undefined) => (key ? { 'Idempotency-Key': key } : {});

/**
 * Sends one request and answers the converted body, which nobody reads where no type is named. Query names are
 * spelled as they travel.
 */
export const api = {
  get: <Answer>(path: string | Filled, query?: Query) => send<Answer>({ method: 'get' }, path, query),

  /** Whoever may ask for the same thing again hands in its key. */
  post: <Answer = void>(path: string | Filled, data?: unknown, key?: string) =>
    send<Answer>({ method: 'post', data, headers: headersWith(key) }, path),

  put: <Answer>(path: string | Filled, data: unknown) => send<Answer>({ method: 'put', data }, path),

  patch: <Answer = void>(path: string | Filled, data: unknown, query?: Query, key?: string) =>
    send<Answer>({ method: 'patch', data, headers: headersWith(key) }, path, query),

  delete: <Answer = void>(path: string | Filled) => send<Answer>({ method: 'delete' }, path),

  /**
   * Takes something away. What is gone already counts as removed when this app has asked for it before and got no
   * answer; there is then nothing to answer.
   */
  remove,
};
