import { TouchableOpacity, TouchableWithoutFeedback, View } from 'react-native';

import type { GestureTouchables } from './contract';

/** The gesture system's own ones take no keyboard in the browser and nest one button in another. */
export const gestureTouchables: GestureTouchables = {
  TouchableOpacity: props => <TouchableOpacity {...props} />,
  TouchableWithoutFeedback: ({ style, children, ...props }) => (
    <TouchableWithoutFeedback {...props}>
      <View style={style}>{children}</View>
    </TouchableWithoutFeedback>
  ),
};
