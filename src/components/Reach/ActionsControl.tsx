import { useRef } from 'react';
import { StyleSheet, type View } from 'react-native';

import { focus, type FocusVisit } from '../../platform/focus';
import { UnseenButton } from './UnseenButton';

export type SpokenAction = { key: string; text: string; onPress: () => unknown };

type Props = {
  /** The id of what the actions belong to. */
  contentId: string;
  label?: string;
  /** A phone's screen reader offers these at once. */
  actions: readonly SpokenAction[];
  onOpen: (visit: FocusVisit) => void;
};

/**
 * Does for a screen reader and the keyboard what a gesture on its parent does. It draws nothing
 * but the focus ring, and lets touches through. It is a control of its own because a content that
 * carried the actions would hide its links and buttons from the screen reader.
 */
export const ActionsControl = ({ contentId, label = 'Show actions', actions, onOpen }: Props) => {
  const control = useRef<View>(null);
  const open = () => onOpen(focus.beginVisit(control.current));

  return (
    <UnseenButton
      ref={control}
      aria-label={label}
      aria-describedby={contentId}
      accessibilityActions={[
        { name: 'activate', label },
        ...actions.map(({ key, text }) => ({ name: key, label: text })),
      ]}
      onAccessibilityAction={({ nativeEvent }) =>
        (actions.find(({ key }) => key === nativeEvent.actionName)?.onPress ?? open)()
      }
      onPress={open}
      style={StyleSheet.absoluteFill}
    />
  );
};
