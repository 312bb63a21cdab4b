import type { ResolvedEmojiReaction } from '../../../store/model';
import { ReactionsRow, usePostReaction } from '../Reactions';

type Props = { reactions: readonly ResolvedEmojiReaction[]; groupChatId: number; postId: number };

/** The reactions below a post, and the sheet that they open. */
export const PostReactions = ({ reactions, groupChatId, postId }: Props) => {
  const { openReactionSheet } = usePostReaction(groupChatId, [{ id: postId }]);
  const ofPost = reactions.map(reaction => ({ ...reaction, postId }));

  return ofPost.length > 0 ? <ReactionsRow reactions={ofPost} onPress={openReactionSheet} /> : null;
};
