import { useEffect, useState } from 'react';

import type { CurrentRoute } from './navigation';
import { getCurrentRoute } from './rootNavigation';

/** The route that was focused when the caller mounted; it does not follow later navigation. */
export const useCurrentRoute = () => {
  const [route, setRoute] = useState<CurrentRoute>();

  useEffect(() => {
    getCurrentRoute().then(setRoute, () => undefined);
  }, []);

  return route;
};
