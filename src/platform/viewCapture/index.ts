import { captureRef } from 'react-native-view-shot';

import type { ViewCapture } from './contract';

export const viewCapture: ViewCapture = {
  capture: async view => {
    const location = await captureRef(view);

    // iOS answers a plain path.
    return location.startsWith('/') ? `file://${location}` : location;
  },
};
