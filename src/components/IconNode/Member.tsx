import { View, type StyleProp, type ViewStyle } from 'react-native';

import { FamilyMemberType } from '../../constants';
import { Icons } from '../Icons';

type Props = { type: FamilyMemberType; style?: StyleProp<ViewStyle> };

export const Member = ({ type, style }: Props) => {
  const Icon = type === FamilyMemberType.CHILD ? Icons.Child : Icons.Adult;
  return (
    <View style={style}>
      <Icon width={40} height={34} />
    </View>
  );
};
