export { type AnswerStatus, getAnswerOf, getAnswerStatus, hasAnswered, hasJoiners } from './answers';
export {
  canEditEvent,
  checkFailedEvent,
  checkPastEvent,
  denormalizeAvailability,
  type EventPeople,
  type FamilyMemberMap,
  getIsOneOnOneAvailability,
  type Invitee,
  PREVIEW_EVENT_ID,
  type ResolvedAvailability,
  type ResolvedServerAction,
} from './availabilities';
export {
  formatEventDateLine,
  formatReactionType,
  getChildrenName,
  getFacepileData,
  getMessagingUserProfile,
  getReactionInfo,
  getSortedUsers,
} from './availabilityTexts';
export { Calendar, type CalendarEventDetails } from './calendarLinks';
export { checkShouldShowCalendarNux } from './calendarNux';
export {
  acceptedOfferToA10y,
  acceptedRequestToA10y,
  type CareChoice,
  type CarePart,
  type CarePreview,
  extractOfferFromSwap,
  extractRequestFromSwap,
} from './careAcceptance';
export {
  type CareSlotGroup,
  denormalizeCareAsk,
  denormalizeCareOffer,
  denormalizeCareSwap,
  formatSlotLines,
  generateSwap,
  getCareSwapTitle,
  getSlotGroups,
  isCareOver,
  isCareToolInPast,
  isSameSlot,
  joinSwapSlots,
  type ResolvedCareTool,
  splitSwapSlots,
} from './careTools';
export {
  type ActionItem,
  boxItem,
  type CareAskItem,
  type CareGiftItem,
  type CareOfferItem,
  type CareSwapItem,
  type ChatItem,
  type DocumentItem,
  type EmailItem,
  type EventItem,
  formatPendingMessage,
  type FyiItem,
  type GroupChatReferenceItem,
  isPendingItem,
  type MultiPhotoItem,
  PENDING_LEAD_MS,
  type PhotoItem,
  type ReactionItem,
  type ScreenItem,
  type TextItem,
  type VideoItem,
} from './chatItems';
export {
  getChatMembers,
  getChatRowDateText,
  getChatRowMessage,
  getDMChatRowTitle,
  getGroupChatPreview,
  getOtherUserForGCDM,
  getUnreadTs,
  type GroupChatPreview,
  isAdminDM,
  isChatUnread,
  isCommunityWideChat,
  isNonCommunityWideOrDM,
  isSilentSince,
} from './chatList';
export { Community } from './Community';
export { CommunityStructure } from './CommunityStructure';
export { getCommunityName, getCommunityNameWithRoot } from './communityNames';
export {
  getBaseCommunityStructureForElementary,
  getBaseCommunityStructureForPreSchoolAndTeam,
  getCommunityStructureForRoot,
} from './communityTrees';
export { getNamedNodes, getRepetitionError, isReadyForSetup, nameNode, removeNode } from './structureEditing';
export { getBranchSetup, getTreeSetup, pathOf, UNKNOWN_SIZE } from './structureSetup';
export { getContactsWithPhoneNumber, getValidPhoneNumbers, mapInFrames, readPhoneNumber } from './contacts';
export { formatAddress, formatPhone } from './contactTexts';
export {
  getDirectoriesByRoot,
  getSharedRoots,
  getTreeForDir,
  isRootMacro,
  isSchoolDirectory,
  isStaffOrAdminType,
  isTerminalEligibleForChildToJoin,
} from './directoryLookups';
export { getMemberSummary, getVisibleProfileEntries } from './directoryProfiles';
export {
  getFamilyDirectoryRoles,
  getUserRoleDirectories,
  hasUserRoleInDirectories,
  isAdmin,
  isAdminInRoot,
  isAIBuddyUser,
  isInvitationsAllowedForDirectory,
  isStaffUserInAllTerminals,
  isUserAIBuddyInDirectory,
  staffRoles,
} from './directoryRoles';
export {
  getDirectoryToUseForChatAndFeedTab,
  getDirectoryToUseForEventCreation,
  getDirectoryToUseForGroupChatCreation,
  getIsAllCommunitiesEnabled,
} from './directoryScope';
export {
  findDescendants,
  getDirectoriesForOnboarding,
  getNotSelfRootDirectory,
  getRootDirectory,
  getSortedDirectories,
  isTerminal,
  toDirectory,
} from './directoryTree';
export {
  adultsOf,
  childrenOf,
  getCreatorRepr,
  getInactiveUserDefaultUserIconText,
  getTileName,
  getUserChildrenRepr,
  getUserChildrenReprForHexagon,
  isNotOnboardedWhatsAppStyleLinkUser,
} from './families';
export { assembleFeed, type FeedItem, getPast, getUpcoming, withoutCopies } from './feed';
export { getFriendChildren } from './friendChildren';
export { type FriendRow, getFriendDirectories, getKnownTerminals, toFriendRow } from './friendDirectories';
export {
  allowedSmsFamilyMember,
  buildFriendshipGraph,
  canMessage,
  flattenFriendship,
  getDefaultUserIcon,
  getFriendsById,
  getNonDesignatedFriends,
  getPhotosAndInitials,
  isEligibleToBeShownInEventAndGroupChatCreation,
  matchFriendSearch,
} from './friendships';
export {
  type ChangedFyiFields,
  denormalizeFyi,
  fyiTags,
  getChangedFyiFields,
  getTimeRepresentation,
  isDetachedDraft,
  isFyiCopy,
  isPendingUpdateDraft,
  isUnpublishedDraft,
  type ResolvedFyi,
} from './fyis';
export { getHeldRoles } from './heldRoles';
export {
  denormalizeGroupChat,
  getParentTools,
  inferDirectories,
  type ItemMaps,
  normalizeGroupChat,
  type ResolvedChat,
  type ResolvedEmojiReaction,
  type ResolvedPost,
  type ResolvedTool,
  resolveReactions,
  viewKeyOf,
} from './groupChats';
export { type AvailabilityPatch, getCandidateHosts, getInviteesForHost, getUpdateBody } from './hosting';
export { simpleGetInferredDirectories } from './inferredDirectories';
export {
  getDetailedDirectoryName,
  getInviteTextContent,
  getInviteTextMessage,
  getPendingInviteSignature,
} from './invitations';
export { newUuid } from './newUuid';
export { findCopy, findPostOf, joinPages, mergePosts, withLocalCopyOf } from './posts';
export { isFullOfBuddies, isRoleOffered, withoutRoles } from './roleChoices';
export { getRowKey, keepRow } from './rowKeys';
export { Queue, QueueManager, type SendEntry } from './sendQueue';
export {
  formatSlot,
  getEndOfDay,
  getPastLimit,
  getTimeSlotOptionsForRange,
  getTimeSlotOptionsWithDate,
  hasPassed,
  isSlotInPast,
  type TimeSlotOption,
} from './slots';
export {
  createTimeline,
  getGroupChatMessages,
  isHistoryLine,
  type Timeline,
  type TimelineSource,
} from './timeline';
export { maybeUpdateVersionedState } from './versioning';
