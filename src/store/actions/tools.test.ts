import { CareSwapSlotType, EWhenType } from '../../constants';
import { files } from '../../platform/files';
import { standIns } from '../../platform/standIns';
import { BackendService } from '../../services';
import type { Availability, CareSwap } from '../../types';
import { GlobalSpinner, Toast } from '../../utils';
import { select } from '../selectors';
import {
  makeAvailability,
  makeCareAsk,
  makeCareSwap,
  makeCommunityFyi,
  makeGroupChat,
  makeMembershipWithChat,
  makePost,
  makeUser,
} from '../testing/factories';
import { makeHttpError } from '../testing/makeHttpError';
import { makeStore } from '../testing/store';
import type { AppThunk } from '../types';
import { AvailabilityAction, AvailabilityActionError } from './AvailabilityAction';
import { CareAskAction } from './CareAskAction';
import { CareSwapAction } from './CareSwapAction';
import { CommunityFyiAction } from './CommunityFyiAction';
import { FeedbackAction } from './FeedbackAction';
import { ImageCachingAction, ImageCachingActionError } from './ImageCachingAction';
import { ReactionAction } from './ReactionAction';

const makeTools = (slices: Parameters<typeof makeStore>[0] = {}) =>
  makeStore({
    user: makeUser({ id: 1 }),
    groupChats: [makeGroupChat({ id: 7 }), makeGroupChat({ id: 50 })],
    ...slices,
  });
const idsOf = (list: readonly { id: number }[]) => list.map(({ id }) => id);
const list = <Tool>(...data: Tool[]) => ({ data, _nsVersion: 20 });
const lost = new Error('lost');

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(Toast, 'show').mockImplementation();
  standIns.crashReports.length = 0;
  const never = new Promise<never>(() => undefined);
  jest.spyOn(BackendService, 'getGroupChat').mockReturnValue(never);
  jest.spyOn(BackendService, 'getGroupChats').mockReturnValue(never);
  jest.spyOn(BackendService, 'getCareAsks').mockReturnValue(never);
  jest.spyOn(BackendService, 'getCareSwaps').mockReturnValue(never);
  jest.spyOn(BackendService, 'getCommunityFyis').mockReturnValue(never);
  jest.spyOn(BackendService, 'getAvailabilities').mockReturnValue(never);
});
afterEach(() => jest.restoreAllMocks());

