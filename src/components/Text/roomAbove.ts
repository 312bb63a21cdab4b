import { Platform, StyleSheet, type StyleProp, type TextStyle } from 'react-native';

/** What "É" needs of a line, as a multiple of the font size. */
const HIGHEST_LETTER = 1.3;

const ROOM = 4;

/**
 * Where the letters are higher than their line, iOS would cut them, or the accents of capitals. It gives them room
 * and moves nothing.
 */
export const withRoomAbove = (style: StyleProp<TextStyle>): StyleProp<TextStyle> => {
  if (Platform.OS !== 'ios') return style;

  const { fontSize = 14, lineHeight = Infinity, ...look } = StyleSheet.flatten(style) ?? {};
  if (lineHeight >= HIGHEST_LETTER * fontSize) return style;

  const below = look.marginBottom ?? look.marginVertical ?? look.margin ?? 0;
  const above = look.paddingTop ?? look.paddingVertical ?? look.padding ?? 0;

  return [
    style,
    {
      paddingTop: Number(above) + ROOM,
      marginBottom: Number(below) - ROOM,
      transform: [{ translateY: -ROOM }],
    },
  ];
};
