import { useAppDispatch } from '../../store';
import { GroupChatAction, showInfo } from '../../store/actions';
import { Dialog, type DialogControl } from './Dialog';
import { useConfirmedRequest } from './useConfirmedRequest';

type Props = DialogControl & {
  groupChatId: number;
  groupChatPostId: number;
  /** Runs once the post is gone. */
  onDelete?: () => void;
};

export const DeletePostDialog = ({ groupChatId, groupChatPostId, onDelete, ...control }: Props) => {
  const dispatch = useAppDispatch();

  const deletePost = useConfirmedRequest(control.dismissDialog, async () => {
    await dispatch(GroupChatAction.deletePost(groupChatId, groupChatPostId));
    onDelete?.();
    dispatch(showInfo('Post deleted!'));
  });

  return (
    <Dialog
      {...control}
      onProceed={deletePost}
      title="Delete post"
      dialogueText="Are you sure you want to delete this post?"
      proceedButtonText="Delete"
      cancelButtonText="Cancel"
    />
  );
};
