import dayjs from 'dayjs';

import { EToolType } from '../../../constants';
import type { FeedItem } from '../../../store/model';
import { EFilterType } from '../../../types';
import { groupBy } from '../../../utils';

type Row = {
  key: string;
  /** The place of its month among those shown. */
  month: number;
};

export type MonthRow = Row & { label: string; item?: undefined };
export type ItemRow = Row & {
  item: FeedItem;
  /** Only on the first row of a day. */
  day?: string;
};
export type FeedRow = MonthRow | ItemRow;

const toolTypes: Readonly<Record<number, EToolType | undefined>> = {
  [EFilterType.EVENTS]: EToolType.EVENT,
  [EFilterType.FYIS]: EToolType.FYI,
};

const startOf = ({ startDatetime }: FeedItem) => dayjs(startDatetime);

/** Of another year, only the earliest month names the year. */
const getMonths = (items: readonly FeedItem[]) => {
  const knownYears = new Set([dayjs().year()]);

  return [...groupBy(items, item => startOf(item).startOf('month').valueOf())].map(([time, data]) => {
    const start = dayjs(time);
    const label = start.format(knownYears.has(start.year()) ? 'MMMM' : 'MMMM YYYY');
    knownYears.add(start.year());

    return { start, label, data: [...data] };
  });
};

/** The items, which come the earliest first, under the headers of their months and in the order shown. */
export const getFeedRows = (items: readonly FeedItem[], filterType?: number): FeedRow[] => {
  const toolType = toolTypes[filterType ?? 0];
  const isPast = filterType === EFilterType.ALL_PAST_ACTIVITY;
  const months = getMonths(
    items.filter(item => item.startDatetime && (!toolType || item.toolType === toolType)),
  );
  if (isPast) months.reverse().forEach(({ data }) => data.reverse());

  return months.flatMap(({ start, label, data }, month): FeedRow[] => {
    const days = data.map(item => startOf(item).format('ddd D'));
    const rows = data.map((item, index) => ({
      key: `${item.toolType}-${item.id}`,
      month,
      item,
      day: days[index] === days[index - 1] ? undefined : days[index],
    }));
    const goesWithoutSaying = !isPast && month === 0 && start.isSame(dayjs(), 'month');

    return goesWithoutSaying ? rows : [{ key: start.format('MMMM-YYYY'), month, label }, ...rows];
  });
};

/** The first item of the day, or else of the next one shown; failing that, the very first. -1 without items. */
export const findRowOfDay = (rows: readonly FeedRow[], date: string, isPast: boolean): number => {
  const isReached = (item: FeedItem) =>
    isPast ? !startOf(item).isAfter(date, 'day') : !startOf(item).isBefore(date, 'day');
  const index = rows.findIndex(({ item }) => item && isReached(item));

  return index >= 0 ? index : rows.findIndex(({ item }) => item);
};
