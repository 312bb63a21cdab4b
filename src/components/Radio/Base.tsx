import { memo, type ReactNode } from 'react';
import type { Insets, StyleProp, ViewStyle } from 'react-native';

import { ECheckBoxStatus } from '../../constants';
import { Mark } from './Mark';

type Props = {
  value: boolean;
  onChange: (value: boolean) => void;
  isDisabled?: boolean;
  /** Stands after the mark. */
  text?: ReactNode;
  hitSlop?: Insets;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
};

export const Base = memo(function Radio({ value, onChange, text, ...rest }: Props) {
  return (
    <Mark
      {...rest}
      status={value ? ECheckBoxStatus.FILLED : ECheckBoxStatus.NO_FILLED}
      onPress={() => onChange(!value)}
    >
      {text}
    </Mark>
  );
});
