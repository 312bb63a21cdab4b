export * from './chat';
export * from './messages';
export * from './Permission';
export type * from './records';
