import { forbidden } from '../refusal';
import { ChatType, type CommunityFyi } from '../records';
import { addChat } from './chats';
import { belongsTo } from './directories';
import type { Push } from './events';
import { toolItem } from './tools';
import type { Chat, Household, World } from './world';

/** For the families of the community that holds this copy. */
export const addFyiChat = (world: World, fyi: CommunityFyi, createdTs = world.clock.stamp()): Chat => {
  const members = [...world.households.values()].filter(other => belongsTo(world, other).has(fyi.directory));
  const chat = addChat(
    world,
    { type: ChatType.FYI, parentTool: fyi.id, topic: fyi.title, creator: fyi.creator, createdTs },
    members.map(({ id }) => id),
  );
  world.fyis.set(fyi.id, { ...fyi, toolChat: chat.id, _nsVersion: world.versions.next() });
  return chat;
};

/** The chat of an FYI comes into being when the first family opens it. */
export const openFyiChat = (
  world: World,
  household: Household,
  id: number,
): { chat: Chat; pushes: Push[] } => {
  const { data: fyi } = toolItem(world, household, world.fyis, id);
  // An administrator sees more FYIs than she can talk about.
  if (!belongsTo(world, household).has(fyi.directory))
    throw forbidden('The family is not in this community.');
  const existing = fyi.toolChat && world.chats.get(fyi.toolChat);
  if (existing) return { chat: existing, pushes: [] };

  const chat = addFyiChat(world, fyi);
  return {
    chat,
    pushes: [
      {
        to: chat.memberships.map(({ user }) => user),
        event: { actionType: 'group-chat-created', actionGroupChatId: chat.id },
      },
    ],
  };
};
