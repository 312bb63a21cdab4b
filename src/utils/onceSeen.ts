import { appState, type AppState } from '../platform/appState';

/** Runs once the app has been in view for so long. Gives the function that calls it off. */
export const onceSeen = (ms: number, run: () => void) => {
  let left = ms;
  let since = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const pause = () => {
    if (timer === undefined) return;
    clearTimeout(timer);
    timer = undefined;
    left -= Date.now() - since;
  };
  const turnTo = (state: AppState) => {
    pause();
    if (state !== 'active') return;
    since = Date.now();
    timer = setTimeout(run, left);
  };
  const subscription = appState.subscribe(turnTo);
  turnTo(appState.current());

  return () => {
    subscription.remove();
    pause();
  };
};
