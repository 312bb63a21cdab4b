import { captureRef } from 'react-native-view-shot';

import type { ViewCapture } from './contract';

/** The browser's drawing ignores clip paths, so hexagons come out square. */
export const viewCapture: ViewCapture = {
  // Draws a copy beside the app: a covered screen has no size here, and the library would first copy the whole app.
  capture: async view => {
    const copy = (view as unknown as HTMLElement).cloneNode(true);
    const stage = Object.assign(document.createElement('div'), { inert: true, ariaHidden: 'true' });
    stage.style.cssText = 'position: absolute; top: -200vh; left: 0';
    stage.append(copy);
    document.getElementById('root')?.setAttribute('data-html2canvas-ignore', '');
    document.body.append(stage);

    try {
      return await captureRef({ current: copy }, { result: 'data-uri' });
    } finally {
      stage.remove();
    }
  },
};
