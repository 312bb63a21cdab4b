import type { ResolvedEmojiReaction } from '../../../store/model';

/** A reaction as cards hand it over. */
export type PostReaction = ResolvedEmojiReaction & {
  postId: number;
  /** Of several pictures, the one that it is about. */
  photo?: string | null;
};

const SHOWN_EMOJIS = 3;

const isBy = (selfId: number) => (reaction: ResolvedEmojiReaction) => reaction.fromUser?.id === selfId;

const split = <Reaction extends ResolvedEmojiReaction>(reactions: readonly Reaction[], selfId: number) => {
  const isOwn = isBy(selfId);

  return [reactions.filter(isOwn), reactions.filter(reaction => !isOwn(reaction))] as const;
};

/** The words on the pills below a post: one for each own reaction, and one for all others. */
export const getPills = (reactions: readonly ResolvedEmojiReaction[], selfId: number): string[] => {
  const [own, others] = split(reactions, selfId);
  const newestFirst = [...others].sort((first, second) => (first.createdTs < second.createdTs ? 1 : -1));
  const [newest] = newestFirst;
  const pills = own.map(({ text }) => `${text} You`);
  if (!newest) return pills;

  const emojis = [...new Set(newestFirst.map(({ text }) => text))].slice(0, SHOWN_EMOJIS).join('');
  const more = others.length > 1 ? `+ ${others.length - 1}` : '';

  return [...pills, [emojis, newest.fromUser?.familyName, more].filter(Boolean).join(' ')];
};

type ReactionTab = {
  title: string;
  /** Absent on the tab that holds all reactions. */
  emoji?: string;
};

export const getTabs = (reactions: readonly ResolvedEmojiReaction[]): ReactionTab[] => {
  const counts = new Map<string, number>();
  for (const { text } of reactions) counts.set(text, (counts.get(text) ?? 0) + 1);

  return [
    { title: `All ${reactions.length}` },
    ...[...counts].map(([emoji, count]) => ({ title: `${emoji} ${count}`, emoji })),
  ];
};

const nameOf = ({ fromUser }: ResolvedEmojiReaction) => fromUser?.familyName ?? '';

/** Whom a tab lists: the own household first, the others by name. */
export const getListedReactions = (
  reactions: readonly PostReaction[],
  emoji: string | undefined,
  selfId: number,
): PostReaction[] => {
  const [own, others] = split(
    reactions.filter(({ text }) => !emoji || text === emoji),
    selfId,
  );

  return [...own, ...[...others].sort((first, second) => nameOf(first).localeCompare(nameOf(second)))];
};
