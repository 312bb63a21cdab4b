/** Care that one family has posted and another has said yes to. */
import { careToolsOf, isIn } from './chats';
import type { CareTool, World } from './world';

/** Those that its acceptance has made. */
export const getTogethersOf = ({ a10y, requestA10y, offerA10y }: CareTool) => [a10y, requestA10y, offerA10y];

/** By the chat of such a get-together. Care is agreed on only while both families are in it. */
export const agreementIn = (world: World, chatId: number | null | undefined) => {
  const chat = world.chats.get(chatId ?? 0);
  if (!chat?.parentTool) return undefined;

  return careToolsOf(world).find(
    tool =>
      getTogethersOf(tool).includes(chat.parentTool) &&
      [tool.creator, tool.fulfilledBy].every(family => isIn(chat, family ?? 0)),
  );
};
