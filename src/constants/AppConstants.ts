import { settings } from '../config/settings';
import { ChatType, PermissionStatus } from '../types';
import { EIrlSubType, FamilyMemberType } from './codes';
import { DeviceConstants } from './DeviceConstants';
import { allDirectories } from './directories';
import { urls } from './urls';

/** What the history of a get-together can say about its details. */
const detailActions = {
  CREATED: 'CREATED',
  UPDATED_DESC: 'UPDATED_DESC',
  UPDATED_TIME: 'UPDATED_TIME',
  UPDATED_DESC_AND_TIME: 'UPDATED_DESC_AND_TIME',
  UPDATED_LOCATION: 'UPDATED_LOCATION',
  UPDATED_LOCATION_AND_TIME: 'UPDATED_LOCATION_AND_TIME',
  UPDATED_LOCATION_AND_DESC: 'UPDATED_LOCATION_AND_DESC',
  UPDATED_LOCATION_AND_DESC_AND_TIME: 'UPDATED_LOCATION_AND_DESC_AND_TIME',
} as const;

/** What it can say about the answer of an invited family. */
const reactions = {
  REACTED_WAVE_ONE_ON_ONE: 'REACTED_WAVE',
  REACTED_WAVE_GROUP: 'REACTED_WAVE_GROUP',
  REACTED_FINGERS_CROSSED: 'REACTED_FINGERS_CROSSED',
  REACTED_FINGERS_CROSSED_WITH_VOTE: 'REACTED_FINGERS_CROSSED_WITH_VOTE',
} as const;

export const AppConstants = {
  /** The global spinner stays up for twice this time. */
  MODAL_MINIMUM_DISPLAY_TIME: 1000,
  GLOBAL_SPINNER_FADE_DURATION: 500,
  PULSE_ANIMATION_DURATION: 1050,
  IMAGE_EXPAND_ANIMATION_DURATION: 250,

  /** The photos of families and get-togethers fit into a square of this side; those in chats keep their size. */
  UPLOAD_IMAGE_DIMENSION: 960,
  MAX_VIDEO_DURATION_MS: 180_000,

  EVENT_MAX_DAYS_IN_FUTURE: 365,
  /** For so many days after its end a get-together or an FYI still counts as recent. */
  RECENT_PAST_EVENTS_BUFFER_DAYS: 1,
  MAX_DAILY_RECURRING_EVENT_COUNT: 90,
  MAX_WEEKLY_RECURRING_EVENT_COUNT: 52,
  MAX_DAILY_RECURRING_EVENT_FREQUENCY: 30,
  MAX_WEEKLY_RECURRING_EVENT_FREQUENCY: 4,

  PRIVACY_POLICY_URL: urls.PRIVACY_POLICY,

  form: { SLOT_SELECTION_DAYS: 90 },

  /** Where the chat of a get-together was entered from. */
  flow: {
    MESSAGING_BROWSE: 'messaging-browse',
    MESSAGING_CREATE: 'messaging-create',
    redirectOrigin: { FACE_PILE: 'summary-facepile', OPEN_TO_ACTION_SHEET: 'open-to-action-sheet' },
  },

  carousel: {
    ILLUSTRATION_BLOCK_HEIGHT: 0.507 * DeviceConstants.SCREEN_WIDTH,
    TOP_BLOCK_HEIGHT: DeviceConstants.SCREEN_HEIGHT * (DeviceConstants.IS_ANDROID ? 0.1 : 0.15),
  },

  // Server action names in the history of a get-together, by who reads them

  /** Neither created the get-together nor did what is told. */
  spectatorServerAvailabilityAction: {
    ...detailActions,
    REACTED_FINGERS_CROSSED: 'REACTED_FINGERS_CROSSED',
    REACTED_FINGERS_CROSSED_WITH_VOTE: 'REACTED_FINGERS_CROSSED_WITH_VOTE',
    MEMBER_EXITED: 'MEMBER_EXITED',
  },
  /** Did it. */
  actorServerAvailabilityAction: reactions,
  /** Created the get-together. */
  instigatorServerAvailabilityAction: {
    ...detailActions,
    ...reactions,
    NAGGED_NOT_REACTED: 'NAGGED_NOT_REACTED',
    MEMBER_EXITED: 'MEMBER_EXITED',
  },

  allDirectories,

  stagingAdminUsers: settings.stagingAdminUsers,
  prodAdminUsers: settings.productionAdminUsers,
  stagingInvitesEmailDomain: settings.stagingInvitesEmailDomain,
  prodInvitesEmailDomain: settings.productionInvitesEmailDomain,

  // Shared vocabulary without a reader yet
  FRIENDS_ROADBLOCK_MAXIMUM_NUMBER: 2,
  DISABLE_HOME_SCREEN_IN_OPEN_MODE: false,
  GATHERING_VIEW_EXTRA_WIDTH: 20,
  MINIMUM_GO_OPEN_LOADING_TIME_MS: 4000,
  CALL_LANDSCAPE_FOOTER_WIDTH: 150,
  DEFAULT_AVAILABILITY_ID: 9,
  feedback: { USER: 1, SYSTEM: 2 },
  memberTypes: FamilyMemberType,
  onboarding: {
    ADD_PHOTO: 'ADD_PHOTO',
    CONFIRM_CODE: 'CONFIRM_CODE',
    CONFIRM_EMAIL: 'CONFIRM_EMAIL',
    CONFIRM_FAMILY_NAME: 'CONFIRM_NAME',
    COMPLETED: 'COMPLETED',
    EMAIL: 'email',
    FAMILY_NAME: 'familyName',
    REGISTER_PHONE: 'REGISTER_PHONE',
  },
  permissionStatus: PermissionStatus,
  GO_OPEN_ONBOARDING: 'GO_OPEN_ONBOARDING',
  irlSubtype: EIrlSubType,
  home: { CELL_WIDTH: 218 },
  RECENT_AVAILABILITY_DAY_LIMIT: 2,
  TOOL_CHAT_TYPES: [ChatType.CARE_ASK, ChatType.CARE_OFFER, ChatType.CARE_SWAP, ChatType.FYI, ChatType.EVENT],
} as const;
