import { AppConstants } from '../../constants';
import { getErrorStatus, goneRecord, withErrorRecord } from '../../errors';
import { imageEditor } from '../../platform/imageEditor';
import { BackendService, type AvailabilityBody } from '../../services';
import type { ActionErrorRecord, Availability, ItemEnvelope } from '../../types';
import { batch } from '../batch';
import type { ResolvedAvailability } from '../model';
import { select } from '../selectors';
import { availabilitySlice } from '../slices';
import type { AppThunk } from '../types';
import { ask, type Asked } from './ask';
import { fetchList } from './fetchList';
import { GroupChatAction } from './GroupChatAction';
import { inBackground, reportQuietly } from './reportQuietly';
import { storeParentPost, storeUsersAndChats } from './toolReplies';

const couldNotSave = "Couldn't save change.  Please try again.";

export const AvailabilityActionError = {
  INVALID_DATA: { message: couldNotSave },
  INVALID_TIMESLOTS: {
    message: {
      id: 'error.post_put.availabilitys.400.invalid_timeslots',
      defaultMessage: couldNotSave,
    },
  },
  NOT_FOUND: goneRecord('event'),
} satisfies Record<string, ActionErrorRecord>;

const fetchAvailabilities = (includeHistory = false) =>
  fetchList(
    'a10yNsVersion',
    () => BackendService.getAvailabilities(includeHistory),
    (list, dispatch, before) =>
      dispatch(availabilitySlice.actions.setAvailabilities(list, before.availabilities)),
  );

/** Never rejects: it follows a write, or a refusal that the caller has to hear of instead. */
const refreshQuietly = (): AppThunk<Promise<void>> => dispatch =>
  dispatch(fetchAvailabilities()).catch(reportQuietly(dispatch));

const refresh = inBackground(fetchAvailabilities);

const saveAvailability =
  (answer: Asked<ItemEnvelope<Availability>>): AppThunk =>
  (dispatch, getState) => {
    const { data, before } = answer;
    const isKnown = !!select.availabilities.byId(getState(), data.id);

    batch(() => {
      dispatch(storeUsersAndChats(answer));
      dispatch(
        availabilitySlice.actions[isKnown ? 'updateAvailability' : 'addAvailability'](
          data,
          before.availabilities,
        ),
      );
    });
    if (!isKnown) dispatch(refresh());
  };

const removeAvailability =
  (id: number | null | undefined): AppThunk =>
  (dispatch, getState) => {
    const availability = select.availabilities.byId(getState(), id);
    if (!availability) return;

    batch(() => {
      dispatch(GroupChatAction.removeChat(availability.toolChat));
      dispatch(availabilitySlice.actions.deleteAvailabilities([availability.id]));
    });
    dispatch(refresh());
  };

/** Brings the list up to date before the caller hears of a refusal: it was based on an old state. */
const withRefusals =
  <Answer extends object>(
    request: () => Promise<Answer>,
    records: Record<number, ActionErrorRecord>,
  ): AppThunk<Promise<Asked<Answer>>> =>
  async dispatch => {
    try {
      return await dispatch(ask(request));
    } catch (error) {
      const record = records[getErrorStatus(error) ?? 0];
      if (!record) throw error;
      await dispatch(refreshQuietly());
      throw withErrorRecord(error, record);
    }
  };

/** Gives it as the backend holds it now, but without children whom this phone does not know. */
const fetchNewest =
  (id: number): AppThunk<Promise<Availability>> =>
  async (dispatch, getState) => {
    try {
      const answer = await dispatch(ask(() => BackendService.getAvailability(id)));
      dispatch(saveAvailability(answer));

      return {
        ...answer.data,
        visibilitySelections: select.availabilities.selectionsById(getState(), answer.data.id),
      };
    } catch (error) {
      if (![403, 404].includes(getErrorStatus(error) ?? 0)) throw error;
      if (select.availabilities.byId(getState(), id)) await dispatch(refreshQuietly());
      throw withErrorRecord(error, AvailabilityActionError.NOT_FOUND);
    }
  };

export const AvailabilityAction = {
  saveAvailability,
  removeAvailability,
  fetchAvailabilities,

  addAvailability:
    (availability: AvailabilityBody, key?: string): AppThunk<Promise<ResolvedAvailability | undefined>> =>
    async (dispatch, getState) => {
      const answer = await dispatch(
        withRefusals(() => BackendService.createAvailability(availability, key), {
          400: AvailabilityActionError.INVALID_TIMESLOTS,
        }),
      );
      const { data } = answer;
      dispatch(saveAvailability(answer));
      dispatch(storeParentPost(data.groupChat, answer));

      return select.availabilities.byId(getState(), data.id);
    },

  /** The backend takes the whole record, so the changes go on top of the newest one. */
  updateAvailability:
    (id: number, change: (newest: Availability) => AvailabilityBody): AppThunk<Promise<void>> =>
    async dispatch => {
      const body = { ...change(await dispatch(fetchNewest(id))), id };
      const answer = await dispatch(
        withRefusals(() => BackendService.updateAvailability(body), {
          400: AvailabilityActionError.INVALID_DATA,
          404: AvailabilityActionError.NOT_FOUND,
        }),
      );
      dispatch(saveAvailability(answer));
    },

  fetchAvailability:
    (id: number): AppThunk<Promise<ResolvedAvailability | undefined>> =>
    async (dispatch, getState) => {
      const newest = await dispatch(fetchNewest(id));

      return select.availabilities.byId(getState(), newest.id);
    },

  exitAvailability:
    (id: number): AppThunk<Promise<void>> =>
    async dispatch => {
      await BackendService.exitAvailability(id);
      dispatch(removeAvailability(id));
    },

  /** One that is already gone counts as deleted. */
  deleteAvailability:
    (id: number): AppThunk<Promise<void>> =>
    async dispatch => {
      try {
        await BackendService.deleteAvailability(id);
        dispatch(removeAvailability(id));
      } catch (error) {
        if (getErrorStatus(error) !== 404) throw error;
        await dispatch(refreshQuietly());
      }
    },

  uploadAvailabilityImage:
    (localUri: string): AppThunk<Promise<string>> =>
    async () =>
      BackendService.uploadAvailabilityImage(
        await imageEditor.fit(localUri, AppConstants.UPLOAD_IMAGE_DIMENSION),
      ),
};
