import { createContext, use, useState, type ReactNode } from 'react';

import type { RouteConstants } from '../../../constants';

export type ChildValues = { name: string; photo: { uri: string }; dateOfBirth: string };

/** What a step wants to find again when it is shown anew. */
type ScreenData = { [RouteConstants.auth.SET_CHILD_NAME]?: Partial<ChildValues> };

type Scratch = {
  data: ScreenData;
  setScreenData<Screen extends keyof ScreenData>(screen: Screen, values: ScreenData[Screen]): void;
  clearScreenData(screen: keyof ScreenData): void;
};

export const ProfileContext = createContext<Scratch>({
  data: {},
  setScreenData: () => {},
  clearScreenData: () => {},
});

export const useProfileContext = () => use(ProfileContext);

export const ProfileStackProvider = ({ children }: { children: ReactNode }) => {
  const [data, setData] = useState<ScreenData>({});

  const scratch: Scratch = {
    data,
    setScreenData: (screen, values) => setData(all => ({ ...all, [screen]: { ...all[screen], ...values } })),
    clearScreenData: screen =>
      setData(all => {
        const others = { ...all };
        delete others[screen];
        return others;
      }),
  };

  return <ProfileContext value={scratch}>{children}</ProfileContext>;
};
