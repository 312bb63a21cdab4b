export { Text } from './Text';
export { useTranslate } from './useTranslate';
