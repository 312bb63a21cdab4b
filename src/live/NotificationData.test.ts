import { SerializeUtil } from '../utils';
import { getNotificationData } from './NotificationData';

const alert = JSON.stringify({ default: { title: 'Ada', body: 'Hello' }, 'other-part': 1 });

/** What a push message delivers: every value is text. */
const pushed = {
  'action-notification-id': '71',
  timestamp: '1767000000',
  'action-type': 'group-chat-posted-message',
  'action-group-chat-id': '12',
  'action-availability-id': '',
  'action-care-ask-id': '0',
  'action-family-member-id': '5',
  'action-in-app-alert': alert,
};

it('reads a push message', () => {
  const record = getNotificationData({ data: pushed, sound: 'bell.wav' });

  expect(record).toMatchObject({
    id: '71',
    timestamp: '1767000000',
    actionType: 'group-chat-posted-message',
    groupChatId: 12,
    careAskId: 0,
    familyMember: '5',
    hasInAppAlert: true,
    inAppAlert: { default: { title: 'Ada', body: 'Hello' } },
    userTappedOnNotification: false,
    sound: 'bell.wav',
  });
  expect(record.availabilityId).toBeUndefined();
});

it('reads the same event from the websocket', () => {
  const event = JSON.stringify({
    action_notification_id: 71,
    timestamp: 1767000000,
    action_type: 'group-chat-posted-message',
    action_group_chat_id: 12,
    action_availability_id: null,
    action_in_app_alert: alert,
  });

  expect(getNotificationData({ data: SerializeUtil.deserialize(event) })).toEqual({
    id: 71,
    timestamp: 1767000000,
    actionType: 'group-chat-posted-message',
    groupChatId: 12,
    hasInAppAlert: true,
    inAppAlert: { default: { title: 'Ada', body: 'Hello' }, otherPart: 1 },
    userTappedOnNotification: false,
  });
});

it.each([
  [{ 'action-in-app-alert': '{"default":' }, { hasInAppAlert: false, userTappedOnNotification: false }],
  [{ userTappedOnNotification: true }, { hasInAppAlert: false, userTappedOnNotification: true }],
  [{ _actionIdentifier: 'open' }, { hasInAppAlert: false, userTappedOnNotification: true }],
  [undefined, { hasInAppAlert: false, userTappedOnNotification: false }],
])('reads %j', (data, expected) => expect(getNotificationData({ data })).toEqual(expected));
