import { useRef, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

const DISTANCE = 100;

type Props = { onSwipeDown: () => void; style?: StyleProp<ViewStyle>; children?: ReactNode };

export const SwipeDownView = ({ onSwipeDown, style, children }: Props) => {
  const startY = useRef(0);
  return (
    <View
      style={style}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponderCapture={() => true}
      onResponderGrant={event => {
        startY.current = event.nativeEvent.pageY;
      }}
      onResponderRelease={event => {
        if (event.nativeEvent.pageY - startY.current > DISTANCE) onSwipeDown();
      }}
    >
      {children}
    </View>
  );
};
