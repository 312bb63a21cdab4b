/*
 * Registers the reading side of the five tools: a list and a single item for each, seen from the
 * caller's household. The maps are captured once at registration, so the world must change them in
 * place; replacing a map would leave the routes reading the old one.
 */
import type { FastifyInstance } from 'fastify';

import { callerOf, idOf } from '../api';
import { toolItem, toolList, type Tool } from '../world/tools';
import type { World } from '../world/world';

export const toolRoutes = (api: FastifyInstance, world: World) => {
  const offer = <T extends Tool>(path: string, tools: Map<number, T>) => {
    api.get(path, async request => toolList(world, callerOf(request).household, tools));
    api.get(`${path}/:id`, async request =>
      toolItem(world, callerOf(request).household, tools, idOf(request)),
    );
  };

  offer('/corvane/availabilitys', world.availabilities);
  offer('/corvane/care_asks', world.careAsks);
  offer('/corvane/care_offers', world.careOffers);
  offer('/corvane/care_swaps', world.careSwaps);
  offer('/corvane/community_fyis', world.fyis);
};
