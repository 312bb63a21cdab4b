import { EAdditionalDirectoryIDs } from '../../../constants';
import type { RootState } from '../../../store';
import {
  isAdminDM,
  isCommunityWideChat,
  isNonCommunityWideOrDM,
  type ResolvedChat,
} from '../../../store/model';
import { createSelector, select } from '../../../store/selectors';
import { ChatType } from '../../../types';

const { ALL_ACTIVE_CHATS, ALL_GROUPS, COMMUNITY_WIDE_CHATS, GROUP_CHATS_AND_DMS } = EAdditionalDirectoryIDs;

const activeFilters = new Map<number, (chat: ResolvedChat) => boolean>([
  [ALL_ACTIVE_CHATS, () => true],
  [COMMUNITY_WIDE_CHATS, isCommunityWideChat],
  [GROUP_CHATS_AND_DMS, isNonCommunityWideOrDM],
]);

/** The get-together, care tool or FYI that the chat was about has been deleted. */
const hasLostItsTool = ({ type, parentToolObject }: ResolvedChat) =>
  type !== ChatType.DEFAULT && type !== ChatType.GCDM && !parentToolObject;

/** The ids of the chats that the list shows, the latest first. */
export const selectListedChatIds = createSelector(
  [
    (state: RootState) => select.groupChats.allChats(state, false),
    select.common.allArchivedChatMap,
    select.common.allVisibleArchivedChats,
    select.selfUser.rootDirectories,
    select.appState.adminPostPindleUserId,
    select.appState.quilletUserId,
    (_: RootState, scopeId: number) => scopeId,
    (_: RootState, _scopeId: number, filterId: number) => filterId,
  ],
  (active, archivedMap, archived, roots, personaId, assistantId, scopeId, filterId) => {
    const isWanted = activeFilters.get(filterId);
    const chats = isWanted ? active.filter(chat => !archivedMap[chat.id] && isWanted(chat)) : archived;
    const isEverythingInScope = scopeId === ALL_GROUPS || (roots.length === 1 && roots[0]?.id === scopeId);

    return chats
      .filter(
        chat =>
          !hasLostItsTool(chat) &&
          (isEverythingInScope ||
            chat.inferredDirectories.some(({ id }) => id === scopeId) ||
            isAdminDM(chat, [personaId, assistantId])),
      )
      .map(({ id }) => id);
  },
);
