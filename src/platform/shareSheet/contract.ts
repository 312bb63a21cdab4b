export type ShareResult = { action: 'sharedAction' | 'dismissedAction' };

export type ShareSheet = {
  /** Shows the system's share dialog and resolves once it has closed. */
  share(content: { message: string; title?: string }): Promise<ShareResult>;
};
