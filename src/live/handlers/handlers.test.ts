import { FeedFilter, RouteConstants } from '../../constants';
import { crashReporter } from '../../platform/crashReporter';
import { latestTap, type ChatScreen } from '../../routing';
import { BackendService } from '../../services';
import {
  AvailabilityAction,
  CareAskAction,
  CareOfferAction,
  CareSwapAction,
  CommunityFyiAction,
  FriendAction,
  FriendActionError,
} from '../../store/actions';
import { select } from '../../store/selectors';
import {
  makeAvailability,
  makeCareAsk,
  makeCareOffer,
  makeCareSwap,
  makeCommunityFyi,
  makeUser,
} from '../../store/testing/factories';
import { makeStore } from '../../store/testing/store';
import { GlobalSpinner, Toast } from '../../utils';
import type { NotificationActionType, NotificationData } from '../NotificationData';
import {
  AvailabilityNotificationHandler,
  CareAskNotificationHandler,
  CareOfferNotificationHandler,
  CareSwapNotificationHandler,
  FyiNotificationHandler,
  NoOpNotificationHandler,
  UserNotificationHandler,
} from '.';

const routes = RouteConstants.private;

let mockOnScreen: unknown;
let mockOpened: unknown[][];
const mockSheets: unknown[] = [];

jest.mock('../../routing', () => ({
  ...jest.requireActual('../../routing/chatScreen'),
  ...jest.requireActual('../../routing/latestTap'),
  isOnScreen: ({ name }: ChatScreen) => name === mockOnScreen,
  openChat: ({ name, params }: ChatScreen) => void mockOpened.push([name, params]),
  leadToFamily: (userId: number) => void mockOpened.push(['family', userId]),
  navigate: async (...to: unknown[]) => void mockOpened.push(to),
  getCurrentRoute: async () => undefined,
  plainValues: (details: object) => details,
  HalfSheetsManager: { hideAll: async () => void mockSheets.push('all closed') },
  SheetRegistry: { show: async (...sheet: unknown[]) => void mockSheets.push(sheet) },
}));

const handlers = [
  NoOpNotificationHandler,
  AvailabilityNotificationHandler,
  UserNotificationHandler,
  CareOfferNotificationHandler,
  CareAskNotificationHandler,
  CareSwapNotificationHandler,
  FyiNotificationHandler,
];

const getTogether = makeAvailability({ id: 5 });
const fyi = makeCommunityFyi({ id: 3 });

const receive = async (actionType: NotificationActionType, fields: Partial<NotificationData>) => {
  const { dispatch, getState } = makeStore({
    user: makeUser({ id: 1 }),
    availabilities: [getTogether],
    communityFyis: [fyi],
    careAsks: [makeCareAsk({ id: 6 })],
    careOffers: [makeCareOffer({ id: 7 })],
    careSwaps: [makeCareSwap({ id: 8 })],
  });
  const record = {
    actionType,
    inAppAlert: { default: { title: 'News', body: 'Something happened' } },
    hasInAppAlert: true,
    userTappedOnNotification: false,
    ...fields,
  };
  mockOpened = [];
  if (record.userTappedOnNotification) latestTap.set(record);

  for (const handle of handlers) {
    await handle(record, dispatch, getState);
  }

  return { opened: mockOpened, state: getState() };
};

const lastToast = () => jest.mocked(Toast.show).mock.lastCall?.[0];

beforeEach(() => {
  mockOnScreen = undefined;
  mockSheets.length = 0;
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(Toast, 'show').mockImplementation();
  jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(run => run());
  jest.spyOn(BackendService, 'setMetadata').mockResolvedValue(undefined as never);
  jest.spyOn(FriendAction, 'fetchFriend').mockReturnValue(async () => undefined);
  jest.spyOn(CommunityFyiAction, 'fetchCommunityFyis').mockReturnValue(async () => undefined);
  jest
    .spyOn(AvailabilityAction, 'fetchAvailability')
    .mockImplementation(id => async (_, getState) => select.availabilities.byId(getState(), id) as never);
  jest
    .spyOn(CareAskAction, 'fetchCareAsk')
    .mockImplementation(id => async (_, getState) => select.careAsks.byId(getState(), id) as never);
  jest
    .spyOn(CareOfferAction, 'fetchCareOffer')
    .mockImplementation(id => async (_, getState) => select.careOffers.byId(getState(), id) as never);
  jest
    .spyOn(CareSwapAction, 'fetchCareSwap')
    .mockImplementation(id => async (_, getState) => select.careSwaps.byId(getState(), id) as never);
});
afterEach(() => jest.restoreAllMocks());

const [events, fyis] = FeedFilter.ACTIVITY_FILTER_OPTIONS;
const atGetTogether = { filter: events, defaultFeedItemId: 5, defaultFeedItemType: 'Event' };
const atFyi = { filter: fyis, defaultFeedItemId: 3, defaultFeedItemType: 'FYI' };
const atSummary = { filter: FeedFilter.UPCOMING_ACTIVITY, defaultFeedDateLocation: '2026-03-07' };

