import { GlobalSpinner } from '../utils';

let latest: object | undefined;
let isLoading = false;

/**
 * What a parent has tapped last of all that leads somewhere: a notification, an alert or a link. One that loads slowly
 * opens nothing once another was tapped.
 */
export const latestTap = {
  set: (tap: object): void => {
    // The spinner would cover what this one opens.
    if (isLoading) GlobalSpinner.hideNow();
    isLoading = false;
    latest = tap;
  },

  is: (tap: object): boolean => tap === latest,

  /** Loads what the latest tap leads to, under the spinner. */
  load: async <Result>(tap: object, load: () => Promise<Result>): Promise<Result> => {
    isLoading = true;

    return GlobalSpinner.wrap(load).finally(() => {
      if (latestTap.is(tap)) isLoading = false;
      // The spinner has gone with this one, and a later one still loads.
      else if (isLoading) GlobalSpinner.show();
    });
  },
};
