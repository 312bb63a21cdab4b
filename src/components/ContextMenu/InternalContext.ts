import { createContext, use, type ReactNode } from 'react';
import type { DerivedValue, SharedValue } from 'react-native-reanimated';

import type { IconName } from '../Icons';
import type { CONTEXT_MENU_STATE } from './constants';
import type { Anchor, Rect } from './menuLayout';

export type ContextMenuEntry = {
  /** Unique within one menu; also the name of its arguments in `actionParams`. */
  key: string;
  text: string;
  /** Gets the entry's arguments. Its failures are its own to report. */
  onPress?: (...params: never[]) => unknown;
  icon?: IconName;
  /** A heading: cannot be chosen. */
  isTitle?: boolean;
  isDestructive?: boolean;
  /** A bar follows the entry. */
  withSeparator?: boolean;
};

/** The arguments of each entry, by its key. */
export type ActionParams = Readonly<Record<string, readonly unknown[]>>;

/** What the menu shows: always of the item that was held last. */
type HeldContent = {
  items: readonly ContextMenuEntry[];
  actionParams: ActionParams;
  blurredViewComponent?: ReactNode;
};

export type MenuControls = {
  menuState: SharedValue<CONTEXT_MENU_STATE>;
  isActive: DerivedValue<boolean>;
  /** Where the held content stands on the page. */
  previewRect: SharedValue<Rect>;
  transformOrigin: SharedValue<Anchor>;
  menuProps: DerivedValue<{ anchorPosition: Anchor; itemWidth: number }>;
  setItems: (items: readonly ContextMenuEntry[]) => void;
  setActionParams: (params: ActionParams) => void;
  setBlurredViewComponent: (preview: ReactNode) => void;
  /** Puts the overlays in place, still unseen. */
  setIsHeld: (isHeld: boolean) => void;
};

/** Stays the same for the life of its provider, so that opening a menu redraws none of the rows that offer one. */
export const InternalContext = createContext<MenuControls | undefined>(undefined);

export const HeldContext = createContext<HeldContent>({ items: [], actionParams: {} });

/** The menu of the nearest provider, to what it shows; absent outside one. Redraws with every menu that opens. */
export const useContextMenu = (): (MenuControls & HeldContent) | undefined => {
  const controls = use(InternalContext);
  const content = use(HeldContext);
  return controls && { ...controls, ...content };
};
