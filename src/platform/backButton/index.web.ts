import type { BackButton } from './contract';

const listeners = new Set<() => boolean>();

const onKeyUp = ({ key }: KeyboardEvent) => {
  // As on a phone, the latest listener is asked first, and whoever handles the press ends it.
  if (key === 'Escape') [...listeners].reverse().some(listener => listener());
};

export const backButton: BackButton = {
  subscribe: listener => {
    listeners.add(listener);
    // An open modal takes Escape for itself on the document, which the window hears last.
    window.addEventListener('keyup', onKeyUp);

    return { remove: () => void listeners.delete(listener) };
  },
};
