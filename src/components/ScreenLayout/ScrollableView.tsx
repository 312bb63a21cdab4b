import type { ReactNode, Ref } from 'react';
import { FlatList, View, type FlatListProps, type StyleProp, type ViewStyle } from 'react-native';

type Props = Omit<FlatListProps<never>, 'data' | 'renderItem' | 'style' | 'children'> & {
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  flatListRef?: Ref<FlatList<never>>;
  children?: ReactNode;
};

/** Scrolls its children as one block, with all that a list offers around them. */
export const ScrollableView = ({ style, containerStyle, flatListRef, children, ...list }: Props) => (
  <FlatList
    {...list}
    ref={flatListRef}
    data={[]}
    renderItem={null}
    ListHeaderComponent={<View style={style}>{children}</View>}
    style={containerStyle}
  />
);
