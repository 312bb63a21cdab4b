export * from './Text';
export * from './useTranslate';
