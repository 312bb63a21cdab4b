import type * as Library from 'react-native-branch';

import { buildChoices } from '../buildChoices';
import type { Attribution, OpenReport } from './contract';

export type * from './contract';

/** The start waits for the first report, and the library has no limit of its own. */
const LONGEST_WAIT_MS = 5000;

const emptyOpening: OpenReport = { params: null, error: null };

// eslint-disable-next-line @typescript-eslint/no-require-imports -- a build without a key never loads it
const library = () => require('react-native-branch') as typeof Library;

const standardEvents = { login: 'Login', 'registration-completed': 'CompleteRegistration' } as const;

const withKey: Attribution = {
  subscribe: listener => {
    const timer = setTimeout(listener, LONGEST_WAIT_MS, emptyOpening);
    const unsubscribe = library().default.subscribe(({ params, error }) => {
      clearTimeout(timer);
      listener({ params: params ?? null, error: error ? new Error(error) : null });
    });

    return {
      remove: () => {
        clearTimeout(timer);
        unsubscribe();
      },
    };
  },
  firstReferringParams: () => library().default.getFirstReferringParams(),
  logEvent: async (event, customData) => {
    const { BranchEvent } = library();

    await new BranchEvent(BranchEvent[standardEvents[event]], [], { customData }).logEvent();
  },
};

const withoutKey: Attribution = {
  subscribe: listener => {
    const timer = setTimeout(listener, 0, emptyOpening);

    return { remove: () => clearTimeout(timer) };
  },
  firstReferringParams: async () => ({}),
  logEvent: async () => {},
};

export const attribution = buildChoices.hasAttributionKey ? withKey : withoutKey;
