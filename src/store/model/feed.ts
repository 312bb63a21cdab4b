import { ObjectUtil, uniqueBy } from '../../utils';
import type { ResolvedAvailability } from './availabilities';
import type { ResolvedFyi } from './fyis';
import { hasPassed } from './slots';

export type FeedItem = ResolvedAvailability | ResolvedFyi;

type Dated = { startDatetime?: string; endDatetime?: string };

/** What ends after the limit, or begins after it. */
export const getUpcoming = <Item extends Dated>(
  items: readonly Item[],
  limit: string,
  isNotStartedOnly = false,
): Item[] =>
  items.filter(
    ({ startDatetime, endDatetime }) => !hasPassed(isNotStartedOnly ? startDatetime : endDatetime, limit),
  );

export const getPast = <Item extends Dated>(items: readonly Item[], limit: string): Item[] =>
  items.filter(({ endDatetime }) => hasPassed(endDatetime, limit));

/** Of the copies of an FYI the first one stands for all. */
export const withoutCopies = (fyis: readonly ResolvedFyi[]) =>
  uniqueBy(fyis, ({ id, dedupeKey }) => dedupeKey || id);

/** The earliest first. */
export const assembleFeed = (
  availabilities: readonly ResolvedAvailability[],
  fyis: readonly ResolvedFyi[],
): FeedItem[] =>
  [...availabilities, ...withoutCopies(fyis)].sort(
    ObjectUtil.compare(['startDatetime', 'endDatetime', 'createdTs']),
  );
