import type { UserMap } from '../../types';
import { indexById } from '../../utils';
import { denormalizeCareAsk, denormalizeCareOffer, denormalizeCareSwap } from '../model';
import type { RootState } from '../types';
import { createListSelector, createSelector } from './createSelector';
import { keepResolved } from './keepResolved';
import { people } from './people';

type Tool = { id: number };

const makeGroup = <Stored extends Tool, Resolved extends Tool>(
  data: (state: RootState) => readonly Stored[],
  denormalize: (tool: Stored, users: UserMap) => Resolved,
  a10yIdsOf: (tool: Stored) => (number | null | undefined)[],
) => {
  const resolve = keepResolved(denormalize);
  const all = createListSelector([data, people.users], (tools, users) =>
    tools.map(tool => resolve(tool, users)),
  );
  const map = createSelector([all], indexById);

  return {
    data,
    map,
    byId: (state: RootState, id: number | null | undefined): Resolved | null => map(state)[id ?? 0] ?? null,
    /** By the get-togethers that were made when the tool was accepted. */
    mapByA10yId: createSelector([data], (tools): Readonly<Record<number, Stored | undefined>> =>
      Object.fromEntries(tools.flatMap(tool => a10yIdsOf(tool).flatMap(id => (id ? [[id, tool]] : [])))),
    ),
  };
};

export const careAsks = makeGroup(
  state => state.careAsks,
  denormalizeCareAsk,
  ({ a10y }) => [a10y],
);

export const careOffers = makeGroup(
  state => state.careOffers,
  denormalizeCareOffer,
  ({ a10y }) => [a10y],
);

export const careSwaps = makeGroup(
  state => state.careSwaps,
  denormalizeCareSwap,
  ({ requestA10y, offerA10y }) => [requestA10y, offerA10y],
);
