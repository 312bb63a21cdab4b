import { createOnce } from '../../services';
import { useAppDispatch } from '../../store';
import { FeedbackAction, showInfo } from '../../store/actions';
import { sketchesBy } from '../../utils';
import { Dialog, type DialogControl } from './Dialog';
import { useConfirmedRequest } from './useConfirmedRequest';

type Props = DialogControl & { groupChatPostId: number };

const reportOn = sketchesBy<[postId: number]>();

export const ReportPostDialog = ({ groupChatPostId, ...control }: Props) => {
  const dispatch = useAppDispatch();
  const sketch = reportOn(groupChatPostId);

  const report = useConfirmedRequest(control.dismissDialog, async () => {
    await createOnce(sketch, groupChatPostId, {
      create: (postId, key) => dispatch(FeedbackAction.reportUserContent(postId, key)),
    });
    sketch.end();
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
