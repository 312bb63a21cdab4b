import { useEffect, useState } from 'react';

import { updates } from '../platform/updates';
import { CodePushContext, type CodePushProgress } from './CodePushContext';
import { Index } from './Index';

/** What the platform starts. */
export const AppRoot = () => {
  const [update, setUpdate] = useState<CodePushProgress>({});

  useEffect(() => {
    const subscription = updates.sync({
      onStatus: status => setUpdate(known => ({ ...known, status })),
      onProgress: progress => setUpdate(known => ({ ...known, progress })),
    });

    return () => subscription.remove();
  }, []);

  return (
    <CodePushContext value={update}>
      <Index />
    </CodePushContext>
  );
};
