import type { ResolvedEmojiReaction } from '../../../store/model';
import { ReactionsRow, ReactionSheet, usePostReaction } from '../Reactions';
import { OnceVisible } from './OnceVisible';

type Props = { reactions: readonly ResolvedEmojiReaction[]; groupChatId: number; postId: number };

/** The reactions below a post, and the sheet that they open. */
export const PostReactions = ({ reactions, groupChatId, postId }: Props) => {
  const { isVisible, openReactionSheet, closeReactionSheet } = usePostReaction();
  const ofPost = reactions.map(reaction => ({ ...reaction, postId }));

  return (
    <>
      {ofPost.length > 0 && <ReactionsRow reactions={ofPost} onPress={openReactionSheet} />}
      <OnceVisible isVisible={isVisible}>
        <ReactionSheet
          isVisible={isVisible}
          onDismiss={closeReactionSheet}
          reactions={ofPost}
          groupChatId={groupChatId}
        />
      </OnceVisible>
    </>
  );
};
