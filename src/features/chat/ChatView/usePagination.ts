import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';

import { handleError } from '../../../errors';
import { useAppDispatch, useAppSelector, type RootState } from '../../../store';
import { GroupChatAction, type PostSource } from '../../../store/actions';
import type { ChatItem } from '../../../store/model';
import { select } from '../../../store/selectors';
import { CommonUtil } from '../../../utils';
import { withoutOlderLines } from './timelineEntries';

/** Where the next older page begins; null at the chat's first post, absent until a page was asked for. */
type Cursor = string | null | undefined;

/** What failed is asked for again by itself, without a connection again and again. */
const PAUSE_AFTER_FAILURE_MS = 3000;

/**
 * Goes on where the last visit stopped. Without the time of a sync, nothing
 * fills the gap between what was loaded then and the newest posts.
 */
const getKnownCursor = (state: RootState, chatId: number | undefined): Cursor => {
  const { cursor, updateCursorTs } = select.appState.chatViewData(state, chatId) ?? {};

  return (updateCursorTs && cursor) || undefined;
};

type Options = PostSource & { chatId?: number; chatItems: readonly ChatItem[]; usePagination?: boolean };

/** Loads a chat page by page, the newest first. */
export const usePagination = (options: Options) => {
  const { chatId, chatItems, usePagination: isEnabled } = options;
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const [cursor, setCursor] = useState(() => getKnownCursor(getState(), chatId));
  const [isLoading, setIsLoading] = useState(false);
  const rowCount = withoutOlderLines(chatItems).length;
  /** How many rows there were when the list last reached the oldest one. */
  const [endedAt, setEndedAt] = useState<number>();
  const isBusy = useRef(false);
  const hasNextPage = !!isEnabled && !!chatId && cursor !== null;
  const isFirstPage = cursor === undefined;
  const isHeldWhole = useAppSelector(state => isFirstPage && select.message.isHeldWhole(state, chatId));

  // Pages are dropped when a post has to go; the cursor would then lead past the gap that they leave.
  const hasPages = useAppSelector(state => !!select.appState.chatViewData(state, chatId)?.historicChatItems);
  const [hadPages, setHadPages] = useState(hasPages);
  if (hasPages !== hadPages) {
    setHadPages(hasPages);
    if (!hasPages) setCursor(undefined);
  }

  const loadPage = async () => {
    if (!hasNextPage || isBusy.current) return;
    isBusy.current = true;
    setIsLoading(true);
    try {
      const next = await dispatch(GroupChatAction.fetchPostPage(chatId, cursor, options));
      setCursor(current => (current === cursor ? (next ?? null) : current));
    } catch (error) {
      await dispatch(handleError(error, undefined, { chatId }, false));
      await CommonUtil.sleep(PAUSE_AFTER_FAILURE_MS);
    }
    isBusy.current = false;
    setIsLoading(false);
  };

  // After a failure it is due again, and after a page without a row to show: the list, as long as before, asks only once.
  const isPageDue = hasNextPage && !isLoading && (isFirstPage || endedAt === rowCount);
  const loadDuePage = useEffectEvent(loadPage);

  useEffect(() => {
    if (!isPageDue) return;
    const frame = requestAnimationFrame(() => loadDuePage());

    return () => cancelAnimationFrame(frame);
    // A quick answer comes before anybody has seen that a page was loading.
  }, [isPageDue, cursor]);

  return {
    hasOlderPosts: hasNextPage && !isHeldWhole,
    /** The first page comes to posts that are on the screen already. */
    isLoadingOlder: hasNextPage && !isFirstPage && (isLoading || isPageDue),
    loadOlderPosts: () => setEndedAt(rowCount),
  };
};
