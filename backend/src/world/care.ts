/** Care asks, offers and swaps: posting, changing and accepting them. */
import { forbidden, invalid, notFound, refused } from '../refusal';
import {
  CareSwapSlotType,
  ChatType,
  EPostType,
  EReactionType,
  EWhereType,
  type SlotOption,
} from '../records';
import { announceTool, expiryAfter, reviseAnnouncement } from './announcements';
import { addChat, chatFor, householdsIn, type Actor } from './chats';
import { endOfPart } from './clock';
import type { Push } from './events';
import { createGetTogether } from './hosting';
import { postNews, requireMayWrite } from './posts';
import { householdOf } from './profiles';
import type { CareTool, Chat, Household, World } from './world';

const { OFFER, REQUEST } = CareSwapSlotType;

const mostSlots = 3;

export type CareKind = {
  name: 'ask' | 'offer' | 'swap';
  tools: (world: World) => Map<number, CareTool>;
  chatType: ChatType;
  postType: EPostType;
  idField: 'actionCareAskId' | 'actionCareOfferId' | 'actionCareSwapId';
  /** The sides on which it has slots. Those of an ask and of an offer don't say theirs. */
  sides: CareSwapSlotType[];
};

export const careKinds = {
  ask: {
    name: 'ask',
    tools: world => world.careAsks,
    chatType: ChatType.CARE_ASK,
    postType: EPostType.CARE_ASK,
    idField: 'actionCareAskId',
    sides: [REQUEST],
  },
  offer: {
    name: 'offer',
    tools: world => world.careOffers,
    chatType: ChatType.CARE_OFFER,
    postType: EPostType.CARE_OFFER,
    idField: 'actionCareOfferId',
    sides: [OFFER],
  },
  swap: {
    name: 'swap',
    tools: world => world.careSwaps,
    chatType: ChatType.CARE_SWAP,
    postType: EPostType.CARE_SWAP,
    idField: 'actionCareSwapId',
    sides: [REQUEST, OFFER],
  },
} satisfies Record<string, CareKind>;

export type Terms = { details?: string; slotOptions: SlotOption[] };

/** An ask and an offer name their slot by its date alone. Times are "HH:mm:ss". */
export type Choice = {
  slotId?: number;
  slotDate: string;
  slotStartTime: string;
  slotEndTime?: string | null;
};

const slotsOn = (side: CareSwapSlotType, slots: SlotOption[]) =>
  slots.filter(({ optionType = side }) => optionType === side);

const isToCome = (world: World, { slotDate, slotInDay }: SlotOption) =>
  endOfPart(slotDate, slotInDay) >= world.clock.now();

const requireSlots = (world: World, kind: CareKind, { slotOptions }: Terms) => {
  for (const side of kind.sides) {
    const slots = slotsOn(side, slotOptions);
    if (slots.length > mostSlots) throw refused(`Choose no more than ${mostSlots} times.`);
    if (!slots.some(slot => isToCome(world, slot))) throw refused('Choose a time that is still to come.');
  }
};

const toolFor = (world: World, household: Household, kind: CareKind, id: number) => {
  const tool = kind.tools(world).get(id);
  if (!tool) throw notFound(`care ${kind.name}`);
  chatFor(world, household, tool.parentGroupChat ?? 0);
  return tool;
};

export const ownTool = (world: World, household: Household, kind: CareKind, id: number) => {
  const tool = toolFor(world, household, kind, id);
  if (tool.creator !== household.id) throw forbidden(`This care ${kind.name} is another family's.`);
  return tool;
};

const requireOpen = (kind: CareKind, tool: CareTool) => {
  if (tool.fulfilledBy) throw refused(`This care ${kind.name} has already been accepted.`);
};

const withNewIds = (world: World, slots: SlotOption[]) =>
  slots.map(slot => ({ ...slot, id: world.nextId() }));

const metadataOf = ({ details, slotOptions }: CareTool) => ({
  description: details ?? '',
  expiryTs: expiryAfter(slotOptions.reduce((last, { slotDate }) => (slotDate > last ? slotDate : last), '')),
});

export const tellOfTool = (
  world: World,
  kind: CareKind,
  tool: CareTool,
  what: 'updated' | 'deleted',
): Push => ({
  to: householdsIn(world.chats.get(tool.parentGroupChat ?? 0)),
  event: { actionType: `care-${kind.name}-${what}`, [kind.idField]: tool.id },
});

/** Alerts the families, and tells the others without a word. */
export const alertFamilies = (
  world: World,
  kind: CareKind,
  tool: CareTool,
  { household }: Actor,
  families: number[],
  body: string,
): Push[] => {
  const { to, event } = tellOfTool(world, kind, tool, 'updated');
  const members = kind.tools(world).has(tool.id) ? to : [];
  const picture = { actionProfileImageUrl: household.profilePhotoUrl ?? undefined };
  const alert = { title: `Care ${kind.name}`, body };

  return [
    { to: families.filter(family => members.includes(family)), event: { ...event, ...picture }, alert },
    {
      to: families.filter(family => !members.includes(family)),
      // Pressed, the other alert leads to the tool's chat, and once the tool is gone it never shows.
      event: { actionType: 'no-op', ...picture },
      alert,
    },
    { to: members.filter(family => !families.includes(family)), event },
  ];
};

