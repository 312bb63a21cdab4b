import type { FastifyInstance, FastifyRequest } from 'fastify';
import { array, number, object } from 'yup';

import { bodyOf, callerOf, idOf, nothing } from '../api';
import { date, oneOf, partOfDay, text, time, type FieldsOf } from '../fields';
import { CareSwapSlotType, type CareAcceptance, type CareSlotChoice } from '../records';
import {
  acceptCareTool,
  careKinds,
  changeCareTool,
  postCareTool,
  type CareKind,
  type Choice,
} from '../world/care';
import { deleteCareTool } from '../world/droppingOut';
import { toolItem } from '../world/tools';
import type { World } from '../world/world';

const slot = object({ slotDate: date.required(), slotInDay: partOfDay.required() });
const swapSlot = slot.shape({ optionType: oneOf(CareSwapSlotType).required() });

const plainTerms = object({ details: text, slotOptions: array(slot.required()).required() });
const swapTerms = object({ details: text, slotOptions: array(swapSlot.required()).required() });
const place = object({ parentGroupChat: number().required() });

const choice = object({
  slotDate: date.required(),
  slotStartTime: time.required(),
  slotEndTime: time,
} satisfies FieldsOf<CareSlotChoice>);
const swapChoice = choice.shape({ slotId: number().required() } satisfies FieldsOf<
  Omit<CareAcceptance, keyof CareSlotChoice>
>);
const swapChoices = object({ request: swapChoice.required(), offer: swapChoice.nullable().default(null) });

const termsOf = (kind: CareKind, request: FastifyRequest) =>
  kind === careKinds.swap ? bodyOf(swapTerms, request) : bodyOf(plainTerms, request);

const choicesOf = (kind: CareKind, request: FastifyRequest): [Choice, (Choice | null)?] => {
  if (kind !== careKinds.swap) return [bodyOf(choice, request)];
  const choices = bodyOf(swapChoices, request);

  return [choices.request, choices.offer];
};

export const careRoutes = (api: FastifyInstance, world: World) => {
  for (const kind of Object.values<CareKind>(careKinds)) {
    const path = `/corvane/care_${kind.name}s`;
    const answer = (request: FastifyRequest, id = idOf(request)) =>
      toolItem(world, callerOf(request).household, kind.tools(world), id);

    api.post(path, async request => {
      const { parentGroupChat } = bodyOf(place, request);
      const terms = termsOf(kind, request);
      const { tool, parentPost, pushes } = postCareTool(
        world,
        callerOf(request),
        kind,
        parentGroupChat,
        terms,
      );
      request.news = pushes;
      return { ...answer(request, tool.id), parentPost };
    });

    api.put(`${path}/:id`, async request => {
      request.news = changeCareTool(world, callerOf(request), kind, idOf(request), termsOf(kind, request));
      return answer(request);
    });

    api.post(`${path}/:id/fulfill`, async request => {
      request.news = acceptCareTool(world, callerOf(request), kind, idOf(request), choicesOf(kind, request));
      return answer(request);
    });

    api.delete(`${path}/:id`, async (request, reply) => {
      request.news = deleteCareTool(world, callerOf(request), kind, idOf(request));
      return nothing(reply);
    });
  }
};
