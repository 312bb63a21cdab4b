import type { StoreEnhancer } from '@reduxjs/toolkit';

let depth = 0;
const waiting = new Set<() => void>();

/** Runs several dispatches; subscribers hear of them once, after the last one. */
export const batch = (run: () => void): void => {
  depth += 1;
  try {
    run();
  } finally {
    depth -= 1;
    if (depth === 0) {
      const listeners = [...waiting];
      waiting.clear();
      listeners.forEach(listener => listener());
    }
  }
};

/** Lets the subscribers of a store wait for the end of a batch. */
export const withBatches: StoreEnhancer =
  createStore =>
  (...parameters) => {
    const store = createStore(...parameters);

    return {
      ...store,
      subscribe: listener => {
        const unsubscribe = store.subscribe(() => {
          if (depth > 0) waiting.add(listener);
          else listener();
        });

        return () => {
          waiting.delete(listener);
          unsubscribe();
        };
      },
    };
  };
