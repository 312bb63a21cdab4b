/*
 * Holds the entries that the feed's filter pill can show, each with a numeric id, a full name and
 * a short one, and gathers them in `FeedFilter`.
 */
import { EFilterType } from '../types';
import { FeedDirectoryPill } from './codes';

/** An entry of the feed's filter pill. */
export type FeedFilterEntry = { id: number; name: string; shortName: string };

/**
 * This id is a literal, while the other entries take theirs from `EFilterType`.
 */
const UPCOMING_ACTIVITY: FeedFilterEntry = {
  id: -1,
  name: 'Upcoming & recent activity',
  shortName: 'Upcoming',
};

const PAST_ACTIVITY: FeedFilterEntry = {
  id: EFilterType.ALL_PAST_ACTIVITY,
  name: 'Past activity',
  shortName: 'Past',
};

const ACTIVITY_FILTER_OPTIONS: FeedFilterEntry[] = [
  { id: EFilterType.EVENTS, name: FeedDirectoryPill.EVENTS_ONLY, shortName: 'Events' },
  { id: EFilterType.FYIS, name: FeedDirectoryPill.FYIS, shortName: 'FYIs' },
];

export const FeedFilter = { UPCOMING_ACTIVITY, PAST_ACTIVITY, ACTIVITY_FILTER_OPTIONS };
