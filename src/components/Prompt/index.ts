export { cardStyles, ProfileCard, SectionTitle } from './ProfileCard';
export { EPromptMode, Prompt } from './Prompt';
export { PromptIcon } from './PromptIcon';
