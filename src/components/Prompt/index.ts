export { EPromptMode, Prompt } from './Prompt';
export { PromptIcon } from './PromptIcon';
