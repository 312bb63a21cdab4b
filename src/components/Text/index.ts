export { Text, type TextProps } from './Text';
export { useTranslate } from './useTranslate';
