export { LiveText } from './LiveText';
export { MaxFontScale, Text } from './Text';
export { useTranslate } from './useTranslate';
