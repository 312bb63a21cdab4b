/*
 * Draws a small pill that runs the action `useNudge` returns for a user. The hook decides whether
 * there is anything to do; this component adds the look and the throttled press.
 */
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { Text } from '../Text';
import { useNudge } from './useNudge';

type Props = {
  userId: number;
  /** The community that the message names; otherwise the family's first. */
  directoryId?: number;
  title?: string;
  /**
   * Useful where several of these stand in a list, since the visible title is the same "Text"
   * unless the caller changes it.
   */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
};

/** Invites a family that has not joined yet by text message. */
export const NudgeButton = ({
  userId,
  directoryId,
  title = 'Text',
  accessibilityLabel,
  style,
  labelStyle,
}: Props) => {
  // The hook gives either the function to run on a press or nothing, so its result also decides
  // whether the button exists. A caller need not check beforehand, but must allow for an empty
  // place in its layout.
  const nudge = useNudge(userId, directoryId);
  if (!nudge) return null;

  return (
    <BaseButton.GestureHandlerTouchableOpacity
      accessibilityLabel={accessibilityLabel}
      onPress={nudge}
      style={[styles.row, style]}
    >
      <Icons.Dm width={17.2} height={20} />
      <Text variant="defaultEmphasized" color="lightOrange" style={[styles.label, labelStyle]}>
        {title}
      </Text>
    </BaseButton.GestureHandlerTouchableOpacity>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: Theme.spacing(0.5),
    paddingHorizontal: Theme.spacing(1.5),
    borderRadius: 20,
    backgroundColor: Theme.palette.color.white,
  },
  label: { marginLeft: Theme.spacing(1) },
});
