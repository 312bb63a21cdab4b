import { useState } from 'react';

/** Shows a hint once per visit of a screen, if it is due when the screen opens. Nothing is stored. */
export const useDismissableNux = (isDue: boolean) => {
  const [shouldShowNux, setShouldShowNux] = useState(isDue);

  return { shouldShowNux, dismissNux: () => setShouldShowNux(false) };
};
