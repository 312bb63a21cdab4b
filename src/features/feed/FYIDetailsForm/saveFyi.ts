import { chatScreen, openChat } from '../../../routing';
import type { AppThunk } from '../../../store';
import { CommunityFyiAction, showAlert } from '../../../store/actions';
import type { ResolvedFyi } from '../../../store/model';
import { select } from '../../../store/selectors';
import { ChatType } from '../../../types';
import { TextUtil } from '../../../utils';
import { getFormMode } from './formMode';
import { keepOthersChanges, toFyiBody, type FyiValues } from './formValues';
import { openCommunityFyis } from './openCommunityFyis';
import { confirmFinalReview, isLastDraft, refreshEmail } from './review';

const addFyi =
  (body: ReturnType<typeof toFyiBody>, isReview: boolean, { close }: Screen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const directory = select.selfUser.directoryById(getState(), body.directory);
    const name = TextUtil.escapeMarkup(directory?.name ?? '');
    const message = `FYI added to ${directory?.isMacroDir ? 'all communities in ' : ''}${name}`;
    const created = await dispatch(CommunityFyiAction.createFyi(body));
    close();

    if (created?.toolChat) {
      if (isReview) return;
      if (!directory?.isMacroDir) return openChat(chatScreen[ChatType.FYI](created.id));
      await dispatch(openCommunityFyis(directory));
    }
    dispatch(showAlert({ type: 'info', message }));
  };

type Screen = { close: () => void };

type Submission = {
  /** The FYI or draft that the form was opened for. */
  fyi: ResolvedFyi | null;
  values: FyiValues;
  /** Absent unless the parent was asked about a series. */
  shouldUpdateRecurrentSeries?: boolean;
};

/** Closes the form once the backend has the FYI; a failure leaves it open. */
export const saveFyi =
  ({ fyi, values, shouldUpdateRecurrentSeries }: Submission, screen: Screen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isEditing, isReview } = getFormMode(fyi);
    const isLast = !!fyi && isLastDraft(getState(), fyi);
    const stored = isReview ? null : select.communityFyis.byId(getState(), fyi?.id);
    const content = toFyiBody(values);
    const body = {
      ...(fyi && stored ? keepOthersChanges(content, fyi, stored) : content),
      ...(isReview && { draftVersion: fyi?.id }),
      ...(shouldUpdateRecurrentSeries !== undefined && { shouldUpdateRecurrentSeries }),
    };

    if (fyi && isEditing) {
      await dispatch(
        CommunityFyiAction.updateFyi({ ...body, id: (isReview && fyi.publishedVersion) || fyi.id }),
      );
      screen.close();
    } else {
      await dispatch(addFyi(body, isReview, screen));
    }

    if (isLast) {
      await dispatch(refreshEmail(fyi));
      dispatch(confirmFinalReview(fyi));
    }
  };
