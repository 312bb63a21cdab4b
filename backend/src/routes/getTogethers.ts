import type { FastifyInstance } from 'fastify';

import { callerOf, idOf, nothing } from '../api';
import { exitGetTogether } from '../world/getTogethers';
import type { World } from '../world/world';

export const getTogetherRoutes = (api: FastifyInstance, world: World) => {
  api.post('/corvane/availabilitys/:id/exit_availability', async (request, reply) => {
    request.news = exitGetTogether(world, callerOf(request), idOf(request));
    return nothing(reply);
  });
};
