import { PixelRatio, Platform, StyleSheet, type StyleProp, type TextStyle } from 'react-native';

/** What "Å" needs of a line, as a multiple of the font size. */
const HIGHEST_LETTER = 1.36;

const ROOM = 4;

/** iOS cuts off what rises above a line. This gives high letters and accents room there, and moves nothing. */
export const withRoomAbove = (style: StyleProp<TextStyle>): StyleProp<TextStyle> => {
  if (Platform.OS !== 'ios') return style;

  const { fontSize = 14, lineHeight = Infinity, ...look } = StyleSheet.flatten(style) ?? {};
  if (lineHeight >= HIGHEST_LETTER * fontSize) return style;

  const room = ROOM * Math.max(1, PixelRatio.getFontScale());
  const above = look.paddingTop ?? look.paddingVertical ?? look.padding ?? 0;
  const below = look.marginBottom ?? look.marginVertical ?? look.margin ?? 0;

  return [
    style,
    {
      paddingTop: Number(above) + room,
      marginBottom: Number(below) - room,
      transform: [{ translateY: -room }],
    },
  ];
};
