export { TabStack } from './TabStack';
