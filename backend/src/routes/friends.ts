/*
 * Lets a household read its tie to a neighbouring household and set its favourite and blocked
 * marks. Both routes resolve the friend first, and the change route then puts what setBond returns
 * on request.news before it builds the same answer as the read.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { object } from 'yup';

import { bodyOf, callerOf, idOf } from '../api';
import { flag } from '../fields';
import { notFound } from '../refusal';
import { setBond } from '../world/households';
import { areNeighbours, friendship } from '../world/profiles';
import type { World } from '../world/world';

const bondBody = object({ isFavorite: flag, isBlocked: flag });

export const friendRoutes = (api: FastifyInstance, world: World) => {
  const friendOf = (request: FastifyRequest) => {
    const { household } = callerOf(request);
    const friend = world.households.get(idOf(request));
    // An unknown household and one that is no neighbour get the same refusal, so the answer does
    // not tell them apart.
    if (!friend || !areNeighbours(world, household, friend)) throw notFound('friendship');
    return { household, friend };
  };

  const answer = ({ household, friend }: ReturnType<typeof friendOf>) => ({
    data: { ...friendship(world, household, friend), availabilities: [] },
    minimalUsers: [],
    _nsVersion: world.versions.current,
  });

  api.get('/corvane/friends/:id', async request => answer(friendOf(request)));

  api.put('/corvane/friends/:id', async request => {
    const { household, friend } = friendOf(request);
    request.news = setBond(world, household, friend, bodyOf(bondBody, request));
    // Built after setBond, so friendship is worked out from the world as it now stands.
    return answer({ household, friend });
  });
};
