import type { Directory } from '../../types';
import { denormalizeFyi, getPastLimit, isTerminal, type ResolvedFyi } from '../model';
import type { RootState } from '../types';
import { createListSelector, createSelector, createSelectorWeakMap } from './createSelector';
import { keepResolved } from './keepResolved';
import { people } from './people';
import { selfUser } from './selfUser';

const resolve = keepResolved(denormalizeFyi);

const data = (state: RootState) => state.communityFyis;

const all = createListSelector([data, people.users, people.communities], (stored, users, directoryMap) =>
  stored.map(fyi => resolve(fyi, users, directoryMap)),
);

const map = createSelector([all], (resolved): Readonly<Record<number, ResolvedFyi | undefined>> =>
  Object.fromEntries(resolved.map(fyi => [fyi.id, fyi])),
);

/** Drafts never enter the feed. */
const listed = createSelector([all], resolved => resolved.filter(({ isDraft }) => !isDraft));

/** A grouping stands for the communities at the ends of its branches. */
const listedInDirectory = createSelectorWeakMap(
  [
    listed,
    selfUser.directoryMap,
    selfUser.directoriesByParentMap(true, true),
    (_: RootState, directoryId: number | null | undefined) => directoryId,
  ],
  (fyis, directoryMap, childrenByParent, directoryId) => {
    const directory = directoryMap[directoryId ?? 0];
    if (!directory) return [];
    const terminalsOf = (one: Directory): number[] =>
      isTerminal(one) ? [one.id] : (childrenByParent[one.id] ?? []).flatMap(terminalsOf);
    const terminals = new Set(terminalsOf(directory));

    return fyis.filter(fyi => fyi.directory && terminals.has(fyi.directory.id));
  },
);

/** One without a readable date counts as begun and past. */
const isBy = (instant: string | undefined, limit: string) => !instant || instant <= limit;

const getUpcoming = (fyis: readonly ResolvedFyi[], isNotStartedOnly: boolean, limit: string) =>
  fyis.filter(
    ({ startDatetime, endDatetime }) => !isBy(isNotStartedOnly ? startDatetime : endDatetime, limit),
  );

const getPast = (fyis: readonly ResolvedFyi[], limit: string) =>
  fyis.filter(({ endDatetime }) => isBy(endDatetime, limit));

type EmailKey = number | null | undefined;

const batchDrafts = createSelectorWeakMap(
  [all, (_: RootState, emailKey: EmailKey) => emailKey],
  (fyis, emailKey) => fyis.filter(({ isDraft, sourceEmail }) => isDraft && sourceEmail === emailKey),
);

export const communityFyis = {
  data,
  map,
  byId: (state: RootState, id: number | null | undefined): ResolvedFyi | null => map(state)[id ?? 0] ?? null,
  /** The copies of one FYI across communities, as stored. */
  byDedupeKey: createSelectorWeakMap([data, (_: RootState, key: string) => key], (fyis, key) =>
    fyis.filter(({ dedupeKey }) => dedupeKey === key),
  ),

  // The buffer days never apply to the start.
  upcoming: createSelectorWeakMap(
    [
      listed,
      (_: RootState, isNotStartedOnly = false) => isNotStartedOnly,
      (_: RootState, isNotStartedOnly?: boolean, bufferDays?: number) =>
        getPastLimit(isNotStartedOnly ? undefined : bufferDays),
    ],
    getUpcoming,
  ),
  past: createSelectorWeakMap(
    [listed, (_: RootState, bufferDays?: number) => getPastLimit(bufferDays)],
    getPast,
  ),
  upcomingByDirectoryId: createSelectorWeakMap(
    [
      listedInDirectory,
      (_: RootState, _directoryId: number | null | undefined, isNotStartedOnly = false) => isNotStartedOnly,
      (
        _: RootState,
        _directoryId: number | null | undefined,
        isNotStartedOnly?: boolean,
        bufferDays?: number,
      ) => getPastLimit(isNotStartedOnly ? undefined : bufferDays),
    ],
    getUpcoming,
  ),
  pastByDirectoryId: createSelectorWeakMap(
    [
      listedInDirectory,
      (_: RootState, _directoryId: number | null | undefined, bufferDays?: number) =>
        getPastLimit(bufferDays),
    ],
    getPast,
  ),

  /** What was drafted from one forwarded e-mail. */
  batchDrafts,
  isLastUnreviewedDraftInBatch: (state: RootState, emailKey: EmailKey, fyiId: number): boolean => {
    const unreviewed = batchDrafts(state, emailKey).filter(
      ({ isPublished, isRejected }) => !isPublished && !isRejected,
    );

    return unreviewed.length === 1 && unreviewed[0]?.id === fyiId;
  },
  anyPublishedDraftExistsInBatch: (state: RootState, emailKey: EmailKey): boolean =>
    batchDrafts(state, emailKey).some(({ isPublished }) => isPublished),
};
