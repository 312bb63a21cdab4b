import { useEffect, useState } from 'react';

import { getCurrentRoute } from './rootNavigation';

type CurrentRoute = Awaited<ReturnType<typeof getCurrentRoute>>;

/** The route that was focused when the caller mounted; it does not follow later navigation. */
export const useCurrentRoute = () => {
  const [route, setRoute] = useState<CurrentRoute>();

  useEffect(() => {
    getCurrentRoute().then(setRoute, () => undefined);
  }, []);

  return route;
};