describe('get-togethers', () => {
  const { INVALID_DATA, INVALID_TIMESLOTS, NOT_FOUND } = AvailabilityActionError;
  const known = makeAvailability({ id: 5, toolChat: 50 });

  it.each<
    [string, keyof typeof BackendService, number, AppThunk<Promise<unknown>>, object | undefined, number]
  >([
    [
      'a new one with impossible times',
      'createAvailability',
      400,
      AvailabilityAction.addAvailability({}),
      INVALID_TIMESLOTS,
      1,
    ],
    [
      'a change that is refused',
      'updateAvailability',
      400,
      AvailabilityAction.updateAvailability(5, () => ({})),
      INVALID_DATA,
      1,
    ],
    [
      'a change of one that is gone',
      'updateAvailability',
      404,
      AvailabilityAction.updateAvailability(5, () => ({})),
      NOT_FOUND,
      1,
    ],
    [
      'one that is closed by now',
      'getAvailability',
      403,
      AvailabilityAction.fetchAvailability(5),
      NOT_FOUND,
      1,
    ],
    [
      'one that was never here',
      'getAvailability',
      403,
      AvailabilityAction.fetchAvailability(6),
      NOT_FOUND,
      0,
    ],
    ['another failure', 'getAvailability', 500, AvailabilityAction.fetchAvailability(5), undefined, 0],
  ])(
    'tell the caller of %s, also when the refresh fails too',
    async (_, operation, status, action, data, refreshes) => {
      const refusal = makeHttpError(status);
      jest.spyOn(BackendService, 'getAvailability').mockResolvedValue({ data: known });
      jest.spyOn(BackendService, operation as 'getAvailability').mockRejectedValue(refusal);
      const refresh = jest.spyOn(BackendService, 'getAvailabilities').mockRejectedValue(lost);

      await expect(makeTools({ availabilities: [known] }).dispatch(action)).rejects.toBe(refusal);
      expect((refusal as { data?: unknown }).data).toBe(data);
      expect(refresh).toHaveBeenCalledTimes(refreshes);
    },
  );

  it('are changed as the backend holds them by then', async () => {
    const store = makeTools({ availabilities: [known] });
    const invitees = [{ user: 77 }, { user: 78, familyMember: 780 }];
    const newest = { ...known, location: 'Park', visibilitySelections: invitees, _nsVersion: 2 };
    jest.spyOn(BackendService, 'getAvailability').mockResolvedValue({ data: newest });
    const request = jest.spyOn(BackendService, 'updateAvailability').mockResolvedValue({ data: newest });
    await store.dispatch(
      AvailabilityAction.updateAvailability(5, ({ location, visibilitySelections }) => ({
        location: `${location}, north`,
        visibilitySelections,
      })),
    );

    // This phone knows neither family, and so no child of theirs.
    expect(request.mock.lastCall).toEqual([
      { id: 5, location: 'Park, north', visibilitySelections: [{ user: 77 }, { user: 78 }] },
    ]);
  });

  it('that are gone already count as deleted', async () => {
    const store = makeTools({ availabilities: [known] });
    jest.spyOn(BackendService, 'deleteAvailability').mockRejectedValue(makeHttpError(404));
    jest.spyOn(BackendService, 'getAvailabilities').mockResolvedValue(list<Availability>());
    await store.dispatch(AvailabilityAction.deleteAvailability(5));

    expect(store.getState().availabilities).toEqual([]);
  });

  it('that are new come with their chat and the post that tells of them', async () => {
    const store = makeTools();
    jest.spyOn(BackendService, 'createAvailability').mockResolvedValue({
      data: makeAvailability({ id: 5, groupChat: 7 }),
      toolChats: [makeMembershipWithChat({ id: 51 })],
      parentPost: { ...makePost({ id: 3 }), _nsVersion: 9 },
    });

    expect(await store.dispatch(AvailabilityAction.addAvailability({}))).toMatchObject({
      id: 5,
      toolType: 'a10y',
    });
    expect(idsOf(store.getState().groupChats)).toEqual([7, 50, 51]);
    expect(store.getState().groupChats[0]?.posts[0]?.id).toBe(3);
    expect(BackendService.getAvailabilities).toHaveBeenCalledTimes(1);
  });

  it('take an answer as soon as the backend has it, and go with their chat when left', async () => {
    const store = makeTools({ availabilities: [known] });
    jest
      .spyOn(BackendService, 'sendWave')
      .mockResolvedValue({ data: { ...known, description: 'New', _nsVersion: 2 } });
    jest.spyOn(BackendService, 'exitAvailability').mockResolvedValue();

    await store.dispatch(ReactionAction.sendWave(5));
    expect(select.availabilities.byId(store.getState(), 5)?.description).toBe('New');
    await store.dispatch(AvailabilityAction.exitAvailability(5));
    expect([store.getState().availabilities, idsOf(store.getState().groupChats)]).toEqual([[], [7]]);
  });
});

it('a list that was asked for before the second of two invitations leaves that one alone', async () => {
  const store = makeTools();
  const invitations = [1, 2].map(id => makeAvailability({ id }));
  let deliver: (answer: ReturnType<typeof list<Availability>>) => void = () => undefined;
  jest
    .spyOn(BackendService, 'getAvailability')
    .mockImplementation(async id => ({ data: invitations[id - 1]! }));
  jest
    .mocked(BackendService.getAvailabilities)
    .mockReturnValueOnce(new Promise(resolve => (deliver = resolve)))
    .mockRejectedValueOnce(lost);

  for (const { id } of invitations) await store.dispatch(AvailabilityAction.fetchAvailability(id));
  deliver(list(invitations[0]!));
  await new Promise(setImmediate);

  expect(idsOf(store.getState().availabilities)).toEqual([1, 2]);
});

