import { createContext, use, useEffect, useEffectEvent, useState, type ReactNode } from 'react';

import type { CommunityChoice } from './choices';

type Value = { groupArray?: CommunityChoice[]; setGroupArray?: (choices: CommunityChoice[]) => void };

/** The communities chosen for a child that is being added. */
export const AddChildContext = createContext<Value>({});

export const AddChildContextProvider = ({ children }: { children?: ReactNode }) => {
  const [groupArray, setGroupArray] = useState<CommunityChoice[]>([]);

  return <AddChildContext value={{ groupArray, setGroupArray }}>{children}</AddChildContext>;
};

/** A community that is given becomes the only choice when the calling screen first shows. */
export const useAddChildContext = (directoryId?: number) => {
  const context = use(AddChildContext);

  const seed = useEffectEvent(() => {
    if (directoryId) context.setGroupArray?.([{ directoryId, value: true }]);
  });
  useEffect(() => seed(), []);

  return context;
};
