const drop = (event: Event) => event.stopPropagation();

/** The browser reports a click even after a gesture, to whatever the pointer went down on. */
export const dropPress = () => {
  window.addEventListener('click', drop, { capture: true });
  // The click, if there is one, comes before any timer.
  window.addEventListener(
    'pointerup',
    () => setTimeout(() => window.removeEventListener('click', drop, { capture: true })),
    { capture: true, once: true },
  );
};
