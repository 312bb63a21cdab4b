import { shallowEqual } from 'react-redux';

import { useAppSelector } from '../../store';
import type { FeedItem } from '../../store/model';
import { select } from '../../store/selectors';
import type { CommunityFyi } from '../../types';

/** The get-togethers and FYIs of a directory, or of all, the earliest first. */
export const useFeed = (directoryId?: number, isPast = false): FeedItem[] =>
  useAppSelector(state => select.feed.items(state, directoryId, isPast), shallowEqual);

/** The chats of all copies that share a key, summed up. An FYI without a key stands alone: hence its id. */
export const useDupeFyisActiveChatsCount = (dedupeKey: CommunityFyi['dedupeKey'], fyiId: number) =>
  useAppSelector(state => select.feed.chatActivity(state, dedupeKey, fyiId), shallowEqual);
