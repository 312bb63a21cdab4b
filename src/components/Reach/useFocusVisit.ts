import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

import type { FocusVisit } from '../../platform/focus';

/** The view with this ref has the focus for as long as the visit is given. */
export const useFocusVisit = (visit: FocusVisit | undefined) => {
  const layer = useRef<View>(null);

  useEffect(() => {
    if (layer.current) visit?.enter(layer.current);
    return visit?.leave;
  }, [visit]);

  return layer;
};
