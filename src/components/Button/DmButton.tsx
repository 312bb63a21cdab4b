/*
 * Draws an icon with the text "DM" beside it and leaves the action to the caller. The press goes
 * through the throttled touchable, so a quick second one is dropped.
 */
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { Text } from '../Text';

type Props = {
  onPress?: () => void;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
};

/**
 * The rest props, `onPress` and `accessibilityLabel`, go to the touchable as they are. Both caller
 * styles come last and override the defaults.
 */
export const DmButton = ({ style, labelStyle, ...button }: Props) => (
  <BaseButton.GestureHandlerTouchableOpacity {...button} style={[styles.row, style]}>
    <Icons.Dm />
    <Text variant="defaultEmphasized" color="lightOrange" style={[styles.label, labelStyle]}>
      DM
    </Text>
  </BaseButton.GestureHandlerTouchableOpacity>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  label: { marginLeft: Theme.spacing(1) },
});
