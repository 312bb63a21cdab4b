/*
 * Shows a bar with two titled halves that act as a pair of radio buttons. The boolean value says
 * which half is highlighted, and a press passes true for the left or false for the right to
 * onChange, leaving the parent to store it.
 */
import { StyleSheet, View } from 'react-native';

import { DeviceConstants } from '../../constants';
import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Text } from '../Text';

const { cream, darkBrown, lightOrange, white } = Theme.palette.color;

type Props = {
  leftTitle: string;
  rightTitle: string;
  /** Whether the left half is chosen. */
  value: boolean;
  onChange: (isLeft: boolean) => void;
};

export const TwoGroupButton = ({ leftTitle, rightTitle, value, onChange }: Props) => {
  // Called as a plain function and not used as a component: a component type created anew in each
  // render would make React remount both halves every time.
  const half = (title: string, isLeft: boolean) => {
    const isChosen = value === isLeft;
    return (
      <BaseButton.GestureHandlerTouchableOpacity
        accessibilityRole="radio"
        aria-checked={isChosen}
        onPress={() => onChange(isLeft)}
        style={[styles.half, { backgroundColor: isChosen ? lightOrange : cream }]}
      >
        <Text style={[styles.title, { color: isChosen ? white : darkBrown }]}>{title}</Text>
      </BaseButton.GestureHandlerTouchableOpacity>
    );
  };
  return (
    <View accessibilityRole="radiogroup" style={styles.bar}>
      {half(leftTitle, true)}
      {half(rightTitle, false)}
    </View>
  );
};

/**
 * Worked out once, when the module loads. A screen 390 wide gives a bar of 346 and halves of 173.
 */
const WIDTH = DeviceConstants.SCREEN_WIDTH - 44;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    width: WIDTH,
    minHeight: 36,
    borderRadius: 6,
    backgroundColor: cream,
    overflow: 'hidden',
  },
  half: { width: WIDTH / 2, minHeight: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  title: { ...Theme.fontsPresets.SemiBold, fontSize: 17 },
});
