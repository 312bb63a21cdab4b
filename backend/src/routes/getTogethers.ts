/*
 * Lets a household propose a get-together, change or cancel it, react to it and drop out of it.
 * Handlers validate the body, call a world function and put its pushes on request.news. Calls that
 * leave something to show then read the item back from world.availabilities, so the answer
 * reflects the change; cancelling and leaving answer with nothing.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { array, number, object, string } from 'yup';

import { bodyOf, callerOf, idOf, nothing } from '../api';
import { count, date, flag, oneOf, partOfDay, text, time, type FieldsOf } from '../fields';
import { EIrlSubType, EReactionType, EWhereType, type AvailabilityBody } from '../records';
import { answerGetTogether } from '../world/answers';
import { cancelGetTogether, changeHosted, leaveGetTogether } from '../world/droppingOut';
import { proposeGetTogether } from '../world/hosting';
import { toolItem } from '../world/tools';
import type { World } from '../world/world';

const path = '/corvane/availabilitys';

/** What the other calls change, or nobody. */
type OwnField =
  | 'id'
  | 'type'
  | 'creator'
  | 'creatorFamilyMember'
  | 'hostFamilyMember'
  | 'photoUrl'
  | 'reactions'
  | 'posts'
  | 'toolChat'
  | 'createdTs'
  | '_nsVersion';

/**
 * Holds the fields that proposing and changing have in common, all of them optional at this level.
 * The satisfies clause checks them against AvailabilityBody, leaving out the backend's own fields
 * and the three that proposal and change add themselves.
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
} satisfies FieldsOf<Omit<AvailabilityBody, OwnField | 'user' | 'groupChat' | 'photoFilename'>>);

/**
 * A proposal must have a date. The user and the group chat can be given only here, so a later
 * change does not carry them through its schema.
 */
const proposal = plan.shape({ slotDate: date.required(), user: count, groupChat: count });
const change = plan.shape({ photoFilename: string().nullable() });

const answerBody = object({ comment: text });
/**
 * The keys are the last part of the URL and the values are the reactions stored for it. A new
 * entry here gets its route from the loop below.
 */
const answers = { fingers_crossed: EReactionType.FINGERS_CROSSED, wave: EReactionType.WAVE };

export const getTogetherRoutes = (api: FastifyInstance, world: World) => {
  // The id defaults to the one in the URL. The creating route has none there, so it passes the id
  // of the new get-together.
  const item = (request: FastifyRequest, id = idOf(request)) =>
    toolItem(world, callerOf(request).household, world.availabilities, id);

  api.post(path, async (request, reply) => {
    const caller = callerOf(request);
    // Without a user in the body the get-together is proposed for the caller's own household.
    const { user = caller.household.id, ...rest } = bodyOf(proposal, request);
    const { getTogether, parentPost, pushes } = proposeGetTogether(world, caller, { ...rest, user });
    request.news = pushes;
    reply.code(201);
    return { ...item(request, getTogether.id), parentPost };
  });

  api.put(`${path}/:id`, async request => {
    const caller = callerOf(request);
    const { photoFilename, ...changes } = bodyOf(change, request);
    // The photo can only be taken away here: a null photoFilename becomes a null photoUrl. With
    // any other value the condition is false, and spreading false adds nothing, so photoUrl stays
    // out of the change.
    request.news = changeHosted(world, caller, idOf(request), {
      ...changes,
      ...(photoFilename === null && { photoUrl: null }),
    });
    return item(request);
  });

  api.delete(`${path}/:id`, async (request, reply) => {
    request.news = cancelGetTogether(world, callerOf(request), idOf(request));
    return nothing(reply);
  });

  for (const [name, type] of Object.entries(answers)) {
    // Registers POST routes ending in /fingers_crossed and /wave. The reaction comes from the
    // path, and the body adds at most a comment.
    api.post(`${path}/:id/${name}`, async request => {
      const answer = { type, ...bodyOf(answerBody, request) };
      request.news = answerGetTogether(world, callerOf(request), idOf(request), answer);
      return item(request);
    });
  }

  api.post(`${path}/:id/exit_availability`, async (request, reply) => {
    request.news = leaveGetTogether(world, callerOf(request), idOf(request));
    return nothing(reply);
  });
};
