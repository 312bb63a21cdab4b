import { NUXSheet } from '../../../components';
import { logError } from '../../../errors';
import { useAppDispatch } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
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

  // After a failure the reaction is back in its place, which says enough.
  const remove = (reaction: PostReaction) =>
    dispatch(GroupChatAction.removePostReaction(groupChatId, reaction.postId, reaction)).catch(
      (error: unknown) => dispatch(logError(error)),
    );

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
