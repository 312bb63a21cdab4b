/** A family calls a get-together off or leaves it. If that was agreed care, the other family has to hear of it. */
import type { Availability } from '../records';
import { agreementIn, getTogethersOf } from './agreedCare';
import { reviseAnnouncement } from './announcements';
import { alertFamilies, careKinds, ownTool, tellOfTool, type CareKind } from './care';
import type { Actor } from './chats';
import { nameOfDay } from './clock';
import type { Push } from './events';
import { exitGetTogether, familiesOf, hasEnded, invitationFor, inviteesOf } from './getTogethers';
import { changeGetTogether, hostedBy, namesInAlert, removeGetTogether, type PlanChanges } from './hosting';
import type { CareTool, World } from './world';

const careTools = (world: World) =>
  Object.values<CareKind>(careKinds).flatMap(kind =>
    [...kind.tools(world).values()].map(tool => ({ kind, tool })),
  );

/** What the family has agreed on with another; the host may have invited further ones since. */
const agreementOf = (world: World, family: number, { toolChat }: Availability) => {
  const agreed = agreementIn(world, toolChat);

  return careTools(world).find(
    ({ tool }) => tool === agreed && [tool.creator, tool.fulfilledBy].includes(family),
  );
};

const newsOf = ({ household }: Actor, calledOff: Availability[]) => {
  const dates = new Set(calledOff.map(({ slotDate }) => slotDate).sort());

  return `${household.familyName} called off the care on ${namesInAlert.format([...dates].map(nameOfDay))}.`;
};

/** Where the host has invited others too, it goes on for them. */
const callOff = (world: World, actor: Actor, getTogether: Availability): Push[] => {
  const family = actor.household.id;
  const guests = inviteesOf(getTogether);
  if (getTogether.user === family || guests.every(guest => guest === family)) {
    return removeGetTogether(world, actor, getTogether);
  }

  return guests.includes(family) ? exitGetTogether(world, actor, getTogether) : [];
};

/** The get-together from which the other family has been uninvited goes on. */
const removeCareTool = (
  world: World,
  actor: Actor,
  kind: CareKind,
  tool: CareTool,
  uninvitedFrom?: Availability,
): Push[] => {
  const getTogethers = getTogethersOf(tool).flatMap(made => world.availabilities.get(made ?? 0) ?? []);
  const toCome = uninvitedFrom
    ? [uninvitedFrom]
    : getTogethers.filter(
        getTogether => agreementIn(world, getTogether.toolChat) === tool && !hasEnded(world, getTogether),
      );
  kind.tools(world).delete(tool.id);
  world.chats.delete(tool.toolChat ?? 0);
  // The lists that lack it have to be newer than those that held it.
  world.versions.next();
  const endings = uninvitedFrom ? [] : getTogethers.flatMap(made => callOff(world, actor, made));

  const { to, event } = tellOfTool(world, kind, tool, 'deleted');
  // At that event, phones take away all get-togethers that came of the tool.
  const goingOn = getTogethers.flatMap(({ id }) => world.availabilities.get(id) ?? []).flatMap(familiesOf);

  return [
    { to: to.filter(family => !goingOn.includes(family)), event },
    { to: goingOn, event: { actionType: 'all-data-changed' } },
    ...endings,
    ...reviseAnnouncement(world, tool.parentGroupChat, tool.id, { relatedTool: null }),
    ...(toCome.length > 0
      ? alertFamilies(world, kind, tool, actor, [tool.fulfilledBy!], newsOf(actor, toCome))
      : []),
  ];
};

export const deleteCareTool = (world: World, actor: Actor, kind: CareKind, id: number): Push[] =>
  removeCareTool(world, actor, kind, ownTool(world, actor.household, kind, id));

type Agreement = NonNullable<ReturnType<typeof agreementOf>>;

/** What becomes of the care, unless its own family no longer wants it. */
const settle = (world: World, actor: Actor, { kind, tool }: Agreement, calledOff: Availability): Push[] => {
  const { creator, fulfilledBy } = tool;
  const news = newsOf(actor, [calledOff]);
  // One half of a swap can be over already, so the two families have to settle the rest themselves.
  if (kind === careKinds.swap) {
    return alertFamilies(world, kind, tool, actor, [creator, fulfilledBy!], news);
  }

  Object.assign(tool, {
    a10y: null,
    fulfilledBy: null,
    fulfilledTs: null,
    _nsVersion: world.versions.next(),
  });
  return [
    ...alertFamilies(world, kind, tool, actor, [creator], `${news} Your care ${kind.name} is open again.`),
    ...reviseAnnouncement(world, tool.parentGroupChat, tool.id, { toolMetadata: { fulfilledBy: null } }),
  ];
};

/** Open again, it would ask for what its family no longer wants; accepted, it would promise the care. */
const endsWith = ({ kind, tool }: Agreement, family: number) =>
  kind !== careKinds.swap && tool.creator === family;

const dropOut = (world: World, actor: Actor, getTogether: Availability): Push[] => {
  const family = actor.household.id;
  const leave = getTogether.user === family ? removeGetTogether : exitGetTogether;
  const care = agreementOf(world, family, getTogether);
  if (!care || hasEnded(world, getTogether)) return leave(world, actor, getTogether);
  if (endsWith(care, family)) return removeCareTool(world, actor, care.kind, care.tool);

  const end = care.kind === careKinds.swap ? leave : callOff;
  return [...end(world, actor, getTogether), ...settle(world, actor, care, getTogether)];
};

/** A host who uninvites the other family of agreed care calls it off. */
export const changeHosted = (world: World, actor: Actor, id: number, changes: PlanChanges): Push[] => {
  const family = actor.household.id;
  const before = hostedBy(world, actor.household, id);
  const care = agreementOf(world, family, before);
  const news = changeGetTogether(world, actor, id, changes);
  if (!care || hasEnded(world, before) || agreementIn(world, before.toolChat)) return news;

  const end = endsWith(care, family)
    ? removeCareTool(world, actor, care.kind, care.tool, before)
    : settle(world, actor, care, before);
  return [...news, ...end];
};

export const cancelGetTogether = (world: World, actor: Actor, id: number) =>
  dropOut(world, actor, hostedBy(world, actor.household, id));

export const leaveGetTogether = (world: World, actor: Actor, id: number) =>
  dropOut(world, actor, invitationFor(world, actor.household, id));

/** For a family whose account ends; what it has posted itself goes with it. */
export const dropOutOfEverything = (world: World, actor: Actor): Push[] => {
  const { id } = actor.household;
  const ownCare = careTools(world).filter(({ tool }) => tool.creator === id);

  return [
    ...ownCare.flatMap(({ kind, tool }) => removeCareTool(world, actor, kind, tool)),
    ...[...world.availabilities.values()]
      .filter(getTogether => familiesOf(getTogether).includes(id))
      .flatMap(getTogether => dropOut(world, actor, getTogether)),
  ];
};
