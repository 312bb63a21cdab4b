import type { GenericNavigation, NavigatorScreenParams } from '@react-navigation/native';

import type {
  ECommunitySheetMode,
  EIrlSubType,
  EDirectoryType,
  EWhereType,
  FeedFilterEntry,
  RouteConstants,
  StructuredDirectoryType,
} from '../constants';
import type { CareChoice, Community } from '../store/model';
import type {
  Contact,
  Directory,
  FamilyMember,
  KnownUser,
  PseudoDirectory,
  VisibilitySelection,
} from '../types';

type Routes = typeof RouteConstants.private;

export type TabRouteParams = {
  [RouteConstants.private.DIRECTORY]: undefined;
  [RouteConstants.private.FEED]:
    | {
        filter?: FeedFilterEntry;
        /** The day to scroll to. */
        defaultFeedDateLocation?: string;
        /** The item whose sheet opens. */
        defaultFeedItemId?: number;
        defaultFeedItemType?: 'Event' | 'FYI';
      }
    | undefined;
  [RouteConstants.private.PLUS_BUTTON_FAKE_TAB]: undefined;
  [RouteConstants.private.GROUP_CHAT_LIST]: undefined;
  [RouteConstants.private.PROFILE]: { isSelfUser: true; selectedMemberId?: number };
};

type ChatRouteParams = { autoFocusInput?: boolean };

type ChatSettingsParams = { chatId: number; directoryId?: number };

/** The household ("F"), or the child that a playdate is for. */
type EventFor = { id: number; name?: string | null; photoUrl?: string | null; type: string };

/** A get-together that is being planned, as its steps hand it on. Times are "HH:mm". */
type EventData = {
  type: 'R';
  whereIrl: EWhereType;
  irlSubtype: EIrlSubType;
  slotDate: string;
  slotStartTime: string;
  slotEndTime?: string;
  timeToBeConfirmed: boolean;
  /** The title. */
  description: string;
  details: string;
  location: string;
  visibilitySelections: VisibilitySelection[];
  groupChat?: number;
  familyMember?: number;
};

type WhoWithParams = {
  visibilitySelections?: VisibilitySelection[];
  eventData?: EventData;
  /** The child that a playdate is for. */
  goingOpenMember?: EventFor;
  /** The get-together whose invitees are changed; absent while a new one is planned. */
  a10yId?: number;
  isChildPlayDate?: boolean;
};

/** Handed from step to step of an invitation. */
export type InvitationParams = {
  /** A list of participants opened the flow. */
  isComingFromGroupChatCreation?: boolean;
  /** The route key of that list, to which the flow returns. */
  returnToKey?: string;
  /** Tells that list which family was invited or added. */
  onInviteCallback?: (userId: number, isExistingUser?: boolean) => void;
};

type InviteContactParams = InvitationParams & { directoryId: number; hasAppScreenshots?: boolean };

type InviteFamiliesParams = InvitationParams & {
  directoryId: number;
  showBackButton?: boolean;
  rightOnPress?: () => void;
};

type DirectorySelectionParams = {
  /** Decides where to go next; the picker stays open until then. */
  onActionCallBack: (
    directory: Directory,
    navigation: GenericNavigation<ReactNavigation.RootParamList>,
  ) => void;
  actionText?: string;
  headerText?: string;
  description?: string;
  includeOnlyOptedInDirectories?: boolean;
  includeOnlyAllowedInvitationsTerminals?: boolean;
  includeGoogleCalendarDirectories?: boolean;
  shouldGoBackOnRightPress?: boolean;
  showBackButton?: boolean;
};

type FyiFormParams = {
  fyiId?: number;
  directoryId?: number;
};

type ProfileEntryFormParams = { rootDirectoryId: number; directoryId: number; directoryProfileId: number };

/** What the steps of a new community show and hand on. */
type NewCommunityParams = { title: string; description: string; note?: string; zipcode: string };

export type CareAskFlowParams = Record<
  Routes['CARE_ASK_SLOTS' | 'CARE_ASK_DETAILS' | 'CARE_ASK_REVIEW'],
  { groupChatId?: number; careAskId?: number } | undefined
>;

export type CareOfferFlowParams = Record<
  Routes['CARE_OFFER_SLOTS' | 'CARE_OFFER_DETAILS' | 'CARE_OFFER_REVIEW'],
  { groupChatId?: number; careOfferId?: number } | undefined
>;

