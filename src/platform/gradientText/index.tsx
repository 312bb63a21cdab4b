import MaskedView from '@react-native-masked-view/masked-view';
import { LinearGradient } from 'expo-linear-gradient';
import { Text } from 'react-native';

import type { GradientTextView } from './contract';

export type { Gradient } from './contract';

export const GradientTextMask: GradientTextView = ({ gradient, style, ...text }) => (
  // Neither a mask nor an invisible text is read aloud, so the view around them speaks for both.
  <MaskedView
    accessible
    accessibilityRole={text.accessibilityRole ?? 'text'}
    accessibilityLabel={typeof text.children === 'string' ? text.children : text.accessibilityLabel}
    maskElement={<Text {...text} style={style} />}
  >
    <LinearGradient {...gradient}>
      {/* Gives the gradient the exact size of the text. */}
      <Text {...text} style={[style, { opacity: 0 }]} />
    </LinearGradient>
  </MaskedView>
);
