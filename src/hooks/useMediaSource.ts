import { useState } from 'react';

/**
 * Shows the device's copy of something that it sent, and the server's once that has failed:
 * chats are kept for longer than temporary files. `fallBack` answers whether there was another to try.
 */
export const useMediaSource = (local?: string | null, remote?: string | null) => {
  const [broken, setBroken] = useState<string>();
  const isLocal = !!local && local !== broken;

  const fallBack = () => {
    if (!isLocal || !remote || remote === local) return false;
    setBroken(local);

    return true;
  };

  return { uri: (isLocal ? local : remote) ?? undefined, isLocal, fallBack };
};
