import {
  messageComposer,
  type MessageComposerFailure,
  type MessageOutcome,
} from '../platform/messageComposer';

/** What the person has seen in the composer itself. */
const seenInComposer: readonly unknown[] = [
  'Cancelled',
  'Failed',
  'NotSupported',
] satisfies MessageComposerFailure[];

export const MessageService = {
  /** A failure that needs no further word to the user has `handled` set. */
  async send(recipient: string, text: string): Promise<MessageOutcome> {
    try {
      return await messageComposer.compose({ recipient, text });
    } catch (error) {
      if (seenInComposer.includes((error as { code?: unknown } | null)?.code)) {
        throw Object.assign(error as Error, { handled: true });
      }

      console.error(`Unable to send message.  Error: ${String(error)}`);
      throw error;
    }
  },
};
