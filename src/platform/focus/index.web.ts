import type { Focus } from './contract';

const stopsIn = (layer: HTMLElement) =>
  [...layer.querySelectorAll<HTMLElement>('a[href], button, input, textarea, [tabindex]')].filter(
    control => control.tabIndex >= 0 && !control.matches(':disabled'),
  );

const moveTo = (element: Element | null | undefined) => {
  if (element instanceof HTMLElement) element.focus({ preventScroll: true });
};

/** Tab goes round inside the layer. */
const keepTabIn = (layer: HTMLElement) => (event: KeyboardEvent) => {
  if (event.key !== 'Tab') return;
  const stops = event.shiftKey ? stopsIn(layer).reverse() : stopsIn(layer);

  if (event.target === stops.at(-1)) {
    event.preventDefault();
    moveTo(stops[0]);
  }
};

export const focus: Focus = {
  beginVisit: () => {
    const opener = globalThis.document?.activeElement;
    let end: (() => void) | undefined;

    return {
      enter: layer => {
        if (!opener || !(layer instanceof HTMLElement)) return;
        const onKeyDown = keepTabIn(layer);
        layer.addEventListener('keydown', onKeyDown);
        if (!layer.contains(document.activeElement)) moveTo(stopsIn(layer)[0]);

        end = () => {
          layer.removeEventListener('keydown', onKeyDown);
          const { activeElement, body } = document;
          if (activeElement === body || layer.contains(activeElement)) moveTo(opener);
        };
      },
      leave: () => {
        end?.();
        end = undefined;
      },
    };
  },
};
