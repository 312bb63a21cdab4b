import { useEffect, useState } from 'react';

import { getCurrentRoute } from './rootNavigation';

/** The route that was focused when the caller mounted; it does not follow later navigation. */
export const useCurrentRoute = () => {
  const [route, setRoute] = useState<Awaited<ReturnType<typeof getCurrentRoute>>>();

  useEffect(() => {
    getCurrentRoute().then(setRoute, () => undefined);
  }, []);

  return route;
};
