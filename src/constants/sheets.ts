/**
 * A detail sheet has one id for each screen that hosts it, so that only the
 * sheet of the host that asks opens.
 */
export enum EActionSheetIds {
  DEV_TOOLS = 'dev_tools',
  OPEN_TO = 'open_to',
  SHARE_SHEET_PHOTO_PICKER = 'share_sheet_photo_picker',
  TIME_SLOT_PICKER = 'time_slot_picker',
  ROAD_BLOCKS = 'road_blocks',
  SHARE_SHEET = 'share_sheet',
  EVENT_CREATION_GOING_OPEN_CHILD_SHEET = 'event_creation_going_open_child_sheet',
  CHAT_EVENT_PICKER = 'chat_event_picker',
  INTRODUCE_TANDREL_LEARN_MORE_SHEET = 'introduce-tandrel-learn-more-sheet',
  SELECT_TEXT = 'select-text',
  MAIL_PICKER = 'Mail-Picker',
  EDIT_DIRECTORY_ROLES = 'Edit-Directory-Roles',
  EVENT_DETAILS_FEED = 'event-details-feed',
  EVENT_DETAILS_CHAT_SETTINGS = 'event-details-chat-settings',
  EVENT_DETAILS_CHAT = 'event-details-chat',
  FYI_DETAILS_FEED = 'fyi-details-feed',
  FYI_DETAILS_CHAT_SETTINGS = 'fyi-details-chat-settings',
  FYI_DETAILS_CHAT = 'fyi-details-chat',
  EVENT_PARTICIPANTS_FEED = 'event-participants-feed',
  EVENT_PARTICIPANTS_CHAT_SETTINGS = 'event-participants-chat-settings',
  EVENT_PARTICIPANTS_CHAT = 'event-participants-chat',
  INVITE_VIA_LINK = 'invite-via-link',
}
