import { DefaultChatSubtype, EPostType } from '../records';
import { addChat, enterCommunityChats, writePost } from './chats';
import { changeCalendarSetUp } from './calendarSetUp';
import { communityOf, membersOf } from './directories';
import type { Push } from './events';
import { staff } from './staff';
import type { Community, World } from './world';

const instructionsFor = ({ name, newsletterEmailAlias }: Community) => {
  const address = newsletterEmailAlias ?? 'the address in this chat’s settings';

  return [
    `Hi, I’m Quillet! Thank you for looking after the calendar of ${name}. Here is how we set it up:`,
    `1. Send the year’s calendar to ${address}, or import it with the plus.`,
    '2. Forward the latest newsletter to the same address. I pull out its dates, and you check them here before anyone else sees them.',
    '3. Let your mail program forward every newsletter from now on.',
  ].join('\n\n');
};

/** A community's first buddy brings its review channel into being; those who belong in it enter at once. */
export const openReviewChannel = (world: World, directory: number): Push[] => {
  const community = communityOf(world, directory);
  if (community.reviewChannelId) return [];

  const chat = addChat(
    world,
    { directory, defaultChatSubtype: DefaultChatSubtype.NEWSLETTER_FYI, topic: '' },
    [],
  );
  const entered = membersOf(world, directory).flatMap(household => enterCommunityChats(world, household));
  writePost(world, chat, {
    type: EPostType.MESSAGE,
    fromUser: staff.assistant,
    byAdmin: true,
    text: instructionsFor(community),
  });

  return [...entered, ...changeCalendarSetUp(world, community, { reviewChannelId: chat.id })];
};
