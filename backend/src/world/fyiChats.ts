import { ChatType, type CommunityFyi } from '../records';
import { addChat, chatEvent, enterFyiChat } from './chats';
import { membersOf } from './directories';
import type { Push } from './events';
import { toolItem } from './tools';
import type { Chat, Household, World } from './world';

/** For the families of the community that holds this copy. */
export const addFyiChat = (world: World, fyi: CommunityFyi, createdTs = world.clock.stamp()): Chat => {
  const chat = addChat(
    world,
    {
      type: ChatType.FYI,
      parentTool: fyi.id,
      topic: fyi.title,
      creator: fyi.creator,
      creatorFamilyMember: fyi.creatorFamilyMember,
      createdTs,
    },
    membersOf(world, fyi.directory).map(({ id }) => id),
  );
  world.fyis.set(fyi.id, { ...fyi, toolChat: chat.id, _nsVersion: world.versions.next() });
  return chat;
};

/** The chat of an FYI comes into being when the first family opens it; an administrator enters it by that. */
export const openFyiChat = (
  world: World,
  household: Household,
  id: number,
): { chat: Chat; pushes: Push[] } => {
  const { data: shown } = toolItem(world, household, world.fyis, id);
  const fyi = world.fyis.get(id) ?? shown;
  const existing = world.chats.get(fyi.toolChat ?? 0);
  const chat = existing ?? addFyiChat(world, fyi);
  const created = existing ? [] : [chatEvent('group-chat-created', chat)];

  return { chat, pushes: [...created, ...enterFyiChat(world, household, chat)] };
};
