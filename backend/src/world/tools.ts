/** Get-togethers, care tools and FYIs, as far as chats refer to them. */
import { forbidden, notFound } from '../refusal';
import type {
  Availability,
  CareAsk,
  CareOffer,
  CareSwap,
  CommunityFyi,
  ItemEnvelope,
  ListEnvelope,
} from '../records';
import { isIn, ownChats } from './chats';
import { joinedOrAdministered } from './directories';
import { minimalUsers } from './profiles';
import type { Household, World } from './world';

type CareTool = CareAsk | CareOffer | CareSwap;
export type Tool = Availability | CareTool | CommunityFyi;

const isInChat = (world: World, household: Household, chat: number | null | undefined) =>
  isIn(world.chats.get(chat ?? 0), household.id);

const isOpenTo = (world: World, household: Household) => {
  const communities = joinedOrAdministered(world, household);

  return (tool: Tool): boolean => {
    if ('visibilitySelections' in tool) {
      return (
        tool.user === household.id ||
        (tool.visibilitySelections ?? []).some(({ user }) => user === household.id)
      );
    }
    if ('startDate' in tool) {
      // A draft is for those in its review channel.
      return tool.isDraft
        ? isInChat(world, household, tool.parentGroupChat)
        : communities.has(tool.directory);
    }
    return tool.creator === household.id || isInChat(world, household, (tool as CareTool).parentGroupChat);
  };
};

const usersOf = (tool: Tool): number[] => {
  const ids = [
    tool.creator,
    'user' in tool && tool.user,
    'fulfilledBy' in tool && tool.fulfilledBy,
    'reviewedBy' in tool && tool.reviewedBy,
    ...('visibilitySelections' in tool ? (tool.visibilitySelections ?? []).map(({ user }) => user) : []),
  ];
  return ids.filter(id => typeof id === 'number');
};

/** An administrator sees more FYIs than she is in the chats of. */
const shownTool = <T extends Tool>(world: World, household: Household, tool: T): T =>
  'startDate' in tool && !isInChat(world, household, tool.toolChat) ? { ...tool, toolChat: null } : tool;

/** Past ones too: the app deletes what a list leaves out. */
const openTools = <T extends Tool>(world: World, household: Household, tools: Map<number, T>): T[] =>
  [...tools.values()].filter(isOpenTo(world, household)).map(tool => shownTool(world, household, tool));

export const toolList = <T extends Tool>(
  world: World,
  household: Household,
  tools: Map<number, T>,
): ListEnvelope<T> => {
  const data = openTools(world, household, tools);
  return {
    data,
    minimalUsers: minimalUsers(world, data.flatMap(usersOf), household),
    _nsVersion: world.versions.current,
  };
};

export const toolItem = <T extends Tool>(
  world: World,
  household: Household,
  tools: Map<number, T>,
  id: number,
): ItemEnvelope<T> => {
  const tool = tools.get(id);
  if (!tool) throw notFound('get-together, care tool or FYI');
  if (!isOpenTo(world, household)(tool)) throw forbidden('This is not open to the family.');
  const made = ['a10y', 'requestA10y', 'offerA10y'].map(field => (tool as Record<string, unknown>)[field]);
  const availabilities = openTools(world, household, world.availabilities).filter(({ id: own }) =>
    made.includes(own),
  );
  const chats = [tool, ...availabilities].map(({ toolChat }) => toolChat);

  return {
    data: shownTool(world, household, tool),
    minimalUsers: minimalUsers(world, usersOf(tool), household),
    toolChats: ownChats(world, household).memberships.filter(({ groupChat }) => chats.includes(groupChat.id)),
    availabilities,
    _nsVersion: tool._nsVersion,
  };
};
