export * from './IRLHeader';
