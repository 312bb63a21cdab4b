import type { ResolvedEmojiReaction } from '../../../store/model';
import { ReactionsRow, usePostReaction } from '../Reactions';

type Props = { reactions: readonly ResolvedEmojiReaction[]; groupChatId: number; postId: number };

/** The reactions below a post, and the sheet that they open. */
export const PostReactions = ({ reactions, groupChatId, postId }: Props) => {
  const { openReactionSheet } = usePostReaction(groupChatId, [{ id: postId }]);

  return reactions.length > 0 ? <ReactionsRow reactions={reactions} onPress={openReactionSheet} /> : null;
};
