export { SelectTextSheet } from './SelectTextSheet';
