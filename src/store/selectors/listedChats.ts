import { allDirectories, EAdditionalDirectoryIDs } from '../../constants';
import { ChatType, type Directory, type PseudoDirectory } from '../../types';
import {
  getDirectoryToUseForChatAndFeedTab,
  isAdminDM,
  isCommunityWideChat,
  isNonCommunityWideOrDM,
  type ResolvedChat,
} from '../model';
import type { RootState } from '../types';
import { appState } from './appState';
import { common } from './common';
import { createSelector } from './createSelector';
import { groupChats } from './groupChats';
import { selfUser } from './selfUser';

const { ALL_ACTIVE_CHATS, ALL_GROUPS, COMMUNITY_WIDE_CHATS, GROUP_CHATS_AND_DMS } = EAdditionalDirectoryIDs;

const activeFilters = new Map<number, (chat: ResolvedChat) => boolean>([
  [ALL_ACTIVE_CHATS, () => true],
  [COMMUNITY_WIDE_CHATS, isCommunityWideChat],
  [GROUP_CHATS_AND_DMS, isNonCommunityWideOrDM],
]);

/** The get-together, care tool or FYI that the chat was about has been deleted. */
const hasLostItsTool = ({ type, parentToolObject }: ResolvedChat) =>
  type !== ChatType.DEFAULT && type !== ChatType.GCDM && !parentToolObject;

/** The community that the Chats tab shows: the chosen one, or the nearest above it that the family has joined. */
export const selectChatTabCommunity = (state: RootState): Directory | PseudoDirectory =>
  getDirectoryToUseForChatAndFeedTab(
    selfUser.selectedDirectory(state),
    selfUser.directories(state),
    selfUser.directoryMap(state),
  ) ?? allDirectories;

/** The ids of the chats that the list shows, the latest first. */
export const selectListedChatIds = createSelector(
  [
    (state: RootState) => groupChats.allChats(state, false),
    common.allArchivedChatMap,
    common.allVisibleArchivedChats,
    selfUser.rootDirectories,
    appState.adminPostPindleUserId,
    appState.quilletUserId,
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
