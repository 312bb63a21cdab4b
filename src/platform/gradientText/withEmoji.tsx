import type { ReactNode } from 'react';
import { Text, type TextProps, type TextStyle } from 'react-native';

/**
 * One or several in a row. Signs such as ☀ count too: one phone draws them in colours, the next as letters.
 * `split` makes it sticky in any case, and would have it compiled anew for each title.
 */
const emoji =
  /((?:[#*\d]\uFE0F?\u20E3|[\p{Extended_Pictographic}\p{Regional_Indicator}][\p{Emoji_Modifier}\p{Variation_Selector}\p{Join_Control}\u{E0020}-\u{E007F}]*)+)/uy;

/** A text whose letters are see-through would hide its emoji as well; `look` brings them back. */
export const withEmoji = ({ children, allowFontScaling }: TextProps, look: TextStyle): ReactNode =>
  typeof children === 'string'
    ? children.split(emoji).map((run, index) =>
        index % 2 ? (
          // The only thing that it does not take over from the text around it.
          <Text key={index} allowFontScaling={allowFontScaling} style={look}>
            {run}
          </Text>
        ) : (
          run
        ),
      )
    : children;
