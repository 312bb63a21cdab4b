import { createContext, use } from 'react';

import type { UpdateStatus } from '../platform/updates';

/** How the over-the-air update of this start is getting on; both are absent until the first report. */
export type CodePushProgress = {
  status?: UpdateStatus;
  /** The downloaded fraction. */
  progress?: number;
};

export const CodePushContext = createContext<CodePushProgress>({});

export const useCodePush = () => use(CodePushContext);