/** Checks nothing. */
export const addCareTool = (world: World, actor: Actor, kind: CareKind, chat: Chat, terms: Terms) => {
  const id = world.nextId();
  const author = { creator: actor.household.id, creatorFamilyMember: actor.member };
  const toolChat = addChat(
    world,
    { ...author, type: kind.chatType, parentTool: id, topic: '' },
    householdsIn(chat),
  );
  const tool: CareTool = {
    ...author,
    id,
    details: terms.details ?? '',
    slotOptions: withNewIds(world, terms.slotOptions),
    parentGroupChat: chat.id,
    toolChat: toolChat.id,
    createdTs: world.clock.stamp(),
    _nsVersion: world.versions.next(),
  };
  kind.tools(world).set(id, tool);
  const { parentPost } = announceTool(world, chat, actor, {
    type: kind.postType,
    relatedTool: id,
    toolMetadata: metadataOf(tool),
  });

  return { tool, parentPost, pushes: postNews(world, chat, parentPost) };
};

export const postCareTool = (world: World, actor: Actor, kind: CareKind, chatId: number, terms: Terms) => {
  const chat = chatFor(world, actor.household, chatId);
  if (chat.type !== ChatType.DEFAULT) throw invalid('Care is arranged in a group chat.');
  requireMayWrite(world, actor.household, chat);
  requireSlots(world, kind, terms);

  return addCareTool(world, actor, kind, chat, terms);
};

export const changeCareTool = (
  world: World,
  actor: Actor,
  kind: CareKind,
  id: number,
  terms: Terms,
): Push[] => {
  const tool = ownTool(world, actor.household, kind, id);
  requireMayWrite(world, actor.household, chatFor(world, actor.household, tool.parentGroupChat ?? 0));
  requireOpen(kind, tool);
  requireSlots(world, kind, terms);
  tool.details = terms.details ?? tool.details;
  tool.slotOptions = withNewIds(world, terms.slotOptions);
  tool._nsVersion = world.versions.next();

  return [
    tellOfTool(world, kind, tool, 'updated'),
    ...reviseAnnouncement(world, tool.parentGroupChat, id, { toolMetadata: metadataOf(tool) }),
  ];
};

// Accepting

const requireChoice = (world: World, tool: CareTool, side: CareSwapSlotType, choice: Choice) => {
  const named = slotsOn(side, tool.slotOptions).filter(
    ({ id, slotDate }) => slotDate === choice.slotDate && id === (choice.slotId ?? id),
  );
  if (named.length === 0) throw refused('This time is no longer on offer. Please choose another.');
  if (!named.some(slot => isToCome(world, slot)))
    throw refused('This time has passed. Please choose another.');
  if (choice.slotEndTime && choice.slotEndTime <= choice.slotStartTime) {
    throw invalid('The end must be later than the start.');
  }
};

/** Whoever gives the care hosts. A time that the guest has suggested is the host's to confirm. */
const arrange = (world: World, actor: Actor, tool: CareTool, side: CareSwapSlotType, choice: Choice) => {
  const creator = householdOf(world, tool.creator);
  const [host, guest] = side === REQUEST ? [actor.household, creator] : [creator, actor.household];
  const hostMember = side === REQUEST ? actor.member : tool.creatorFamilyMember;
  const { getTogether, pushes } = createGetTogether(world, actor, {
    user: host.id,
    hostFamilyMember: hostMember,
    creatorFamilyMember: hostMember,
    visibilitySelections: [{ user: guest.id }],
    groupChat: tool.toolChat,
    description: `Care for the ${guest.familyName} kids`,
    details: tool.details,
    whereIrl: EWhereType.AT_YOUR_HOME,
    location: `At the ${host.familyName} home`,
    slotDate: choice.slotDate,
    slotInDay: null,
    slotStartTime: choice.slotStartTime,
    slotEndTime: choice.slotEndTime ?? null,
    timeToBeConfirmed: side === OFFER,
    // Both have agreed to it already.
    reactions: [
      {
        id: world.nextId(),
        type: EReactionType.FINGERS_CROSSED,
        fromUser: guest.id,
        isAuto: true,
        ts: world.clock.stamp(),
      },
    ],
  });

  // The acceptance alerts by itself.
  return { id: getTogether.id, pushes: pushes.map(({ to, event }): Push => ({ to, event })) };
};

/** One choice for each side of the kind, in its order; none for the offer of a swap makes the care a gift. */
export const acceptCareTool = (
  world: World,
  actor: Actor,
  kind: CareKind,
  id: number,
  choices: [Choice, (Choice | null)?],
): Push[] => {
  const { household } = actor;
  const tool = toolFor(world, household, kind, id);
  if (tool.creator === household.id) throw forbidden(`A family cannot accept its own care ${kind.name}.`);
  requireOpen(kind, tool);
  const parts = kind.sides.flatMap((side, index) => {
    const choice = choices[index];
    return choice ? { side, choice } : [];
  });
  for (const { side, choice } of parts) requireChoice(world, tool, side, choice);

  tool.fulfilledBy = household.id;
  tool.fulfilledTs = world.clock.stamp();
  const made = parts.map(({ side, choice }) => arrange(world, actor, tool, side, choice));
  const [first, second] = made.map(getTogether => getTogether.id);
  Object.assign(
    tool,
    kind.name === 'swap'
      ? { requestA10y: first, offerA10y: second ?? null, isNoSwapNeeded: !second }
      : { a10y: first },
    { _nsVersion: world.versions.next() },
  );

  const news = `${household.familyName} said yes to your care ${kind.name}.`;

  return [
    ...alertFamilies(world, kind, tool, actor, [tool.creator], news),
    ...reviseAnnouncement(world, tool.parentGroupChat, id, { toolMetadata: { fulfilledBy: household.id } }),
    ...made.flatMap(({ pushes }) => pushes),
  ];
};
