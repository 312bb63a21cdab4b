export {
  ChatItemType,
  ChatType,
  ChatTypeLabel,
  DefaultChatSubtype,
  EFilterType,
  ENewsletterEmailSourceType,
  EUserDataSource,
  GroupChatActionType,
  GroupChatMuteType,
} from './chat';
export type * from './messages';
export { Permission, PermissionStatus } from './Permission';
export type * from './records';
