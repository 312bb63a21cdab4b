export { ToolIcon } from './ToolIcon';
