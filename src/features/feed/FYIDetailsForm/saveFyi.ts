import { chatScreen, openChat } from '../../../routing';
import { createOnce, saveChanges, type CommunityFyiBody } from '../../../services';
import type { AppThunk } from '../../../store';
import { CommunityFyiAction, showAlert } from '../../../store/actions';
import type { ResolvedFyi } from '../../../store/model';
import { select } from '../../../store/selectors';
import { ChatType } from '../../../types';
import { changesOf, TextUtil, type Sketch } from '../../../utils';
import type { FormMode } from './formMode';
import { getDefaultValues, timingPairs, toFyiBody, type FyiValues } from './formValues';
import { openCommunityFyis } from './openCommunityFyis';
import { confirmFinalReview, isLastDraft, refreshEmail } from './review';
import { settleSeries } from './settleSeries';

type FyiBody = ReturnType<typeof toFyiBody>;
type Screen = { close: () => void };

const share =
  (sketch: Sketch, body: FyiBody, draftId: number | undefined): AppThunk<Promise<ResolvedFyi | null>> =>
  dispatch => {
    let draftVersion = draftId;

    return createOnce<FyiBody, ResolvedFyi | null>(sketch, body, {
      create: (content, key) =>
        dispatch(CommunityFyiAction.createFyi({ ...content, ...(draftVersion && { draftVersion }) }, key)),
      correct: async (made, content, sent) =>
        made && dispatch(CommunityFyiAction.updateFyi(made.id, changesOf(content, sent, timingPairs))),
      withdraw: (made, { directory, recurrenceStr }) => {
        // Its communities are settled, and so are the dates of a series.
        const isSettled = made?.dedupeScope !== directory || !!made.recurrenceInfo || !!recurrenceStr;
        if (!made || !isSettled) return undefined;
        // A draft is published only once.
        draftVersion = undefined;

        return dispatch(CommunityFyiAction.deleteFyi(made.id, !!made.recurrenceInfo));
      },
    });
  };

type Reach = Pick<Submission, 'shouldUpdateRecurrentSeries'>;

const publishUpdate =
  (sketch: Sketch, values: FyiValues, draft: ResolvedFyi, reach: Reach): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const id = draft.publishedVersion ?? draft.id;
    // Absent where the reviewer isn't in its community: then all that the draft fills in is a change.
    const live = select.communityFyis.byId(getState(), id);
    const known = toFyiBody(getDefaultValues(live, values.directory));
    const update = (changes: CommunityFyiBody, key?: string) =>
      dispatch(CommunityFyiAction.updateFyi(id, { ...changes, ...reach }, key));

    return createOnce(
      sketch,
      { ...toFyiBody(values), ...reach },
      {
        create: (body, key) =>
          update({ ...changesOf(body, [known], timingPairs), draftVersion: draft.id }, key),
        correct: (_, body, sent) => update(changesOf(body, sent, timingPairs)),
      },
    );
  };

type Submission = {
  sketch: Sketch<Partial<FyiValues>>;
  mode: FormMode;
  /** The FYI or draft that the form is about. */
  fyi: ResolvedFyi | null;
  values: FyiValues;
  /** Absent unless the parent was asked about a series. */
  shouldUpdateRecurrentSeries?: boolean;
};

const addFyi =
  ({ sketch, mode, fyi, values }: Submission, { close }: Screen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const body = toFyiBody(values);
    const directory = select.selfUser.directoryById(getState(), body.directory);
    const name = TextUtil.escapeMarkup(select.selfUser.communityName(getState(), directory));
    const message = `FYI added to ${directory?.isMacroDir ? 'all communities in ' : ''}${name}`;
    const created = await dispatch(share(sketch, body, fyi?.id));
    close();

    if (created?.toolChat) {
      if (mode.isReview) return;
      if (!directory?.isMacroDir) return openChat(chatScreen[ChatType.FYI](created.id));
      await dispatch(openCommunityFyis(directory));
    }
    dispatch(showAlert({ type: 'info', message }));
  };

/** Closes the form once the backend has the FYI; a failure leaves it open. */
export const saveFyi =
  (submission: Submission, screen: Screen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { sketch, mode, fyi, values, shouldUpdateRecurrentSeries } = submission;
    const attempt = sketch.getAttempt();
    // Asked at the first press: the news of the review may come before its answer.
    attempt.isLastReview ||= !!fyi && isLastDraft(getState(), fyi);
    const { isLastReview } = attempt;

    if (!fyi || !mode.isEditing) {
      await dispatch(addFyi(submission, screen));
    } else {
      const reach = shouldUpdateRecurrentSeries === undefined ? {} : { shouldUpdateRecurrentSeries };
      await (mode.isReview
        ? dispatch(publishUpdate(sketch, values, fyi, reach))
        : saveChanges(sketch, values, {
            ...(fyi.recurrenceInfo
              ? await dispatch(settleSeries(sketch, fyi, values, !!shouldUpdateRecurrentSeries))
              : { stored: getDefaultValues(fyi, values.directory) }),
            bodyOf: toFyiBody,
            together: timingPairs,
            send: changes => dispatch(CommunityFyiAction.updateFyi(fyi.id, { ...changes, ...reach })),
          }));
      screen.close();
    }

    if (fyi && isLastReview) {
      await dispatch(refreshEmail(fyi));
      dispatch(confirmFinalReview(fyi));
    }
  };
