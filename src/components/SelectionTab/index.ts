export { SelectionTab } from './SelectionTab';
