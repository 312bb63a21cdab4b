import { createOnce } from '../../services';
import { useAppDispatch } from '../../store';
import { FeedbackAction, showInfo } from '../../store/actions';
import { Begun } from '../../utils';
import { Dialog, type DialogControl } from './Dialog';
import { useConfirmedRequest } from './useConfirmedRequest';

type Props = DialogControl & { groupChatPostId: number };

export const ReportPostDialog = ({ groupChatPostId, ...control }: Props) => {
  const dispatch = useAppDispatch();
  const begun = `report of post ${groupChatPostId}`;

  const report = useConfirmedRequest(control.dismissDialog, async () => {
    await createOnce(begun, groupChatPostId, {
      create: (postId, key) => dispatch(FeedbackAction.reportUserContent(postId, key)),
    });
    Begun.end(begun);
    dispatch(showInfo('Thanks for letting us know!', 'Reported post'));
  });

  return (
    <Dialog
      {...control}
      onProceed={report}
      title="Report inappropriate content"
      dialogueText="Are you sure you want to report this post? We'll review it and take appropriate action."
      proceedButtonText="Report"
      cancelButtonText="Cancel"
    />
  );
};
