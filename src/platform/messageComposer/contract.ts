/** "unknown": the composer was closed, and the system does not say whether the message went out. */
export type MessageOutcome = 'sent' | 'unknown';

export type MessageComposerFailure = 'Cancelled' | 'Failed' | 'NotSupported';

export type MessageComposerError = Error & { code: MessageComposerFailure };

export type MessageComposer = {
  isAvailable(): Promise<boolean>;
  /** Rejects with a `MessageComposerError` when the person cancels or the message cannot be sent. */
  compose(message: { recipient: string; text: string }): Promise<MessageOutcome>;
};