export type SwapFlowParams = Record<
  Routes['CARE_SWAP_SLOTS' | 'SWAP_OFFER_SLOTS' | 'CARE_SWAP_DETAILS' | 'SWAP_REVIEW'],
  { groupChatId?: number; careSwapId?: number } | undefined
>;

/** What was chosen on the steps before travels in the params; nothing is stored before the last step. */
export type SwapAcceptanceParams = {
  [RouteConstants.private.CARE_SWAP_GIVE]: { careSwapId: number };
  [RouteConstants.private.CARE_SWAP_RECEIVE]: { careSwapId: number; data: CareChoice };
  [RouteConstants.private.CARE_SWAP_REVIEW]: {
    careSwapId: number;
    data: { requestData: CareChoice; offerData: CareChoice | null };
  };
};

/** The tabs and every screen that opens over them. */
export type PrivateRouteParams = {
  [RouteConstants.private.TABS]: NavigatorScreenParams<TabRouteParams> | undefined;
  [RouteConstants.private.GROUP_CHAT_MESSAGES]: ChatRouteParams & { chatId: number; directoryId?: number };
  [RouteConstants.private.DIRECT_MESSAGES]: ChatRouteParams & {
    /** The other family's user id. */
    otherUser: number;
  };
  [RouteConstants.private.EVENT_MESSAGES]: ChatRouteParams & { eventId: number; showRSVPSheet?: boolean };
  [RouteConstants.private.FYI_MESSAGING]: ChatRouteParams & { fyiId: number };
  [RouteConstants.private.GROUP_CHAT_CREATION]: { directory?: Directory | PseudoDirectory } | undefined;
  [RouteConstants.private.GROUP_CHAT_CREATION_ADD_TOPIC]: {
    participantsWithoutCreator: number[];
    directory?: Directory | PseudoDirectory;
  };
  [RouteConstants.private.GROUP_CHAT_SETTINGS]: ChatSettingsParams;
  [RouteConstants.private.GROUP_CHAT_EDIT_PARTICIPANTS]: ChatSettingsParams;
  [RouteConstants.private.GROUP_CHAT_EDIT_TOPIC]: ChatSettingsParams;
  [RouteConstants.private.DIRECT_MESSAGE_CHAT_SETTINGS]: { otherUser: number };

  // Care
  [RouteConstants.private.CARE_ASK_STACK]: NavigatorScreenParams<CareAskFlowParams>;
  [RouteConstants.private.CARE_OFFER_STACK]: NavigatorScreenParams<CareOfferFlowParams>;
  [RouteConstants.private.SWAP_STACK]: NavigatorScreenParams<SwapFlowParams>;
  [RouteConstants.private.CARE_ASK_MESSAGES]: ChatRouteParams & { careAskId: number };
  [RouteConstants.private.CARE_OFFER_MESSAGES]: ChatRouteParams & { offerId: number };
  [RouteConstants.private.CARE_SWAP_MESSAGES]: ChatRouteParams & { swapId: number };
  [RouteConstants.private.CARE_ASK_ACCEPTANCE]: { careAskId: number };
  [RouteConstants.private.CARE_OFFER_ACCEPTANCE]: { offerId: number };
  [RouteConstants.private.SWAP_ACCEPTANCE_STACK]: NavigatorScreenParams<SwapAcceptanceParams>;

  // Directories
  [RouteConstants.private.DIRECTORY_SELECTION]: DirectorySelectionParams;
  [RouteConstants.private.DIRECTORY_SELECTION_SLIDE_FROM_RIGHT]: DirectorySelectionParams;
  [RouteConstants.private.DIRECTORY_SELECTION_FOR_COPYING_NEWSLETTER_EMAIL]: undefined;
  [RouteConstants.private.INVITE_FAMILIES_YOURSELF]: InviteFamiliesParams;
  [RouteConstants.private.INVITE_FAMILIES_YOURSELF_SLIDE_FROM_RIGHT]: InviteFamiliesParams;
  [RouteConstants.private.INVITE_CONTACT]: InviteContactParams;
  [RouteConstants.private.INVITE_CONTACT_SLIDE_FROM_RIGHT]: InviteContactParams;
  [RouteConstants.private.INVITE_CONTACT_FORM]: InvitationParams & {
    contact: Contact;
    directory: Directory;
    isManuallyEnteredPhoneNumber?: boolean;
    hasAppScreenshots?: boolean;
  };
  [RouteConstants.private.MANAGE_AI_BUDDY_ROLES]: undefined;
  [RouteConstants.private.NEW_COMMUNITY_PREVIEW]: { isClosable?: boolean } | undefined;
  [RouteConstants.private.NEW_COMMUNITY_STRUCTURE]: NewCommunityParams & {
    name: string;
    type: StructuredDirectoryType;
  };
  [RouteConstants.private.NEW_COMMUNITY_SELECTION]: NewCommunityParams & {
    /** The named nodes, parents before their children. */
    communityStructureAsArray: Community[];
  };
  [RouteConstants.private.COMMUNITY_DETAILS]: {
    /** The names of the node's siblings. */
    reservedCommunityNames: (string | undefined)[];
  } & (
    | {
        mode: ECommunitySheetMode.ADD_TERMINAL | ECommunitySheetMode.ADD_MACRO;
        parentDir: number;
        type: EDirectoryType;
      }
    | {
        mode:
          ECommunitySheetMode.EDIT_TERMINAL | ECommunitySheetMode.EDIT_MACRO | ECommunitySheetMode.EDIT_ROOT;
        directoryId: number;
      }
  );
  [RouteConstants.private.MANAGE_COMMUNITY_STRUCTURE]: { rootId: number };
  [RouteConstants.private.DIRECTORY_PROFILE]: { directoryId: number; defaultSelectedDirectoryId?: number };
  [RouteConstants.private.DIRECTORY_PROFILE_LINK_FORM]: ProfileEntryFormParams & { linkId?: number };
  [RouteConstants.private.DIRECTORY_PROFILE_FILE_FORM]: ProfileEntryFormParams & { fileId?: number };

  // Feed
  [RouteConstants.private.COMMUNITY_FYI_FORM]: FyiFormParams | undefined;
  [RouteConstants.private.COMMUNITY_FYI_FORM_SLIDE_FROM_RIGHT]: FyiFormParams;
  [RouteConstants.private.COMMUNITY_FYI_DESCRIPTION_DIFF]: { fyiId: number };
  [RouteConstants.private.IMPORT_GOOGLE_CALENDAR]: { directoryId?: number } | undefined;
  [RouteConstants.private.SUBSCRIBE_TO_TANDREL_CALENDAR]: undefined;

  // Get-togethers
  [RouteConstants.private.CHAT_BASED_EVENT_CREATION]:
    | {
        eventFor?: EventFor;
        groupChatId?: number;
        irlSubtype?: EIrlSubType;
      }
    | undefined;
  [RouteConstants.private.CHAT_BASED_EVENT_WHO_WITH]: WhoWithParams;
  [RouteConstants.private.EVENT_WHO_WITH_SLIDE_FROM_RIGHT]: WhoWithParams;
  [RouteConstants.private.EVENT_REVIEW]: { a10yPayload: EventData };
  [RouteConstants.private.SEARCH_PAGE]: {
    title: string;
    subtitle?: string;
    searchType: 'user';
    searchItems?: KnownUser[];
    onSelect?: (item: KnownUser) => void;
  };
  [RouteConstants.private.EDIT_EVENT]: { eventId: number };

  // Profile
  [RouteConstants.private.FRIEND_PROFILE]: { userId: number; selectedMemberId?: number };
  [RouteConstants.private.FAMILY_MEMBER_FORM]: { id: number };
  [RouteConstants.private.CHILD_MEMBER_FORM]: { id: number };
  [RouteConstants.private.ADULT_MEMBER_FORM]: { id: number };
  [RouteConstants.private.ADD_CHILD_MEMBER_FORM]:
    { from?: string; preSelectedDirectory?: number } | undefined;
  [RouteConstants.private.ADD_ADULT_MEMBER_FORM]: { from?: string } | undefined;
  [RouteConstants.private.MANAGE_CHILD_GROUP]: { directoryId: number };
  [RouteConstants.private.MANAGE_CHILD_GROUPS]: {
    id?: number;
    data: { name: string };
    /** The child to create. */
    familyMember: Partial<FamilyMember> & Pick<FamilyMember, 'type'>;
    familyMemberPhoto?: { uri: string };
  };
  [RouteConstants.private.NOTIFICATION_PREFERENCES]: undefined;
  [RouteConstants.private.FEEDBACK_SHEET]: undefined;
};

export type MainRouteParams = {
  [RouteConstants.auth.AUTH_INTERSTITIAL]: undefined;
  [RouteConstants.private.BOTTOM_NAVIGATOR]: NavigatorScreenParams<PrivateRouteParams> | undefined;
};
