import { isAvailableAsync, sendSMSAsync } from 'expo-sms';

import type { MessageComposer, MessageComposerError, MessageComposerFailure } from './contract';

export type * from './contract';

const failure = (code: MessageComposerFailure, cause?: unknown): MessageComposerError =>
  Object.assign(new Error(`The message was not sent: ${code}`, { cause }), { code });

export const messageComposer: MessageComposer = {
  isAvailable: () => isAvailableAsync(),
  compose: async ({ recipient, text }) => {
    if (!(await isAvailableAsync())) throw failure('NotSupported');

    const { result } = await sendSMSAsync(recipient, text).catch((error: unknown) => {
      throw failure('Failed', error);
    });

    if (result === 'cancelled') throw failure('Cancelled');

    return result;
  },
};
