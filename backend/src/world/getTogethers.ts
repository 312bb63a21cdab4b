import { forbidden, notFound } from '../refusal';
import { EPostType, EReactionType, type Availability } from '../records';
import { chatEvent, removeMemberships, writePost, type Actor } from './chats';
import { endOfPart, hour, instantOf } from './clock';
import type { Push } from './events';
import { quietNews } from './posts';
import type { Household, World } from './world';

export const inviteesOf = ({ visibilitySelections = [] }: Availability) =>
  visibilitySelections.map(({ user }) => user);

/** The host and the invited families. */
export const familiesOf = (getTogether: Availability) => [
  ...new Set([getTogether.user, ...inviteesOf(getTogether)]),
];

/** "Not this time" mutes the event with its chat, except between two families. */
export const hasMuted = (getTogether: Availability, family: number) =>
  inviteesOf(getTogether).length > 1 &&
  !!getTogether.reactions?.some(({ fromUser, type }) => fromUser === family && type === EReactionType.WAVE);

const endOf = ({ slotDate, slotInDay, slotStartTime, slotEndTime }: Availability): number => {
  if (slotEndTime) return instantOf(slotDate, slotEndTime);
  return slotInDay
    ? endOfPart(slotDate, slotInDay)
    : instantOf(slotDate, slotStartTime ?? '00:00') + 2 * hour;
};

export const hasEnded = (world: World, getTogether: Availability) => world.clock.now() > endOf(getTogether);

export const getTogetherOf = (world: World, id: number): Availability => {
  const getTogether = world.availabilities.get(id);
  if (!getTogether) throw notFound('get-together');
  return getTogether;
};

/** The get-together, for a family that is invited to it. */
export const invitationFor = (world: World, household: Household, id: number): Availability => {
  const getTogether = getTogetherOf(world, id);
  if (!inviteesOf(getTogether).includes(household.id)) throw forbidden('The family is not invited.');
  return getTogether;
};

/** A line of the history in the get-together's chat; its members are told without an alert. */
export const writeHistory = (
  world: World,
  getTogether: Availability,
  { household, member }: Actor,
  type: string,
  { relatedUsers, createdTs }: { relatedUsers?: number[]; createdTs?: string } = {},
): Push[] => {
  const chat = world.chats.get(getTogether.toolChat ?? 0);
  if (!chat) return [];
  const post = writePost(world, chat, {
    type: EPostType.EVENT_ACTION,
    fromUser: household.id,
    fromFamilyMember: member,
    eventAction: {
      type,
      actionUser: household.id,
      actionFamilyMember: member,
      relatedUsers,
      a10y: getTogether.id,
    },
    createdTs,
  });

  return [quietNews(chat, post)];
};

/** Checks nothing. */
export const exitGetTogether = (world: World, actor: Actor, before: Availability): Push[] => {
  const family = actor.household.id;
  const { id } = before;

  const getTogether = {
    ...before,
    visibilitySelections: before.visibilitySelections?.filter(({ user }) => user !== family),
    reactions: before.reactions?.filter(({ fromUser }) => fromUser !== family),
    _nsVersion: world.versions.next(),
  };
  world.availabilities.set(id, getTogether);
  const chat = world.chats.get(getTogether.toolChat ?? 0);
  if (chat) removeMemberships(world, chat, [family]);

  return [
    ...(chat ? [chatEvent('group-chat-updated', chat)] : []),
    { to: familiesOf(getTogether), event: { actionType: 'availability-updated', actionAvailabilityId: id } },
    ...writeHistory(world, getTogether, actor, 'MEMBER_EXITED'),
    {
      to: [family],
      event: { actionType: 'availability-deleted', actionAvailabilityId: id },
      exceptSender: true,
    },
  ];
};
