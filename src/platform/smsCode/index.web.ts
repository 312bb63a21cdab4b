import type { SmsCode } from './contract';

/** A browser has no messages to read. */
export const smsCode: SmsCode = { subscribe: () => ({ remove: () => {} }) };
