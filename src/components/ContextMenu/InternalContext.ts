import { createContext, use, type ReactNode } from 'react';
import type { DerivedValue, SharedValue } from 'react-native-reanimated';

import type { FocusVisit } from '../../platform/focus';
import type { IconName } from '../Icons';
import { CONTEXT_MENU_STATE } from './constants';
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

export const runEntry = ({ key, onPress }: ContextMenuEntry, actionParams: ActionParams) =>
  onPress?.(...((actionParams[key] ?? []) as never[]));

/** What the menu shows: always of the item that was held last. */
type HeldContent = {
  items: readonly ContextMenuEntry[];
  /** What a screen reader calls the menu. */
  label?: string;
  actionParams: ActionParams;
  blurredViewComponent?: ReactNode;
  visit?: FocusVisit;
};

export type MenuControls = {
  menuState: SharedValue<CONTEXT_MENU_STATE>;
  isActive: DerivedValue<boolean>;
  /** Where the held content stands on the page. */
  previewRect: SharedValue<Rect>;
  transformOrigin: SharedValue<Anchor>;
  menuProps: DerivedValue<{ anchorPosition: Anchor; itemWidth: number }>;
  setItems: (items: readonly ContextMenuEntry[]) => void;
  setLabel: (label: string) => void;
  setActionParams: (actionParams: ActionParams) => void;
  setBlurredViewComponent: (preview: ReactNode) => void;
  /** Puts the overlays in place, still unseen. */
  hold: (visit: FocusVisit) => void;
};

/** Stays the same for the life of its provider, so that opening a menu redraws none of the rows that offer one. */
export const InternalContext = createContext<MenuControls | undefined>(undefined);

export const HeldContext = createContext<HeldContent>({ items: [], actionParams: {} });

/** The menu of the nearest provider, to what it shows; absent outside one. Redraws with every menu that opens. */
export const useContextMenu = () => {
  const controls = use(InternalContext);
  const content = use(HeldContext);
  if (!controls) return undefined;

  /** The focus goes back at once: a dialog that opens next gives it to whatever had it last. */
  const close = () => {
    content.visit?.leave();
    controls.menuState.set(CONTEXT_MENU_STATE.END);
  };

  return { ...controls, ...content, close };
};
