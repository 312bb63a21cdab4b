import type { BackButton } from './contract';

export type * from './contract';

export const backButton: BackButton = {
  subscribe: listener => {
    const onKeyUp = (event: KeyboardEvent) => {
      if (event.key === 'Escape') {
        listener();
      }
    };

    // An open modal takes Escape for itself on the document, which the window hears last.
    window.addEventListener('keyup', onKeyUp);

    return { remove: () => window.removeEventListener('keyup', onKeyUp) };
  },
};