it.each<[NotificationActionType, Partial<NotificationData>, unknown[][]]>([
  ['availability-created', { availabilityId: 5 }, [[routes.FEED, atGetTogether]]],
  ['fyi-created', { fyiId: 3 }, [[routes.FEED, atFyi]]],
  ['care-ask-updated', { careAskId: 6 }, [[routes.CARE_ASK_MESSAGES, { careAskId: 6 }]]],
  ['care-offer-updated', { careOfferId: 7 }, [[routes.CARE_OFFER_MESSAGES, { offerId: 7 }]]],
  ['care-swap-updated', { careSwapId: 8 }, [[routes.CARE_SWAP_MESSAGES, { swapId: 8 }]]],
  ['user-signed-up', { userId: 2 }, [['family', 2]]],
  ['daily-summary', { targetDate: '2026-03-07' }, [[routes.FEED, atSummary]]],
  ['daily-chat-summary', {}, [[routes.GROUP_CHAT_LIST]]],
])('%s leads to its place, by a tap as by the press of its alert', async (type, fields, destination) => {
  const tapped = await receive(type, { ...fields, userTappedOnNotification: true });
  expect(tapped.opened).toMatchObject(destination);
  expect(Toast.show).not.toHaveBeenCalled();

  const { opened } = await receive(type, fields);
  expect(opened).toEqual([]);
  expect(Toast.show).toHaveBeenCalledTimes(1);
  lastToast()?.onPress?.();
  await new Promise(setImmediate);
  expect(opened).toEqual(tapped.opened);
});

it.each<[NotificationActionType, Partial<NotificationData>, boolean]>([
  ['availability-reminder', { availabilityId: 5 }, true],
  ['fyi-created', { fyiId: 3 }, true],
  ['availability-updated', { availabilityId: 5 }, false],
  ['fyi-updated', { fyiId: 3 }, false],
  ['care-ask-updated', { careAskId: 6 }, false],
  ['availability-created', { availabilityId: 99 }, false],
])('a tapped %s with %j opens what is stored at once: %s', async (type, fields, isAtOnce) => {
  const never = () => new Promise<never>(() => {});
  jest.mocked(AvailabilityAction.fetchAvailability).mockReturnValue(never);
  jest.mocked(CommunityFyiAction.fetchCommunityFyis).mockReturnValue(never);
  jest.mocked(CareAskAction.fetchCareAsk).mockReturnValue(never);
  receive(type, { ...fields, userTappedOnNotification: true }).catch(console.error);
  await new Promise(setImmediate);

  expect(mockOpened).toHaveLength(isAtOnce ? 1 : 0);
  expect(GlobalSpinner.wrap).toHaveBeenCalledTimes(isAtOnce ? 0 : 1);
});

it('does not take a parent away from what they have tapped since', async () => {
  const laterTap = {};
  jest.mocked(CareAskAction.fetchCareAsk).mockReturnValue(async () => {
    latestTap.set(laterTap);
    return makeCareAsk({ id: 6 }) as never;
  });
  const { opened } = await receive('care-ask-updated', { careAskId: 6, userTappedOnNotification: true });

  expect(opened).toEqual([]);
  expect(mockSheets).toEqual([]);
  expect(Toast.show).not.toHaveBeenCalled();
});

it('forgets a care tool that was deleted, and no other', async () => {
  const held = async (...event: Parameters<typeof receive>) => {
    const { careAsks, careOffers, careSwaps } = (await receive(...event)).state;
    return [...careAsks, ...careOffers, ...careSwaps].map(({ id }) => id);
  };

  expect(await held('care-ask-deleted', { careAskId: 6 })).toEqual([7, 8]);
  expect(await held('care-offer-deleted', { careOfferId: 7 })).toEqual([6, 8]);
  expect(await held('care-swap-deleted', { careSwapId: 8 })).toEqual([6, 7]);
});

it('takes over the own details when they have changed', async () => {
  const renamed = makeUser({ id: 1, familyName: 'Renamed', _nsVersion: 99 });
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(renamed);
  const { state } = await receive('self-details-changed', {});

  expect(select.selfUser.data(state).familyName).toBe('Renamed');
});

it('only says what leads nowhere', async () => {
  await receive('no-op', {});
  expect(lastToast()).toMatchObject({ visibilityTime: 4000, props: { title: 'News' }, onPress: undefined });

  await receive('availability-request', {});
  lastToast()?.onPress?.();
  await new Promise(setImmediate);
  expect(mockSheets).toEqual(['all closed', ['share_sheet', { isGlobalPlusBtn: true }]]);
});

it('keeps quiet about the get-together on screen and about an FYI that is gone', async () => {
  mockOnScreen = routes.EVENT_MESSAGES;
  const { opened } = await receive('availability-updated', {
    availabilityId: 5,
    userTappedOnNotification: true,
  });
  await receive('availability-updated', { availabilityId: 5 });
  await receive('fyi-deleted', { fyiId: 4 });

  expect(opened).toEqual([]);
  expect(AvailabilityAction.fetchAvailability).toHaveBeenCalledTimes(2);
  expect(Toast.show).not.toHaveBeenCalled();
});

it('does not report a family that is gone, nor fetch the own one as a friend', async () => {
  const report = jest.spyOn(crashReporter, 'captureException').mockImplementation();
  await receive('user-details-changed', { userId: 1 });
  expect(FriendAction.fetchFriend).not.toHaveBeenCalled();

  const gone = Object.assign(new Error(), { data: FriendActionError.NOT_FOUND });
  jest.mocked(FriendAction.fetchFriend).mockReturnValue(() => Promise.reject(gone));
  await receive('user-details-changed', { userId: 2 });
  const { opened } = await receive('user-signed-up', { userId: 2, userTappedOnNotification: true });
  await new Promise(setImmediate);

  expect(opened).toEqual([]);
  expect(report).not.toHaveBeenCalled();
  expect(Toast.show).not.toHaveBeenCalled();
});

it('tells a parent who tapped that a get-together without an id cannot be opened', async () => {
  await receive('availability-created', { userTappedOnNotification: true });

  expect(JSON.stringify(lastToast())).toContain('Error opening availability');
});
