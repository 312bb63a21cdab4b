/*
 * Keeps the state of one menu and shares it with the items inside, which fill it in when held.
 * Setting a visit mounts the overlays, and menuState then drives their animations from
 * UNDETERMINED to ACTIVE and to END. After END the overlays stay until the closing animation has
 * had its time, and only then is the visit cleared. What is held travels in a context of its own,
 * which exists only around the overlays.
 */
import { useState, type ReactNode } from 'react';
import { useAnimatedReaction, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useMonitoredEffect } from '../../hooks';
import type { FocusVisit } from '../../platform/focus';
import { navigationRef } from '../../routing';
import { Covered } from '../Reach';
import { Backdrop } from './Backdrop';
import { CONTEXT_MENU_STATE, HOLD_ITEM_HIDE_DURATION, HOLD_ITEM_TRANSFORM_DURATION } from './constants';
import { HeldContext, InternalContext, type ActionParams, type ContextMenuEntry } from './InternalContext';
import type { Anchor, Rect } from './menuLayout';
import { MessageContextMenuHeldItem } from './MessageContextMenuHeldItem';

type Props = {
  /** The entries until something is held. */
  items?: readonly ContextMenuEntry[];
  children?: ReactNode;
};

/** Holds the one long-press menu of a screen, and draws it above everything inside. */
export const ContextMenuProvider = ({ items: firstItems = [], children }: Props) => {
  // Read on the first render only; a later change of the prop does not replace the entries.
  const [items, setItems] = useState(firstItems);
  const [label, setLabel] = useState('Actions');
  const [actionParams, setActionParams] = useState<ActionParams>({});
  const [blurredViewComponent, setBlurredViewComponent] = useState<ReactNode>();
  /** Lasts while something is held. */
  const [visit, setVisit] = useState<FocusVisit>();
  const menuState = useSharedValue(CONTEXT_MENU_STATE.UNDETERMINED);
  // Derived, so that writing menuState is the only way to open or close the menu.
  const isActive = useDerivedValue(() => menuState.get() === CONTEXT_MENU_STATE.ACTIVE);
  // The held item writes its place on the screen here before it opens the menu.
  const previewRect = useSharedValue<Rect>({ x: 0, y: 0, width: 0, height: 0 });
  const transformOrigin = useSharedValue<Anchor>('top-right');
  const menuProps = useDerivedValue(() => ({
    anchorPosition: transformOrigin.get(),
    itemWidth: previewRect.get().width,
  }));

  // Closes on each change of the navigation state, even with nothing held; clearing an absent
  // visit changes nothing. The function returned by addListener serves as the clean-up.
  useMonitoredEffect(
    'ContextMenuProvider.CloseOnNavigation',
    () => navigationRef.addListener('state', () => menuState.set(CONTEXT_MENU_STATE.END)),
    [menuState],
  );

  // Once the closing has been seen; by then another content may be held.
  const takeAway = () => {
    // The state is checked when the timer fires, not when it is set: an item held meanwhile has
    // moved menuState off END, and its visit must stay.
    setTimeout(() => {
      if (menuState.get() === CONTEXT_MENU_STATE.END) setVisit(undefined);
    }, HOLD_ITEM_TRANSFORM_DURATION + HOLD_ITEM_HIDE_DURATION);
  };
  useAnimatedReaction(
    () => menuState.get(),
    state => {
      // The reaction runs on the UI thread, while timers and React state belong to the JavaScript
      // thread.
      if (state === CONTEXT_MENU_STATE.END) scheduleOnRN(takeAway);
    },
  );

  // The children stay inside Covered whether or not something is held, so opening the menu does
  // not remount them and lose their state.
  return (
    <InternalContext
      value={{
        menuState,
        isActive,
        previewRect,
        transformOrigin,
        menuProps,
        setItems,
        setLabel,
        setActionParams,
        setBlurredViewComponent,
        hold: setVisit,
      }}
    >
      <Covered isCovered={!!visit}>{children}</Covered>
      {visit && (
        <HeldContext value={{ items, label, actionParams, blurredViewComponent, visit }}>
          <Backdrop />
          <MessageContextMenuHeldItem />
        </HeldContext>
      )}
    </InternalContext>
  );
};
