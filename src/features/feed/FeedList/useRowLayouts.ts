/*
 * Works out the length and offset of each feed row from its data, and hands them to the list as
 * its getItemLayout. The heights must match what the rows really take up, or jumps land beside
 * their targets.
 */
import { shallowEqual } from 'react-redux';

import { EToolType } from '../../../constants';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { EventFeedCard } from '../../get-togethers';
import { FYICard } from '../FYICard';
import type { FeedRow } from './feedRows';
import { MONTH_HEADER_HEIGHT } from './MonthHeader';

const heightOf = ({ item }: FeedRow, fyiIdsWithChat: readonly number[]) => {
  if (!item) return MONTH_HEADER_HEIGHT;

  return item.toolType === EToolType.FYI
    ? FYICard.getItemHeight(item, fyiIdsWithChat.includes(item.id))
    : EventFeedCard.getItemHeight(item);
};

/**
 * Lengths of 47 and 100 from a start of 20 give the offsets 20 and 67.
 */
const stack = (lengths: number[], start: number) => {
  let end = start;

  return lengths.map((length, index) => {
    end += length;
    return { index, length, offset: end - length };
  });
};

/** Where each row lies, known without drawing it: so the list can jump to any of them. */
export const useRowLayouts = (rows: readonly FeedRow[], headerHeight: number) => {
  // The selector may build a new array; shallowEqual avoids a render while the ids are unchanged.
  const fyiIdsWithChat = useAppSelector(state => select.feed.fyiIdsWithChat(state), shallowEqual);
  const layouts = stack(
    rows.map(row => heightOf(row, fyiIdsWithChat)),
    headerHeight,
  );

  return (_: unknown, index: number) => layouts[index] ?? { index, length: 0, offset: 0 };
};
