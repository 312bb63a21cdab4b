import { memo, type ReactNode } from 'react';
import type { Insets, StyleProp, ViewStyle } from 'react-native';

import { ECheckBoxStatus } from '../../constants';
import { Mark } from './Mark';

export enum ERadioState {
  SELECTED,
  NOT_SELECTED,
  UNDETERMINED,
}

const statuses: Record<ERadioState, ECheckBoxStatus> = {
  [ERadioState.SELECTED]: ECheckBoxStatus.FILLED,
  [ERadioState.NOT_SELECTED]: ECheckBoxStatus.NO_FILLED,
  [ERadioState.UNDETERMINED]: ECheckBoxStatus.BAR,
};

type Props = {
  value: ERadioState;
  /** The caller decides which state follows. */
  onChange: () => void;
  isDisabled?: boolean;
  /** Stands after the mark. */
  text?: ReactNode;
  hitSlop?: Insets;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
};

export const Tristate = memo(function Tristate({ value, onChange, text, ...rest }: Props) {
  return (
    <Mark {...rest} status={statuses[value]} onPress={() => onChange()}>
      {text}
    </Mark>
  );
});