describe('care tools', () => {
  it('store the get-together that an acceptance makes', async () => {
    const careAsk = makeCareAsk({ id: 8, creator: 1, _nsVersion: 9 });
    const store = makeTools({ careAsks: [careAsk] });
    const accepted = { ...careAsk, a10y: 5, _nsVersion: 10 };
    jest
      .spyOn(BackendService, 'fulfillCareAsk')
      .mockResolvedValue({ data: accepted, availabilities: [makeAvailability({ id: 5 })] });
    await store.dispatch(CareAskAction.fulfillCareAsk(8, { slotDate: '2026-03-07', slotStartTime: '10:00' }));

    expect(select.careAsks.byId(store.getState(), 8)?.creator?.id).toBe(1);
    expect(select.careAsks.mapByA10yId(store.getState())).toEqual({ 5: accepted });
    expect(idsOf(store.getState().availabilities)).toEqual([5]);
    expect(BackendService.getCareAsks).not.toHaveBeenCalled();
  });

  it('name the slots of a swap by the ids that an edit has given them meanwhile', async () => {
    const day = { slotDate: '2031-03-07', slotInDay: EWhenType.MORNING };
    const swapWith = (requestId: number, offerId: number, _nsVersion: number) =>
      makeCareSwap({
        id: 8,
        slotOptions: [
          { ...day, id: requestId, optionType: CareSwapSlotType.REQUEST },
          { ...day, id: offerId, optionType: CareSwapSlotType.OFFER },
        ],
        _nsVersion,
      });
    const store = makeTools({ careSwaps: [swapWith(1, 2, 9)] });
    const newest = { data: swapWith(11, 12, 10) };
    jest.spyOn(BackendService, 'getCareSwap').mockResolvedValue(newest);
    const accept = jest.spyOn(BackendService, 'fulfillCareSwap').mockResolvedValue(newest);
    const choice = { slot: { ...day, id: 1 }, slotStartTime: '10:00' };
    const gone = { ...choice, slot: { ...day, slotInDay: EWhenType.DINNER } };

    await store.dispatch(CareSwapAction.fulfillCareSwap(8, choice, choice));
    await expect(store.dispatch(CareSwapAction.fulfillCareSwap(8, choice, gone))).rejects.toThrow(
      'no longer on offer',
    );
    const times = { slotDate: day.slotDate, slotStartTime: '10:00' };
    expect(accept.mock.calls).toEqual([[8, { ...times, slotId: 11 }, { ...times, slotId: 12 }, undefined]]);
  });

  it('are changed on top of what others have changed meanwhile', async () => {
    const store = makeTools({ careAsks: [makeCareAsk({ id: 8, details: 'Two', _nsVersion: 9 })] });
    const newest = makeCareAsk({ id: 8, details: 'Three', _nsVersion: 10 });
    jest.spyOn(BackendService, 'getCareAsk').mockResolvedValue({ data: newest });
    const change = jest.fn(() => {
      throw lost;
    });

    await expect(store.dispatch(CareAskAction.updateCareAsk(8, change))).rejects.toBe(lost);
    expect(change).toHaveBeenCalledWith(expect.objectContaining({ details: 'Three' }));
  });

  it('go with their get-togethers and chat, and only once the backend has let them', async () => {
    const careSwap = makeCareSwap({ id: 8, toolChat: 50, requestA10y: 5, offerA10y: null });
    const store = makeTools({ careSwaps: [careSwap], availabilities: [makeAvailability({ id: 5 })] });
    const request = jest
      .spyOn(BackendService, 'deleteCareSwap')
      .mockRejectedValueOnce(lost)
      .mockResolvedValueOnce();
    const left = () =>
      [store.getState().careSwaps, store.getState().availabilities, store.getState().groupChats].map(idsOf);

    await expect(store.dispatch(CareSwapAction.deleteCareSwap(8))).rejects.toBe(lost);
    expect(left()).toEqual([[8], [5], [7, 50]]);
    await store.dispatch(CareSwapAction.deleteCareSwap(8));
    expect(left()).toEqual([[], [], [7]]);
    expect(request).toHaveBeenCalledTimes(2);
  });

  it('follow the list only when it is news', async () => {
    const store = makeTools();
    const request = jest
      .spyOn(BackendService, 'getCareSwaps')
      .mockResolvedValue(list(makeCareSwap({ id: 8 })));
    await store.dispatch(CareSwapAction.fetchCareSwaps());
    request.mockResolvedValue({ ...list<CareSwap>(), _nsVersion: 19 });
    await store.dispatch(CareSwapAction.fetchCareSwaps());

    expect(idsOf(store.getState().careSwaps)).toEqual([8]);
  });
});

