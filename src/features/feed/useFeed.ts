import { shallowEqual } from 'react-redux';

import { useAppSelector } from '../../store';
import type { FeedItem } from '../../store/model';
import { select } from '../../store/selectors';

/** The get-togethers and FYIs of a directory, or of all, the earliest first. */
export const useFeed = (directoryId?: number, isPast = false): FeedItem[] =>
  useAppSelector(state => select.feed.items(state, directoryId, isPast), shallowEqual);

/** The chats of an FYI and of its copies in other communities, summed up. */
export const useDupeFyisActiveChatsCount = (fyiId: number) =>
  useAppSelector(state => select.feed.chatActivity(state, fyiId), shallowEqual);
