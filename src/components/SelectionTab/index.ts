export * from './SelectionTab';
