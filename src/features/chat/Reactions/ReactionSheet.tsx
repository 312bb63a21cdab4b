import { NUXSheet, reactToPost } from '../../../components';
import { useAppDispatch } from '../../../store';
import type { PostReaction } from './reactions';
import { ReactionSheetList } from './ReactionSheetList';

type Props = {
  isVisible: boolean;
  onDismiss: () => void;
  reactions: readonly PostReaction[];
  groupChatId: number;
};

/** Tells who reacted to a post, and lets the household take its own reaction back. */
export const ReactionSheet = ({ isVisible, onDismiss, reactions, groupChatId }: Props) => {
  const dispatch = useAppDispatch();

  const remove = (reaction: PostReaction) =>
    dispatch(reactToPost(groupChatId, reaction.postId, reaction.text, reaction));

  return (
    <NUXSheet
      isVisible={isVisible}
      title=""
      label="Reactions"
      closesBySwipe
      onTabOutside={onDismiss}
      info={<ReactionSheetList reactions={reactions} handleRemoveReaction={remove} dismissTab={onDismiss} />}
    />
  );
};
