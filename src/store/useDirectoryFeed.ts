import { useParameterizedSelector } from './hooks';
import type { FriendRow } from './model';
import { select } from './selectors';

const ORDER = ['-isActive', '-isFavorite', 'isStaff', 'sortKey'];

/** The other families of a community, or of all, in the order in which the directory shows them. */
export const useDirectoryFeed = (directoryId?: number): readonly FriendRow[] =>
  useParameterizedSelector(select.friends.alphabetical, directoryId, true, ORDER, true);
