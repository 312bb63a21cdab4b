import type { Subscription } from './Subscription';

export const createListeners = <Event>() => {
  const entries = new Set<{ listener: (event: Event) => void }>();

  return {
    subscribe: (listener: (event: Event) => void): Subscription => {
      const entry = { listener };
      entries.add(entry);

      return { remove: () => void entries.delete(entry) };
    },
    notify: (event: Event) => [...entries].forEach(entry => entry.listener(event)),
  };
};
