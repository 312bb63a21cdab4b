export { LiveText } from './LiveText';
export { MaxFontScale, Text, useFontLimit } from './Text';
export { useTranslate } from './useTranslate';
