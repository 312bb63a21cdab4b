import type { FastifyInstance } from 'fastify';
import { object } from 'yup';

import { bodyOf, callerOf, idOf } from '../api';
import { text } from '../fields';
import { EReactionType } from '../records';
import { answerGetTogether } from '../world/answers';
import { toolItem } from '../world/tools';
import type { World } from '../world/world';

const answerBody = object({ comment: text });

const answers = { fingers_crossed: EReactionType.FINGERS_CROSSED, wave: EReactionType.WAVE };

export const answerRoutes = (api: FastifyInstance, world: World) => {
  for (const [path, type] of Object.entries(answers)) {
    api.post(`/corvane/availabilitys/:id/${path}`, async request => {
      const caller = callerOf(request);
      const id = idOf(request);
      request.news = answerGetTogether(world, caller, id, { type, ...bodyOf(answerBody, request) });
      return toolItem(world, caller.household, world.availabilities, id);
    });
  }
};
