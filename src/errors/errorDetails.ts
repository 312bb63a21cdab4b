import { isAxiosError } from 'axios';

import type { ActionErrorRecord } from '../types';

/** What an action attached to the failure before it threw it on. */
export const getErrorRecord = (error: unknown): ActionErrorRecord | undefined =>
  (error as { data?: ActionErrorRecord } | null | undefined)?.data;

/** Attaches what callers should tell the user, and returns the same failure to throw on. */
export const withErrorRecord = (error: unknown, data: ActionErrorRecord): unknown =>
  error instanceof Error ? Object.assign(error, { data }) : error;

/** The status the server answered; absent when no answer came. */
export const getErrorStatus = (error: unknown): number | undefined =>
  isAxiosError(error) ? error.response?.status : undefined;

const HELD_BACK = 'held-back';

/** For a request that the app itself does not send, with what the parent is told. Nothing is broken. */
export const heldBack = (message: string): unknown =>
  withErrorRecord(new Error(message), { code: HELD_BACK, message });

export const isHeldBack = (error: unknown): boolean => getErrorRecord(error)?.code === HELD_BACK;

/** Whether nothing was done. After any other failure the backend may have done what it was asked for. */
export const isRefusal = (error: unknown): boolean => {
  const status = getErrorStatus(error) ?? 0;

  return (status >= 400 && status < 500) || isHeldBack(error);
};

/** Attaches the record for the status that the server answered; a failure without one stays as it is. */
export const withRecordForStatus = (
  error: unknown,
  records: Readonly<Record<number, ActionErrorRecord>>,
): unknown => {
  const record = records[getErrorStatus(error) ?? 0];

  return record ? withErrorRecord(error, record) : error;
};

const GONE = 'gone';

/** Tells that something was deleted meanwhile. A form that was about it then closes. */
export const goneRecord = (what: string) =>
  ({ code: GONE, message: `Sorry, that ${what} no longer exists` }) satisfies ActionErrorRecord;

export const isGone = (error: unknown): boolean => getErrorRecord(error)?.code === GONE;

/** For what a link or a notification leads to: whoever may no longer see it is told the same. */
export const withGone = (error: unknown, what: string): unknown => {
  const gone = goneRecord(what);

  return withRecordForStatus(error, { 403: gone, 404: gone });
};

/** A connection that failed before any answer came. */
export const isQuickNetworkError = (error: unknown): boolean => {
  const { message, code } = (error ?? {}) as { message?: unknown; code?: unknown };

  return message === 'Network Error' && code === null;
};

export const isNetworkTimeoutError = (error: unknown): boolean =>
  (error as { code?: unknown } | null | undefined)?.code === 'ECONNABORTED';

/** The token in an `Authorization` header ("Token …"); absent when there is none. */
export const tokenOfHeader = (authorization: unknown): string | undefined =>
  (typeof authorization === 'string' && authorization.split(' ')[1]) || undefined;
