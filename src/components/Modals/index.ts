export * from './ActivityIndicatorModal';
export * from './Modal';
export * from './Modals';
