type TearDown = (shouldDeleteToken: boolean) => Promise<void>;

let tearDown: TearDown = async () => undefined;
let running: Promise<void> | undefined;

/** Hands in what a sign-out does; it lies above the store. */
export const connectSignOut = (connected: TearDown): void => {
  tearDown = connected;
};

/** Does nothing while an earlier sign-out is still at work. */
export const startSignOut = (shouldDeleteToken: boolean): void => {
  running ??= tearDown(shouldDeleteToken)
    .catch(error => console.error('Unable to sign out', error))
    .finally(() => {
      running = undefined;
    });
};

/** Whoever signs in waits for it: the end of a sign-out would take the new token along. */
export const signOutFinished = (): Promise<void> => running ?? Promise.resolve();
