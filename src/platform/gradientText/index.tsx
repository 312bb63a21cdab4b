import MaskedView from '@react-native-masked-view/masked-view';
import { LinearGradient } from 'expo-linear-gradient';
import { Text } from 'react-native';

import type { GradientTextView } from './contract';
import { withEmoji } from './withEmoji';

export type { Gradient } from './contract';

/** Android takes `transparent` for no colour at all, and draws black. */
const seeThrough = { color: 'rgba(255, 255, 255, 0)' };

export const GradientTextMask: GradientTextView = ({ gradient, style, ...text }) => {
  const content = withEmoji(text, { color: gradient.colors[0] });

  return (
    // Neither a mask nor an invisible text is read aloud, so the view around them speaks for both.
    <MaskedView
      accessible
      accessibilityRole={text.accessibilityRole ?? 'text'}
      accessibilityLabel={typeof text.children === 'string' ? text.children : text.accessibilityLabel}
      maskElement={
        <Text {...text} style={style}>
          {content}
        </Text>
      }
    >
      <LinearGradient {...gradient}>
        {/* Gives the gradient the exact size of the text, and the emoji their own colours. */}
        <Text {...text} style={[style, typeof text.children === 'string' ? seeThrough : { opacity: 0 }]}>
          {content}
        </Text>
      </LinearGradient>
    </MaskedView>
  );
};
