import { getErrorStatus, withErrorRecord, withGone } from '../../errors';
import { BackendService, type CommunityFyiBody } from '../../services';
import type { CommunityFyi, ItemEnvelope } from '../../types';
import { batch } from '../batch';
import type { ResolvedFyi } from '../model';
import { select } from '../selectors';
import { communityFyiSlice } from '../slices';
import type { AppThunk } from '../types';
import { ask, type Asked } from './ask';
import { removeEmailPost } from './chatPosts';
import { refreshChats } from './chatReplies';
import { fetchList } from './fetchList';
import { GroupChatAction } from './GroupChatAction';
import { inBackground, reportQuietly } from './reportQuietly';
import { storeParentPost, storeUsersAndChats } from './toolReplies';

const fetchCommunityFyis = () =>
  fetchList('fyiNsVersion', BackendService.getCommunityFyis, (fyis, dispatch, before) => {
    dispatch(communityFyiSlice.actions.setCommunityFyis(fyis, before.communityFyis));
    // The FYIs' own chats come with the chat list.
    dispatch(refreshChats());
  });

/** Never rejects: it follows a write, which is done whatever becomes of the list. */
const refreshQuietly = (): AppThunk<Promise<void>> => dispatch =>
  dispatch(fetchCommunityFyis()).catch(reportQuietly(dispatch));

const refresh = inBackground(fetchCommunityFyis);

const saveCommunityFyi =
  (answer: Asked<ItemEnvelope<CommunityFyi>>): AppThunk =>
  (dispatch, getState) => {
    const { data, before } = answer;
    const isKnown = !!select.communityFyis.byId(getState(), data.id);

    batch(() => {
      dispatch(storeUsersAndChats(answer));
      dispatch(communityFyiSlice.actions.addOrUpdateFyi(data, before.communityFyis));
    });
    if (!isKnown) dispatch(refresh());
  };

const withFyiGone = (error: unknown): never => {
  throw withGone(error, 'FYI');
};

/** The backend keeps what is not named. */
const updateFyi =
  (id: number, changes: CommunityFyiBody, key?: string): AppThunk<Promise<void>> =>
  async dispatch => {
    const request = () => BackendService.updateCommunityFyi({ ...changes, id }, key);
    const answer = await dispatch(ask(request)).catch(withFyiGone);
    dispatch(saveCommunityFyi(answer));
    if (answer.data.dedupeScope) dispatch(refresh());
  };

const removeCommunityFyi = (id: number) => communityFyiSlice.actions.deleteFyi({ id });

const EMAIL_DELETED = { code: 'community-fyi-1', message: 'Somebody has deleted this email already.' };

/** For a phone that was away when another reviewer deleted the e-mail. */
const failReview =
  (error: unknown, emailId: number, chatId: number): AppThunk<never> =>
  dispatch => {
    if (getErrorStatus(error) !== 404) throw error;
    dispatch(removeEmailPost(chatId, emailId));
    throw withErrorRecord(error, EMAIL_DELETED);
  };

export const CommunityFyiAction = {
  fetchCommunityFyis,
  saveCommunityFyi,
  removeCommunityFyi,

  createFyi:
    (fyi: CommunityFyiBody, key?: string): AppThunk<Promise<ResolvedFyi | null>> =>
    async (dispatch, getState) => {
      const answer = await dispatch(ask(() => BackendService.createCommunityFyi(fyi, key)));
      const { data } = answer;
      dispatch(saveCommunityFyi(answer));
      dispatch(storeParentPost(data.parentGroupChat, answer));
      // Its copies in the other communities arrive with the list.
      if (data.dedupeScope) dispatch(refresh());

      return select.communityFyis.byId(getState(), data.id);
    },

  updateFyi,

  /** With its last draft an e-mail is published, unless that is to be skipped. */
  discardDraft: (id: number, skipPublish: boolean, key?: string): AppThunk<Promise<void>> =>
    updateFyi(id, { isRejected: true, ...(skipPublish && { skipPublish }) }, key),

  deleteFyi:
    (id: number, deleteSeries?: boolean): AppThunk<Promise<void>> =>
    async (dispatch, getState) => {
      const fyi = select.communityFyis.byId(getState(), id);
      await BackendService.deleteCommunityFyi(id, deleteSeries);
      dispatch(removeCommunityFyi(id));
      if (fyi?.dedupeScope) dispatch(refresh());
    },

  fetchCommunityFyi:
    (id: number): AppThunk<Promise<ResolvedFyi | null>> =>
    async (dispatch, getState) => {
      const answer = await dispatch(ask(() => BackendService.getCommunityFyi(id))).catch(withFyiGone);
      dispatch(saveCommunityFyi(answer));

      return select.communityFyis.byId(getState(), answer.data.id);
    },

  /** Publishes a forwarded e-mail with all its drafts that nobody has reviewed. */
  publishEmail:
    (emailId: number, chatId: number, key?: string): AppThunk<Promise<void>> =>
    async dispatch => {
      await BackendService.publishEmail(emailId, key).catch((error: unknown) =>
        dispatch(failReview(error, emailId, chatId)),
      );
      await dispatch(refreshQuietly());
    },

  /** Discards those drafts; the e-mail itself is published unless it is to be deleted too. */
  discardEmailBatch:
    (emailId: number, chatId: number, deleteEmail: boolean): AppThunk<Promise<void>> =>
    async dispatch => {
      await BackendService.discardFyiBatch(emailId, deleteEmail).catch((error: unknown) =>
        dispatch(failReview(error, emailId, chatId)),
      );
      if (deleteEmail) {
        dispatch(removeEmailPost(chatId, emailId));
        await dispatch(GroupChatAction.fetchChat(chatId)).catch(reportQuietly(dispatch));
      }
      await dispatch(refreshQuietly());
    },

  importGoogleCalendar:
    (
      directoryId: number,
      calendarId: string,
      notificationsEnabled: boolean,
      key?: string,
    ): AppThunk<Promise<void>> =>
    async () => {
      await BackendService.importGoogleCalendar(directoryId, calendarId, notificationsEnabled, key);
    },
};
