/** A family calls a get-together off or leaves it. If that was agreed care, the other family has to hear of it. */
import type { Availability } from '../records';
import { reviseAnnouncement } from './announcements';
import { alertFamilies, careKinds, getTogethersOf, removeCareTool, type CareKind } from './care';
import type { Actor } from './chats';
import { nameOfDay } from './clock';
import type { Push } from './events';
import { exitGetTogether, familiesOf, hasEnded, invitationFor } from './getTogethers';
import { hostedBy, removeGetTogether } from './hosting';
import type { World } from './world';

const careTools = (world: World) =>
  Object.values<CareKind>(careKinds).flatMap(kind =>
    [...kind.tools(world).values()].map(tool => ({ kind, tool })),
  );

/** What the family has agreed on with another; the host may have invited further ones since. */
const agreementOf = (world: World, family: number, { id }: Availability) =>
  careTools(world).find(
    ({ tool }) => getTogethersOf(tool).includes(id) && [tool.creator, tool.fulfilledBy].includes(family),
  );

const dropOut = (world: World, actor: Actor, getTogether: Availability): Push[] => {
  const { id: family, familyName } = actor.household;
  const leave = getTogether.user === family ? removeGetTogether : exitGetTogether;
  const care = agreementOf(world, family, getTogether);
  if (!care || hasEnded(world, getTogether)) return leave(world, actor, getTogether);

  const { kind, tool } = care;
  const { creator, fulfilledBy } = tool;
  const news = `${familyName} called off the care on ${nameOfDay(getTogether.slotDate)}.`;
  const tell = (families: (typeof fulfilledBy)[], words = news) =>
    alertFamilies(world, kind, tool, actor, families, words);
  // One half of a swap can be over already, so the two families have to settle the rest themselves.
  if (kind === careKinds.swap) return [...leave(world, actor, getTogether), ...tell([creator, fulfilledBy])];

  const removal = removeGetTogether(world, actor, getTogether);
  if (creator === family) return [...removal, ...tell([fulfilledBy])];

  Object.assign(tool, {
    a10y: null,
    fulfilledBy: null,
    fulfilledTs: null,
    _nsVersion: world.versions.next(),
  });
  return [
    ...removal,
    ...tell([creator], `${news} Your care ${kind.name} is open again.`),
    ...reviseAnnouncement(world, tool.parentGroupChat, tool.id, { toolMetadata: { fulfilledBy: null } }),
  ];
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
