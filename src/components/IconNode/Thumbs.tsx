import { View, type StyleProp, type ViewStyle } from 'react-native';

import { EDirection } from '../../constants';
import { Icons } from '../Icons';

type Props = {
  direction?: EDirection;
  isActive?: boolean;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

export const Thumbs = ({ direction, isActive, size, color, style }: Props) => {
  const turned = direction === EDirection.DOWN ? { transform: [{ rotate: '-180deg' }] } : undefined;
  return (
    <View style={style}>
      {isActive ? (
        <Icons.ThumbsFilled width={size} height={size} fill={color} style={turned} />
      ) : (
        <Icons.Thumbs width={size} height={size} stroke={color} strokeWidth={2} style={turned} />
      )}
    </View>
  );
};
