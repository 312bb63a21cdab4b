import { addEventListener } from '@react-native-community/netinfo';

import type { Connectivity } from './contract';

export type * from './contract';

export const connectivity: Connectivity = {
  subscribe: listener => ({
    remove: addEventListener(({ isConnected, isInternetReachable }) =>
      listener({ isConnected, isInternetReachable }),
    ),
  }),
};
