export { BoxPlaceholder } from './BoxPlaceholder';
