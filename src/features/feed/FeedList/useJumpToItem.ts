import { useEffect, useRef, type RefObject } from 'react';
import type { FlatList } from 'react-native';

import { EActionSheetIds, type RouteConstants } from '../../../constants';
import { EventDetailsSheetManager, FYIDetailsSheetManager, type RouteParams } from '../../../routing';
import { findRowOfDay, type FeedRow } from './feedRows';
import { MONTH_HEADER_HEIGHT } from './MonthHeader';

/** For the tab to slide in and the rows to settle. */
const JUMP_DELAY_MS = 500;
const SHEET_DELAY_MS = 100;

export type FeedTarget = NonNullable<RouteParams[typeof RouteConstants.private.FEED]> & {
  /** Another one each time the feed is sent somewhere: a second notification may name the same item. */
  request?: object;
};

const openSheet = (type: FeedTarget['defaultFeedItemType'], id: number | undefined) => {
  if (!id) return;
  if (type === 'Event') EventDetailsSheetManager.show(EActionSheetIds.EVENT_DETAILS_FEED, { eventId: id });
  if (type === 'FYI') FYIDetailsSheetManager.show(EActionSheetIds.FYI_DETAILS_FEED, { fyiId: id });
};

/** Scrolls to a target and opens its sheet, whether or not the list has it, once for each request. */
export const useJumpToItem = (
  list: RefObject<FlatList<FeedRow> | null>,
  rows: readonly FeedRow[],
  isPast: boolean,
  { defaultFeedDateLocation: date, defaultFeedItemId: id, defaultFeedItemType: type, request }: FeedTarget,
) => {
  const reached = useRef<unknown>(undefined);
  const sheetTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    const target = request ?? date;
    if (!date || reached.current === target || rows.length === 0) return undefined;

    const timer = setTimeout(() => {
      const index = findRowOfDay(rows, date, isPast);
      const isUnderHeader = rows.slice(0, index).some(({ item }) => !item);
      list.current?.scrollToIndex({ index, viewOffset: isUnderHeader ? MONTH_HEADER_HEIGHT : 0 });
      reached.current = target;
      sheetTimer.current = setTimeout(() => openSheet(type, id), SHEET_DELAY_MS);
    }, JUMP_DELAY_MS);

    return () => clearTimeout(timer);
  }, [list, rows, isPast, date, id, type, request]);

  useEffect(() => () => clearTimeout(sheetTimer.current), []);
};
