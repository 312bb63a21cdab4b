import { AccessibilityInfo, Keyboard, type View } from 'react-native';

import type { Focus } from './contract';

export type * from './contract';

/** A screen reader passes over a view that is still growing. */
const SETTLING_MS = 250;

const moveTo = (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');

export const focus: Focus = {
  beginVisit: opener => {
    // Nothing else closes it, and it would cover the layer.
    Keyboard.dismiss();
    let entering: ReturnType<typeof setTimeout> | undefined;

    return {
      enter: view => {
        entering = setTimeout(() => moveTo(view), SETTLING_MS);
      },
      leave: () => {
        if (entering === undefined) return;
        clearTimeout(entering);
        entering = undefined;
        if (opener) moveTo(opener);
      },
    };
  },
};
