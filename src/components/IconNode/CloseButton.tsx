import type { StyleProp, ViewStyle } from 'react-native';

import { Touchable } from '../../constants';
import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';

type Props = {
  onPress?: () => void;
  accessibilityLabel?: string;
  color?: string;
  strokeWidth?: number;
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
};

/** The cross of a dialog, a sheet or a viewer. */
export const CloseButton = ({ color = Theme.palette.color.darkBrown, strokeWidth = 2, ...button }: Props) => (
  <BaseButton.TouchableOpacity accessibilityLabel="Close" hitSlop={Touchable.hitSlop} {...button}>
    <Icons.Close width={24} height={24} stroke={color} strokeWidth={strokeWidth} />
  </BaseButton.TouchableOpacity>
);
