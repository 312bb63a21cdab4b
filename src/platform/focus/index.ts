import { AccessibilityInfo, type View } from 'react-native';

import type { Focus } from './contract';

export type * from './contract';

/** A screen reader passes over a view that is still growing. */
const SETTLING_MS = 250;

const moveTo = (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');

export const focus: Focus = {
  beginVisit: opener => {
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
