/** Creating, changing and deleting get-togethers. */
import { forbidden, invalid } from '../refusal';
import {
  ChatType,
  EIrlSubType,
  EPostType,
  EWhereType,
  type Availability,
  type VisibilitySelection,
} from '../records';
import { agreementIn } from './agreedCare';
import { announceTool, expiryAfter, reviseAnnouncement } from './announcements';
import {
  addChat,
  addMembership,
  chatEvent,
  chatFor,
  removeMemberships,
  requireNotBlocked,
  type Actor,
} from './chats';
import { instantOf, nameOfDay } from './clock';
import type { Push } from './events';
import { familiesOf, getTogetherOf, hasMuted, inviteesOf, writeHistory } from './getTogethers';
import { areNeighbours } from './profiles';
import type { Household, World } from './world';

/** What is said of a new get-together. Times are "HH:mm:ss". */
export type Plan = Omit<Availability, 'id' | 'type' | 'toolChat' | 'reactions' | 'posts' | '_nsVersion'>;

export type PlanChanges = Partial<Omit<Plan, 'user' | 'creator' | 'groupChat'>>;

/** A household is not alerted of what it has done itself, nor of an event that it has muted. */
const tell = (
  families: number[],
  actionType: Push['event']['actionType'],
  getTogether: Availability,
  { household }: Actor,
  deed?: string,
): Push[] => {
  const event = {
    actionType,
    actionAvailabilityId: getTogether.id,
    actionUserId: household.id,
    actionProfileImageUrl: household.profilePhotoUrl ?? undefined,
  };
  const alert = deed
    ? { title: getTogether.description ?? '', body: `${household.familyName} ${deed}.` }
    : undefined;
  const wantsAlert = (family: number) => family !== household.id && !hasMuted(getTogether, family);

  return [
    { to: families.filter(wantsAlert), event, alert },
    { to: families.filter(family => !wantsAlert(family)), event },
  ];
};

const metadataOf = ({ description, slotDate }: Availability) => ({
  description: description ?? '',
  expiryTs: expiryAfter(slotDate),
});

// Checks

const requireWhole = ({ description, slotInDay, slotStartTime, slotEndTime }: Plan) => {
  if (!description?.trim()) throw invalid('A get-together needs a title.');
  if (!slotStartTime && !slotInDay) throw invalid('A get-together needs a start time or a part of the day.');
  if (slotStartTime && slotEndTime && slotEndTime <= slotStartTime) {
    throw invalid('The end must be later than the start.');
  }
};

const requireInvitee = ({ visibilitySelections }: Plan) => {
  if (!visibilitySelections?.length) throw invalid('A get-together needs an invitee.');
};

/** One with only a part of the day can be planned all through its day. */
const requireFuture = (world: World, { slotDate, slotStartTime }: Plan) => {
  const start = instantOf(slotDate, slotStartTime ?? '23:59:59');
  if (start < world.clock.now()) throw invalid('The start lies in the past.');
};

const requireNeighbours = (world: World, household: Household, families: number[]) => {
  const isNeighbour = (id: number) => {
    const other = world.households.get(id);
    return other === household || (other && areNeighbours(world, household, other));
  };
  if (!families.every(isNeighbour)) throw forbidden('Get-togethers are for families that share a community.');
};

const requireMayInvite = (world: World, household: Household, families: number[]) =>
  requireNotBlocked(world, household, families, 'You can’t invite this family.');

export const hostedBy = (world: World, household: Household, id: number) => {
  const getTogether = getTogetherOf(world, id);
  if (getTogether.user !== household.id) throw forbidden('Only the host can change a get-together.');
  return getTogether;
};

/** Nobody twice, and never the host. */
const guestsOf = (host: number, selections: VisibilitySelection[] = []) => [
  ...new Map(
    selections
      .filter(({ user }) => user !== host)
      .map(selection => [`${selection.user} ${selection.familyMember}`, selection]),
  ).values(),
];

// Creating

/** The others would ask in vain for a get-together that is named to them. */
const namedOnlyTo = (families: number[], { to, event }: Push): Push[] => [
  { to: to.filter(family => families.includes(family)), event },
  {
    to: to.filter(family => !families.includes(family)),
    event: { ...event, actionRelatedToolId: undefined },
  },
];

/** Checks nothing. The host is the creator: with its only invitee as that, no community's feed would list it. */
export const createGetTogether = (
  world: World,
  actor: Actor,
  plan: Plan & Pick<Availability, 'reactions'>,
) => {
  const id = world.nextId();
  const host = plan.user;
  const hostMember = host === actor.household.id ? actor.member : undefined;
  const getTogether: Availability = {
    whereIrl: EWhereType.FOOTLOOSE,
    irlSubtype: EIrlSubType.FAMILY_GATHERING,
    timeToBeConfirmed: false,
    hostFamilyMember: hostMember,
    creatorFamilyMember: hostMember,
    reactions: [],
    ...plan,
    id,
    type: 'R',
    creator: host,
    posts: [],
    createdTs: world.clock.stamp(),
    _nsVersion: world.versions.next(),
  };
  getTogether.toolChat = addChat(
    world,
    {
      type: ChatType.EVENT,
      parentTool: id,
      topic: plan.description,
      creator: host,
      creatorFamilyMember: getTogether.creatorFamilyMember,
    },
    familiesOf(getTogether),
  ).id;
  world.availabilities.set(id, getTogether);
  // Not pushed: the chat comes with the get-together, and no phone knows it before.
  writeHistory(world, getTogether, actor, 'CREATED');

  const chat = world.chats.get(plan.groupChat ?? 0);
  const announced =
    chat &&
    announceTool(world, chat, actor, {
      type: EPostType.EVENT,
      relatedTool: id,
      toolMetadata: metadataOf(getTogether),
    });

  return {
    getTogether,
    parentPost: announced?.parentPost,
    pushes: [
      ...tell([host], 'availability-created', getTogether, actor, 'made you the host'),
      ...tell(
        [...new Set(inviteesOf(getTogether))],
        'availability-created',
        getTogether,
        actor,
        'invited you',
      ),
      ...(announced ? namedOnlyTo(familiesOf(getTogether), announced.push) : []),
    ],
  };
};

