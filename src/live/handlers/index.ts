export { AvailabilityNotificationHandler } from './AvailabilityNotificationHandler';
export {
  CareAskNotificationHandler,
  CareOfferNotificationHandler,
  CareSwapNotificationHandler,
} from './careNotificationHandlers';
export { FyiNotificationHandler } from './FyiNotificationHandler';
export { GroupChatNotificationHandler } from './GroupChatNotificationHandler';
export { NoOpNotificationHandler } from './NoOpNotificationHandler';
export { UserNotificationHandler } from './UserNotificationHandler';
