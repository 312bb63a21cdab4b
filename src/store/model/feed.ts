import { ObjectUtil } from '../../utils';
import type { ResolvedAvailability } from './availabilities';
import type { ResolvedFyi } from './fyis';

export type FeedItem = ResolvedAvailability | ResolvedFyi;

/** Of the copies of an FYI the first one stands for all. */
const withoutCopies = (fyis: readonly ResolvedFyi[]) => {
  const seen = new Set<string>();

  return fyis.filter(({ dedupeKey }) => !dedupeKey || (!seen.has(dedupeKey) && seen.add(dedupeKey)));
};

/** The earliest first. */
export const assembleFeed = (
  availabilities: readonly ResolvedAvailability[],
  fyis: readonly ResolvedFyi[],
): FeedItem[] =>
  [...availabilities, ...withoutCopies(fyis)].sort(ObjectUtil.compare(['startDatetime', 'createdTs']));
