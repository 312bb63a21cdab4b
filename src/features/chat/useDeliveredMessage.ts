import { useState } from 'react';

import type { DeliveredMessage } from './ChatView';

/**
 * The text that the route brings for the composer. Each navigation to the screen
 * gives it new parameters, and so delivers its text anew, be it the same as before.
 */
export const useDeliveredMessage = (params: { defaultMessage?: string }): DeliveredMessage | undefined => {
  const { defaultMessage } = params;
  const [taken, setTaken] = useState(params);
  const [delivery, setDelivery] = useState(defaultMessage ? { text: defaultMessage } : undefined);

  if (params !== taken) {
    setTaken(params);
    if (defaultMessage) setDelivery({ text: defaultMessage });
  }

  return delivery;
};
