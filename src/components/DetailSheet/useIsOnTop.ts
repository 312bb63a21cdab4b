import { useEffect, useSyncExternalStore } from 'react';

const openKeys = new Set<number>();
const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

const notify = () => listeners.forEach(listener => listener());

/** Whether no sheet that opened later is still there, as the invitees are over their get-together. */
export const useIsOnTop = (key: number): boolean => {
  useEffect(() => {
    openKeys.add(key);
    notify();

    return () => {
      openKeys.delete(key);
      notify();
    };
  }, [key]);

  return useSyncExternalStore(subscribe, () => key >= Math.max(...openKeys));
};
