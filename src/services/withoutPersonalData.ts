import {
  allActiveChats,
  allArchivedChats,
  allDirectories,
  communityWideChats,
  FeedFilter,
  nonCommunityWideChats,
  RouteConstants,
} from '../constants';

/** What the app itself calls its screens and the entries of its pickers. */
const ownNames = new Set<string>([
  ...Object.values(RouteConstants).flatMap(routes => Object.values<string>(routes)),
  ...[
    allActiveChats,
    allArchivedChats,
    allDirectories,
    communityWideChats,
    nonCommunityWideChats,
    FeedFilter.UPCOMING_ACTIVITY,
    FeedFilter.PAST_ACTIVITY,
    ...FeedFilter.ACTIVITY_FILTER_OPTIONS,
  ].flatMap(({ name, shortName = name }) => [name, shortName]),
]);

/** Under these keys stand ids, and codes such as "R" for a get-together. */
const openKeys = /^(id|path|whereIrl)$|(Id|_id|[tT]ype)$/;

const mayPass = (key: string, text: string) =>
  ownNames.has(text) || (openKeys.test(key) && /^[\w/-]+$/.test(text));

/** `enclosing` are the records around the value: one may contain itself. */
const filter = (value: unknown, key: string, enclosing: readonly unknown[]): unknown => {
  if (typeof value === 'string') return mayPass(key, value) ? value : undefined;
  if (typeof value === 'function' || enclosing.includes(value)) return undefined;
  if (typeof value !== 'object' || value === null) return value;

  const around = [...enclosing, value];
  const parts = Object.entries(value)
    .map(([name, part]) => [name, filter(part, Array.isArray(value) ? key : name, around)] as const)
    .filter(([, part]) => part !== undefined);

  return Array.isArray(value) ? parts.map(([, part]) => part) : Object.fromEntries(parts);
};

/**
 * What may leave the phone for analytics, the remote log and crash reports: numbers, yes and no, ids,
 * codes and the app's own names. Any other text could be what somebody wrote or is called.
 */
export const withoutPersonalData = (details: object) => filter(details, '', []) as Record<string, unknown>;
