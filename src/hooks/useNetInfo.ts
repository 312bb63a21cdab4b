import { useState } from 'react';

import { connectivity, type ConnectivityReading } from '../platform/connectivity';
import { useMonitoredEffect } from './useMonitoredEffect';

type NetInfo = {
  prevNetInfoState: boolean | null;
  /** Whether the internet can be reached; null while the device has no answer. */
  netInfoState: boolean | null;
};

const isOnline = ({ isConnected, isInternetReachable }: ConnectivityReading): boolean | null => {
  if (isConnected === false || isInternetReachable === false) return false;

  return isConnected && isInternetReachable;
};

export const useNetInfo = (): NetInfo => {
  const [info, setInfo] = useState<NetInfo>({ prevNetInfoState: null, netInfoState: null });

  useMonitoredEffect(
    'App.SetupConnectivityListener',
    () => {
      const subscription = connectivity.subscribe(reading =>
        setInfo(({ netInfoState }) => ({
          prevNetInfoState: netInfoState,
          netInfoState: isOnline(reading),
        })),
      );

      return () => subscription.remove();
    },
    [],
  );

  return info;
};
