import type { ReactNode } from 'react';
import { StyleSheet, type Insets, type StyleProp, type ViewStyle } from 'react-native';

import { ECheckBoxStatus } from '../../constants';
import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { IconNode } from '../IconNode';

const checkedStates = {
  [ECheckBoxStatus.FILLED]: true,
  [ECheckBoxStatus.NO_FILLED]: false,
  [ECheckBoxStatus.BAR]: 'mixed',
} as const;

export type MarkProps = {
  isDisabled?: boolean;
  /** Stands after the mark. */
  text?: ReactNode;
  hitSlop?: Insets;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
};

type Props = MarkProps & { status: ECheckBoxStatus; onPress: () => void };

/** A round check mark with what stands beside it, pressed as one. */
export const Mark = ({ status, onPress, isDisabled, text, style, ...rest }: Props) => (
  <BaseButton.TouchableOpacity
    {...rest}
    accessibilityRole="checkbox"
    aria-checked={checkedStates[status]}
    disabled={isDisabled}
    onPress={onPress}
    style={[styles.row, style]}
  >
    <IconNode.Check status={status} size={Theme.spacing(3)} color={Theme.palette.color.lightOrange} />
    {text}
  </BaseButton.TouchableOpacity>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', marginBottom: 10 } });
