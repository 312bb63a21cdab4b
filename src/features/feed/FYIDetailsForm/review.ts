/** The drafts of one e-mail are a batch; with its last draft the e-mail's own review ends. */
import { createOnce } from '../../../services';
import type { AppThunk, RootState } from '../../../store';
import {
  CommunityFyiAction,
  GroupChatAction,
  reportQuietly,
  showAlert,
  UserAction,
  UserFlagsAction,
} from '../../../store/actions';
import type { ResolvedFyi } from '../../../store/model';
import { select } from '../../../store/selectors';
import { sketchesBy } from '../../../utils';
import { openCommunityFyis } from './openCommunityFyis';

const CONFIRMATION_MS = 8000;

const discardingOf = sketchesBy<[draftId: number]>();

/** To be asked before the review: afterwards the draft is no longer open. */
export const isLastDraft = (state: RootState, { isDraft, sourceEmail, id }: ResolvedFyi): boolean =>
  !!isDraft && select.communityFyis.isLastUnreviewedDraftInBatch(state, sourceEmail, id);

/** Never rejects: the review is done, whatever becomes of this. */
export const refreshEmail =
  ({ directory, sourceEmail }: ResolvedFyi): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const channel = select.groupChats.reviewChannel(getState(), directory?.id);
    if (!channel) return;
    const post = select.groupChats.reviewChannelEmailPostForBatch(getState(), directory?.id, sourceEmail);
    const first = select.selfUser.directoryById(getState(), channel.directory)?.firstNewsletterEmail;

    if (!first || first.id === sourceEmail) {
      dispatch(UserAction.fetchMyUserInfo()).catch(reportQuietly(dispatch));
    }
    if (post) await dispatch(GroupChatAction.fetchPost(channel.id, post.id)).catch(reportQuietly(dispatch));
  };

export const confirmFinalReview =
  ({ directory }: ResolvedFyi): AppThunk =>
  (dispatch, getState) => {
    const root = select.selfUser.rootForDirectoryId(getState(), directory?.id ?? 0);
    const content = select.userFlags.shouldShowFullPublishConfirmation(getState())
      ? {
          message:
            'Yay, you reviewed all dates! Quillet will soon publish the email and its event summary to the “Email & dates” chat.\n\n<b>Meanwhile, tap here to see your calendar.</b>',
          onPress: () => {
            if (root) dispatch(openCommunityFyis(root)).catch(reportQuietly(dispatch));
          },
        }
      : {
          message:
            'Good job, you reviewed all dates!  Quillet is about to publish the email and its event summary to the “Email & dates” chat.',
        };

    dispatch(showAlert({ type: 'info', duration: CONFIRMATION_MS, ...content }));
    dispatch(UserFlagsAction.incrementFinalReviewConfirmationNumShown());
  };

export const discardDraft =
  (draft: ResolvedFyi, skipPublish = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLast = isLastDraft(getState(), draft);
    const sketch = discardingOf(draft.id);
    await createOnce(sketch, skipPublish, {
      create: (_, key) => dispatch(CommunityFyiAction.discardDraft(draft.id, skipPublish, key)),
    });
    sketch.end();
    if (!isLast) return;

    await dispatch(refreshEmail(draft));
    if (!skipPublish) dispatch(confirmFinalReview(draft));
  };
