import type { EPostType } from '../constants';
import { SerializeUtil, TextUtil } from '../utils';

export type NotificationActionType =
  | 'no-op'
  | 'availability-request'
  | 'availability-created'
  | 'availability-updated'
  | 'availability-reminder'
  | 'availability-reacted-fingers-crossed'
  | 'availability-reacted-wave'
  | 'availability-nagged-not-reacted'
  | 'availability-deleted'
  | 'all-data-changed'
  | 'user-deleted'
  | 'self-details-changed'
  | 'friend-details-changed'
  | 'user-details-changed'
  | 'user-signed-up'
  | 'daily-summary'
  | 'daily-chat-summary'
  | 'group-chat-created'
  | 'group-chat-updated'
  | 'group-chat-posted-message'
  | 'group-chat-posted-admin-message'
  | 'group-chat-deleted'
  | 'group-chat-post-updated'
  | 'care-offer-updated'
  | 'care-offer-deleted'
  | 'care-ask-updated'
  | 'care-ask-deleted'
  | 'care-swap-updated'
  | 'care-swap-deleted'
  | 'fyi-created'
  | 'fyi-updated'
  | 'fyi-deleted'
  | 'fyi-recurrences-created';

type InAppAlert = { default?: { title: string; body: string } };

/** One remote event, whether it came as a push notification or over the websocket. */
export type NotificationData = {
  /** The same on both ways, so that an event that comes twice is known again. */
  id?: string | number;
  /** In seconds since the epoch. */
  timestamp?: string | number;
  actionType?: NotificationActionType;
  availabilityId?: number;
  userId?: number;
  groupChatId?: number;
  groupChatPostId?: number;
  groupChatPostType?: EPostType;
  /** The get-together or care tool that a post announces. */
  relatedToolId?: number;
  careAskId?: number;
  careOfferId?: number;
  careSwapId?: number;
  fyiId?: number;
  profileImageUrl?: string;
  familyMember?: string | number;
  /** The day that a summary is about. */
  targetDate?: string;
  inAppAlert?: InAppAlert;
  hasInAppAlert: boolean;
  userTappedOnNotification: boolean;
  /** Only push messages have one. */
  sound?: string;
};

type Received = Readonly<Record<string, unknown>>;

/** Takes a push message, or a websocket event as `data`: their keys differ only in spelling. */
export const getNotificationData = (message: { data?: object; sound?: string }): NotificationData => {
  const { data, sound } = SerializeUtil.omitLeadingUnderscores<Received>(message);
  const received = SerializeUtil.kebabToCamel<Received | null>(data) ?? {};

  const asReceived = <Value>(key: string) => (received[key] ?? undefined) as Value | undefined;
  const asNumber = (key: string) => (received[key] ? Number(received[key]) : undefined);

  const alert = received.actionInAppAlert;
  const hasInAppAlert = typeof alert === 'string' && TextUtil.isValidJSONString(alert);

  return {
    id: asReceived('actionNotificationId'),
    timestamp: asReceived('timestamp'),
    actionType: asReceived('actionType'),
    availabilityId: asNumber('actionAvailabilityId'),
    userId: asNumber('actionUserId'),
    groupChatId: asNumber('actionGroupChatId'),
    groupChatPostId: asNumber('actionGroupChatPostId'),
    groupChatPostType: asReceived('actionGroupChatPostType'),
    relatedToolId: asNumber('actionRelatedToolId'),
    careAskId: asNumber('actionCareAskId'),
    careOfferId: asNumber('actionCareOfferId'),
    careSwapId: asNumber('actionCareSwapId'),
    fyiId: asNumber('actionFyiId'),
    profileImageUrl: asReceived('actionProfileImageUrl'),
    familyMember: asReceived('actionFamilyMemberId'),
    targetDate: asReceived('actionTargetDate'),
    inAppAlert: hasInAppAlert
      ? (SerializeUtil.kebabToCamel<InAppAlert | null>(JSON.parse(alert)) ?? undefined)
      : undefined,
    hasInAppAlert,
    // The system names the button that was pressed on the notification; that opened the app too.
    userTappedOnNotification: Boolean(received.userTappedOnNotification || received.actionIdentifier),
    sound: (sound ?? undefined) as string | undefined,
  };
};
