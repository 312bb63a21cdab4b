export { NUXSheet } from './NUXSheet';
