import { useRef } from 'react';

import { useMonitoredEffect } from '../../hooks';
import { CommonUtil } from '../../utils';

const LAYOUT_MS = 100;

/** Scrolls the view to its end whenever the number changes, say the length of a list; 0 leaves it alone. */
export const useScroll = <View extends { scrollToEnd: () => void }>(count: number) => {
  const view = useRef<View>(null);
  useMonitoredEffect(
    'AnimateHook.ScrollToEnd',
    () => {
      if (count > 0)
        CommonUtil.sleep(LAYOUT_MS)
          .then(() => view.current?.scrollToEnd())
          .catch(() => {});
    },
    [count],
  );
  return view;
};