describe('FYIs', () => {
  it('fetch their copies in other communities after a change of all', async () => {
    const store = makeTools({ communityFyis: [makeCommunityFyi({ id: 8 })] });
    const answer = jest.spyOn(BackendService, 'updateCommunityFyi');

    answer.mockResolvedValue({ data: makeCommunityFyi({ id: 8, _nsVersion: 2 }) });
    await store.dispatch(CommunityFyiAction.updateFyi(8, {}));
    expect(BackendService.getCommunityFyis).not.toHaveBeenCalled();
    answer.mockResolvedValue({ data: makeCommunityFyi({ id: 8, dedupeScope: 100, _nsVersion: 3 }) });
    await store.dispatch(CommunityFyiAction.updateFyi(8, {}));
    expect(BackendService.getCommunityFyis).toHaveBeenCalledTimes(1);
  });

  it.each([true, false])('drop the e-mail from its chat when it is deleted: %s', async deleteEmail => {
    const store = makeTools({ tempAppState: { chatView: { 'GC-7': {} }, showApiHistoryDebugger: false } });
    jest.spyOn(BackendService, 'discardFyiBatch').mockResolvedValue();
    jest.spyOn(BackendService, 'getCommunityFyis').mockRejectedValue(lost);
    jest.spyOn(BackendService, 'getGroupChat').mockRejectedValue(lost);
    await store.dispatch(CommunityFyiAction.discardEmailBatch(5, 7, deleteEmail));

    expect(select.appState.chatViewData(store.getState(), 7)).toEqual(deleteEmail ? undefined : {});
    expect(standIns.crashReports).toHaveLength(deleteEmail ? 2 : 1);
    expect(Toast.show).not.toHaveBeenCalled();
  });
});

it('reports a post by its number', async () => {
  const request = jest.spyOn(BackendService, 'sendFeedback').mockResolvedValue({});
  await makeTools().dispatch(FeedbackAction.reportUserContent(42));
  await makeTools().dispatch(FeedbackAction.sendFeedback('Nice'));

  expect(request.mock.calls).toEqual([
    ['42 got reported', 7],
    ['Nice', 1],
  ]);
});

describe('saving a picture', () => {
  const save = (...parameters: Parameters<typeof ImageCachingAction.savePhotoToCameraRoll>) =>
    makeTools().dispatch(ImageCachingAction.savePhotoToCameraRoll(...parameters));

  beforeEach(() => {
    jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(async run => void (await run()));
    standIns.savedMedia.length = 0;
    standIns.permissions.photoLibrary = 'granted';
  });

  it('downloads it first, unless it is on the device', async () => {
    const download = jest.spyOn(files, 'downloadToCache').mockResolvedValue('file:///cache/1.mp4');
    await save('https://media/1', 'video');
    await save('/camera/2.jpg', 'photo', false, true);

    expect(download.mock.calls).toEqual([['https://media/1', 'mp4']]);
    expect(standIns.savedMedia).toEqual([
      { uri: 'file:///cache/1.mp4', type: 'video' },
      { uri: 'file:///camera/2.jpg', type: 'photo' },
    ]);
    expect(Toast.show).toHaveBeenCalledTimes(1);
    expect(Toast.show).toHaveBeenCalledWith(
      expect.objectContaining({ props: expect.objectContaining({ title: 'Video saved to camera roll.' }) }),
    );
  });

  it.each([
    ['https://media/posts/1-photo.jpg?token=a.png', 'jpg'],
    ['https://media/posts/1-photo.png', 'png'],
    ['https://media/posts/1', 'png'],
  ])('names the copy of %s as a %s', async (url, extension) => {
    const download = jest.spyOn(files, 'downloadToCache').mockResolvedValue('file:///cache/1');
    await save(url, 'photo');

    expect(download).toHaveBeenLastCalledWith(url, extension);
  });

  it('tells what went wrong, and without access only how to give it', async () => {
    jest.spyOn(files, 'downloadToCache').mockRejectedValue(new Error('lost'));
    await expect(save('https://media/1', 'photo')).rejects.toMatchObject({
      data: ImageCachingActionError.INVALID_DATA,
    });

    standIns.permissions.photoLibrary = 'blocked';
    await save('https://media/1', 'photo');
    expect(GlobalSpinner.wrap).toHaveBeenCalledTimes(1);
    expect(Toast.show).toHaveBeenCalledTimes(1);
  });
});
