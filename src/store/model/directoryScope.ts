import { allDirectories, EAdditionalDirectoryIDs, EDirectoryType } from '../../constants';
import type { Directory, DirectoryMap, PseudoDirectory } from '../../types';

type Scope = Directory | PseudoDirectory;

const isAllCommunities = ({ id }: Scope) => id === EAdditionalDirectoryIDs.ALL_GROUPS;

/** "All communities" is offered only to families whose communities lie apart. */
export const getIsAllCommunitiesEnabled = (
  terminals: readonly Directory[],
  groupings: readonly Directory[],
): boolean =>
  terminals.length > 1 &&
  (groupings.length === 0 || new Set(terminals.map(({ parentDir }) => parentDir ?? null)).size > 1);

/** The selected directory, or its nearest ancestor that the tab can show. */
export const getDirectoryToUseForChatAndFeedTab = (
  selected: Scope,
  directories: readonly Directory[],
  map: DirectoryMap,
  sendAdminOnlyToParent = false,
): Scope | undefined => {
  if (isAllCommunities(selected)) return selected;

  const isShown = (directoryId: number) => directories.some(({ id }) => id === directoryId);
  const { parentDir, directoryType } = selected as Partial<Directory>;
  if (isShown(selected.id) && !(sendAdminOnlyToParent && directoryType === EDirectoryType.ADMIN_ONLY)) {
    return selected;
  }

  let id = parentDir;
  while (id && !isShown(id)) id = map[id]?.parentDir;

  return id ? map[id] : undefined;
};

export const getDirectoryToUseForGroupChatCreation = (
  selected: Scope,
  terminals: readonly Directory[],
  groupings: readonly Directory[],
): Scope =>
  isAllCommunities(selected) && getIsAllCommunitiesEnabled(terminals, groupings) ? allDirectories : selected;

export const getDirectoryToUseForEventCreation = (
  terminals: readonly Directory[],
  groupings: readonly Directory[],
): Scope =>
  (!getIsAllCommunitiesEnabled(terminals, groupings) && (groupings[0] ?? terminals[0])) || allDirectories;
