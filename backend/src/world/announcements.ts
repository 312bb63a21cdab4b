/** The post by which a get-together, care tool or FYI stands in the chat where it was made. */
import type { EPostType, GroupChatPost, ToolMetadata } from '../records';
import { writePost, type Actor } from './chats';
import { day, timeText } from './clock';
import type { Push } from './events';
import { postChanged, quietNews } from './posts';
import type { Chat, World } from './world';

/** From then on the app takes a tool that it does not hold for over. Late enough for every time zone. */
export const expiryAfter = (lastDate: string) => timeText(Date.parse(lastDate) + 2 * day);

/** Without an alert: the tool's own event makes that. `parentPost` is the post as an answer carries it. */
export const announceTool = (
  world: World,
  chat: Chat,
  { household, member }: Actor,
  { type, relatedTool, toolMetadata }: { type: EPostType; relatedTool: number; toolMetadata: ToolMetadata },
) => {
  const post = writePost(world, chat, {
    type,
    fromUser: household.id,
    fromFamilyMember: member,
    relatedTool,
    toolMetadata,
  });

  return { parentPost: { ...post, _nsVersion: world.versions.next() }, push: quietNews(chat, post) };
};

/** The metadata is laid over what the post holds. A tool that was never announced changes nothing. */
export const reviseAnnouncement = (
  world: World,
  chatId: number | null | undefined,
  toolId: number,
  { toolMetadata, ...changes }: Partial<GroupChatPost>,
): Push[] => {
  const chat = world.chats.get(chatId ?? 0);
  const post = chat?.posts.find(({ relatedTool }) => relatedTool === toolId);
  if (!chat || !post) return [];
  Object.assign(post, changes, { toolMetadata: { ...post.toolMetadata, ...toolMetadata } });

  return postChanged(world, chat, post);
};
