/*
 * Lets a household propose, change and cancel get-togethers through the functions of
 * world/hosting. A handler validates the body, hands the change to the world, leaves the resulting
 * pushes on request.news, and then answers. Creating and changing return the item read back
 * through toolItem, while cancelling returns nothing.
 */
import type { FastifyInstance } from 'fastify';
import { array, number, object, string } from 'yup';

import { bodyOf, callerOf, idOf, nothing } from '../api';
import { count, date, flag, oneOf, partOfDay, time } from '../fields';
import { EIrlSubType, EWhereType } from '../records';
import { cancelGetTogether, changeGetTogether, proposeGetTogether } from '../world/hosting';
import { toolItem } from '../world/tools';
import type { World } from '../world/world';

const path = '/corvane/availabilitys';

/**
 * Shared by proposing and changing, so no field is required at this level. Entries of
 * visibilitySelections are stricter: each must name a user, and the family member may be left out.
 */
const plan = object({
  whereIrl: oneOf(EWhereType),
  irlSubtype: oneOf(EIrlSubType),
  description: string().nullable(),
  details: string().nullable(),
  location: string().nullable(),
  slotDate: date,
  slotInDay: partOfDay.nullable(),
  slotStartTime: time,
  slotEndTime: time,
  timeToBeConfirmed: flag,
  familyMember: number().nullable(),
  visibilitySelections: array(object({ user: number().required(), familyMember: count }).required()),
});

/**
 * Tightens the date, which a proposal can't do without, and adds the two fields that a change has
 * no rule for.
 */
const proposal = plan.shape({ slotDate: date.required(), user: count, groupChat: count });
const change = plan.shape({ photoFilename: string().nullable() });

export const hostingRoutes = (api: FastifyInstance, world: World) => {
  api.post(path, async (request, reply) => {
    const caller = callerOf(request);
    // The caller's own household stands in when the body names no user.
    const { user = caller.household.id, ...rest } = bodyOf(proposal, request);
    const { getTogether, parentPost, pushes } = proposeGetTogether(world, caller, { ...rest, user });
    request.news = pushes;
    reply.code(201);
    return { ...toolItem(world, caller.household, world.availabilities, getTogether.id), parentPost };
  });

  api.put(`${path}/:id`, async request => {
    const caller = callerOf(request);
    const { photoFilename, ...changes } = bodyOf(change, request);
    // Only an explicit null photoFilename touches the photo, by setting photoUrl to null;
    // otherwise the spread of false adds no key.
    request.news = changeGetTogether(world, caller, idOf(request), {
      ...changes,
      ...(photoFilename === null && { photoUrl: null }),
    });
    return toolItem(world, caller.household, world.availabilities, idOf(request));
  });

  api.delete(`${path}/:id`, async (request, reply) => {
    request.news = cancelGetTogether(world, callerOf(request), idOf(request));
    return nothing(reply);
  });
};
