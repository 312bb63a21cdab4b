/** Each is a font file, so a style sets neither `fontWeight` nor `fontStyle`; a weight without a file takes the nearest. */
export const fontsPresets = {
  Thin: { fontFamily: 'Nunito_200ExtraLight' },
  UltraLight: { fontFamily: 'Nunito_200ExtraLight' },
  Light: { fontFamily: 'Nunito_300Light' },
  Regular: { fontFamily: 'Nunito_400Regular' },
  Medium: { fontFamily: 'Nunito_500Medium' },
  Italic: { fontFamily: 'Nunito_500Medium_Italic' },
  SemiBold: { fontFamily: 'Nunito_600SemiBold' },
  Bold: { fontFamily: 'Nunito_700Bold' },
  Heavy: { fontFamily: 'Nunito_800ExtraBold' },
  Black: { fontFamily: 'Nunito_900Black' },
} as const;
