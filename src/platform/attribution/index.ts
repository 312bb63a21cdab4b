import branch, { BranchEvent } from 'react-native-branch';

import type { Attribution } from './contract';

export type * from './contract';

const standardEvents = { login: BranchEvent.Login };

export const attribution: Attribution = {
  subscribe: listener => ({
    remove: branch.subscribe(({ params, error, uri }) =>
      listener({ params: params ?? null, error: error ? new Error(error) : null, uri: uri ?? null }),
    ),
  }),
  firstReferringParams: () => branch.getFirstReferringParams(),
  logEvent: async event => {
    await new BranchEvent(standardEvents[event]).logEvent();
  },
};
