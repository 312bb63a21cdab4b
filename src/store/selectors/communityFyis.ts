import type { Directory } from '../../types';
import { indexById } from '../../utils';
import { denormalizeFyi, getPast, getPastLimit, getUpcoming, isTerminal, type ResolvedFyi } from '../model';
import type { RootState } from '../types';
import { createListSelector, createSelector, createSelectorWeakMap } from './createSelector';
import { keepResolved } from './keepResolved';
import { people } from './people';
import { selfUser } from './selfUser';

type Id = number | null | undefined;

const resolve = keepResolved(denormalizeFyi);

const data = (state: RootState) => state.communityFyis;

const all = createListSelector([data, people.users, people.communities], (stored, users, directoryMap) =>
  stored.map(fyi => resolve(fyi, users, directoryMap)),
);

const map = createSelector([all], indexById);

/** Drafts never enter the feed. */
const listed = createSelector([all], resolved => resolved.filter(({ isDraft }) => !isDraft));

/** A grouping stands for the communities at the ends of its branches. */
const listedInDirectory = createSelectorWeakMap(
  [
    listed,
    selfUser.directoryMap,
    selfUser.directoriesByParentMap(true, true),
    (_: RootState, directoryId: Id) => directoryId,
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

type Span = [isNotStartedOnly?: boolean, bufferDays?: number];

/** The buffer days never apply to the start. */
const toLimit = (isNotStartedOnly?: boolean, bufferDays?: number) =>
  getPastLimit(isNotStartedOnly ? undefined : bufferDays);

const batchDrafts = createSelectorWeakMap([all, (_: RootState, emailKey: Id) => emailKey], (fyis, emailKey) =>
  fyis.filter(({ isDraft, sourceEmail }) => isDraft && sourceEmail === emailKey),
);

export const communityFyis = {
  data,
  map,
  byId: (state: RootState, id: Id): ResolvedFyi | null => map(state)[id ?? 0] ?? null,
  /** The copies of one FYI across communities, as stored. */
  byDedupeKey: createSelectorWeakMap([data, (_: RootState, key: string) => key], (fyis, key) =>
    fyis.filter(({ dedupeKey }) => dedupeKey === key),
  ),

  upcoming: createSelectorWeakMap(
    [
      listed,
      (_: RootState, ...span: Span) => toLimit(...span),
      (_: RootState, ...[isNotStartedOnly]: Span) => isNotStartedOnly,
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
      (_: RootState, _directoryId: Id, ...span: Span) => toLimit(...span),
      (_: RootState, _directoryId: Id, ...[isNotStartedOnly]: Span) => isNotStartedOnly,
    ],
    getUpcoming,
  ),
  pastByDirectoryId: createSelectorWeakMap(
    [listedInDirectory, (_: RootState, _directoryId: Id, bufferDays?: number) => getPastLimit(bufferDays)],
    getPast,
  ),

  /** What was drafted from one forwarded e-mail. */
  batchDrafts,
  isLastUnreviewedDraftInBatch: (state: RootState, emailKey: Id, fyiId: number): boolean => {
    const unreviewed = batchDrafts(state, emailKey).filter(
      ({ isPublished, isRejected }) => !isPublished && !isRejected,
    );

    return unreviewed.length === 1 && unreviewed[0]?.id === fyiId;
  },
  anyPublishedDraftExistsInBatch: (state: RootState, emailKey: Id): boolean =>
    batchDrafts(state, emailKey).some(({ isPublished }) => isPublished),
};
