export { ChatIcon } from './ChatIcon';
export { GroupChatIcon } from './GroupChatIcon';
