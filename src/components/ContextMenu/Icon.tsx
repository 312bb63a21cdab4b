import type { Ref } from 'react';
import { View } from 'react-native';

import { Icons, type IconName } from '../Icons';

type Props = { ref?: Ref<View>; name?: IconName; size?: number };

export const Icon = ({ ref, name, size = 16 }: Props) => {
  if (!name) return null;
  const Drawing = Icons[name];
  return (
    <View ref={ref}>
      <Drawing width={size} height={size} />
    </View>
  );
};