export const proposeGetTogether = (world: World, actor: Actor, proposal: Plan) => {
  const { household } = actor;
  const guests = guestsOf(proposal.user, proposal.visibilitySelections);
  const plan = {
    ...proposal,
    visibilitySelections: guests,
    ...(proposal.slotStartTime && { slotInDay: null }),
  };
  requireWhole(plan);
  requireInvitee(plan);
  requireFuture(world, plan);
  const families = [plan.user, ...guests.map(({ user }) => user)];
  requireNeighbours(world, household, families);
  requireMayInvite(world, household, families);
  if (plan.groupChat) chatFor(world, household, plan.groupChat);
  // Whoever hands the host's role over is invited.
  if (!families.includes(household.id)) guests.push({ user: household.id });

  return createGetTogether(world, actor, plan);
};

// Changing

/** In the order in which the name of a history post lists them. */
const aspects = [
  { code: 'LOCATION', name: 'place', fields: ['location'] },
  { code: 'DESC', name: 'details', fields: ['description', 'details'] },
  { code: 'TIME', name: 'time', fields: ['slotInDay', 'slotStartTime', 'slotEndTime'] },
  { code: 'TIME', name: 'day', fields: ['slotDate'] },
] as const;

export const namesInAlert = new Intl.ListFormat('en');

export const changeGetTogether = (world: World, actor: Actor, id: number, changes: PlanChanges) => {
  const before = hostedBy(world, actor.household, id);
  const after = { ...before, ...changes, ...(changes.slotStartTime && { slotInDay: null }) };
  after.visibilitySelections = guestsOf(after.user, after.visibilitySelections);
  // An empty text says the same as none.
  const differs = (field: keyof Plan) => (before[field] || null) !== (after[field] || null);
  const [present, wanted] = [familiesOf(before), familiesOf(after)];
  const staying = present.filter(family => wanted.includes(family));
  const removed = present.filter(family => !wanted.includes(family));
  const added = wanted.filter(family => !present.includes(family));

  requireWhole(after);
  // The last guest may have left by itself.
  if (removed.length > 0) requireInvitee(after);
  // One that is running can still get guests.
  if (differs('slotDate') || differs('slotStartTime')) requireFuture(world, after);
  requireNeighbours(world, actor.household, added);
  const changed = aspects.filter(({ fields }) => fields.some(differs));
  if (added.length > 0) requireMayInvite(world, actor.household, wanted);
  else if (changed.some(({ code }) => code !== 'TIME') && !agreementIn(world, before.toolChat)) {
    requireNotBlocked(world, actor.household, wanted);
  }

  after.reactions = after.reactions?.filter(({ fromUser }) => !removed.includes(fromUser));
  after._nsVersion = world.versions.next();
  world.availabilities.set(id, after);

  const chat = world.chats.get(after.toolChat ?? 0);
  if (chat) {
    chat.topic = after.description;
    removeMemberships(world, chat, removed);
  }
  const codes = [...new Set(changed.map(({ code }) => code))];
  const history = codes.length > 0 ? writeHistory(world, after, actor, `UPDATED_${codes.join('_AND_')}`) : [];
  // After the history post, of which they would hear before they have its chat.
  if (chat) for (const family of added) addMembership(world, chat, family);

  let deed: string | undefined;
  if (before.timeToBeConfirmed && !after.timeToBeConfirmed) deed = 'confirmed the time';
  if (changed.length > 0) {
    const names = changed.map(({ name }) => (name === 'day' ? `day to ${nameOfDay(after.slotDate)}` : name));
    deed = `changed the ${namesInAlert.format(names)}`;
  }

  return [
    ...tell(staying, 'availability-updated', after, actor, deed),
    ...tell(added, 'availability-created', after, actor, 'invited you'),
    ...tell(removed, 'availability-deleted', after, actor),
    ...(chat && removed.length > 0 ? [chatEvent('group-chat-updated', chat, staying)] : []),
    ...history,
    ...(differs('description') || differs('slotDate')
      ? reviseAnnouncement(world, after.groupChat, id, { toolMetadata: metadataOf(after) })
      : []),
  ];
};

// Deleting

/** Checks nothing and alerts nobody. The post that announced it stays, and tells from then on who has deleted it. */
export const removeGetTogether = (world: World, actor: Actor, getTogether: Availability): Push[] => {
  const { id, toolChat, groupChat } = getTogether;
  world.availabilities.delete(id);
  world.chats.delete(toolChat ?? 0);
  // The lists that lack it have to be newer than those that held it.
  world.versions.next();

  return [
    ...tell(familiesOf(getTogether), 'availability-deleted', getTogether, actor),
    ...reviseAnnouncement(world, groupChat, id, {
      relatedTool: null,
      fromUser: actor.household.id,
      fromFamilyMember: actor.member,
    }),
  ];
};
