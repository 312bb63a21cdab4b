/*
 * Writes the posts that surround a tool: the one that announces it in a chat, and the comments in
 * a chat. Both speak for a household through its first member.
 */
import { EPostType } from '../../records';
import { writePost } from '../chats';
import { day, timeText } from '../clock';
import type { Chat, Household, World } from '../world';
import { familyNamed } from './families';
import { minutesAgo } from './times';

/**
 * Relies on the first member being an adult, and throws for a household without members.
 */
export const parent = (household: Household) => household.members[0]!.id;

/** The post by which a get-together or care tool stands in the chat where it was made. */
export const announce = (
  world: World,
  chat: Chat,
  household: Household,
  type: EPostType,
  relatedTool: number,
  description: string,
  slotDate: string,
) =>
  writePost(world, chat, {
    type,
    fromUser: household.id,
    fromFamilyMember: parent(household),
    relatedTool,
    toolMetadata: { description, expiryTs: timeText(Date.parse(slotDate) + 2 * day) },
  });

export type Comment = [family: string, hoursAgo: number, text: string];

/** Oldest first. */
export const addComments = (world: World, chat: Chat, comments: Comment[]) => {
  // Posts are written in the order given, each with its own past time: 37 hours become 2220
  // minutes.
  for (const [family, hours, text] of comments) {
    const household = familyNamed(world, family);
    writePost(world, chat, {
      type: EPostType.MESSAGE,
      fromUser: household.id,
      fromFamilyMember: parent(household),
      text,
      createdTs: minutesAgo(world, 60 * hours),
    });
  }
};
