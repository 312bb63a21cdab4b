import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { ECheckBoxStatus } from '../../constants';
import { Theme } from '../../theme';
import { Icons } from '../Icons';

type Props = {
  status?: ECheckBoxStatus;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

export const Check = ({ status = ECheckBoxStatus.NO_FILLED, size, color, style }: Props) => {
  const mark: Record<ECheckBoxStatus, () => ReactNode> = {
    [ECheckBoxStatus.FILLED]: () => <Icons.CheckFilled width={size} height={size} />,
    [ECheckBoxStatus.BAR]: () => (
      <Icons.Bar width={size} height={size} fill={color ?? Theme.palette.color.darkBrown} />
    ),
    [ECheckBoxStatus.NO_FILLED]: () => (
      <Icons.Circle width={size} height={size} stroke={color} strokeWidth={2} />
    ),
  };
  return <View style={style}>{mark[status]()}</View>;
};
