import type { Press } from './contract';

const switches = new Set<string | null>(['checkbox', 'radio', 'switch', 'tab']);

const swallow = (event: Event) => event.stopPropagation();

const release = () => {
  // The click comes before any timer.
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
  window.removeEventListener('pointerup', release, { capture: true });
  window.removeEventListener('pointercancel', release, { capture: true });
};

export const press: Press = {
  /** The browser reports a click even after a gesture, to whatever the pointer went down on. */
  drop: () => {
    window.addEventListener('click', swallow, { capture: true });
    window.addEventListener('pointerup', release, { capture: true });
    window.addEventListener('pointercancel', release, { capture: true });
    // A control that shows itself pressed lets go when the window loses the focus.
    window.dispatchEvent(new Event('blur'));
  },

  /** Pressable views answer to Enter, but only buttons among them to Space. */
  acceptSpaceKey: () => {
    window.addEventListener('keydown', event => {
      const { key, repeat, target } = event;

      if (key === ' ' && target instanceof HTMLElement && switches.has(target.getAttribute('role'))) {
        // The browser would scroll.
        event.preventDefault();

        if (!repeat) target.click();
      }
    });
  },
};
