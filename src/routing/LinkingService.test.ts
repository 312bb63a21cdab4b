import { settings } from '../config/settings';
import { FeedFilter, RouteConstants } from '../constants';
import { standIns } from '../platform/standIns';
import { AnalyticsService, BackendService } from '../services';
import {
  AuthAction,
  AvailabilityAction,
  CommunityFyiAction,
  GroupChatAction,
  UserAction,
} from '../store/actions';
import { select } from '../store/selectors';
import {
  makeAvailability,
  makeCommunityFyi,
  makeDirectory,
  makeGroupChat,
  makeMembership,
  makeMinimalUser,
  makeUser,
} from '../store/testing/factories';
import { makeHttpError } from '../store/testing/makeHttpError';
import { makeStore } from '../store/testing/store';
import { ChatType } from '../types';
import { GlobalSpinner, Toast } from '../utils';
import { latestTap } from './latestTap';
import { LinkingService } from './LinkingService';

type Action = { payload: { name?: string; params?: object; routes?: { name: string; params?: object }[] } };

let mockScreens: string[];
let mockOpened: unknown[][];

// Tells what opens, be it by name or as the top of the screens.
jest.mock('./navigationRef', () => ({
  navigationRef: {
    isReady: () => true,
    getRootState: () => ({ key: 'stack', routes: mockScreens.map(name => ({ name })) }),
    getCurrentRoute: () => undefined,
    navigate: (...to: unknown[]) => void mockOpened.push(to),
    dispatch: ({ payload }: Action) => {
      const { name, params } = payload.routes?.at(-1) ?? payload;
      mockOpened.push([name, params]);
    },
  },
}));

const routes = RouteConstants.private;
const origin = `${settings.developmentBackend}/v4`;
const members = [makeMembership({ user: 1 }), makeMembership({ user: 2 })];

const makeWorld = () =>
  makeStore({
    user: makeUser({ id: 1, directories: [makeDirectory({ id: 12 }), makeDirectory({ id: 13 })] }),
    minimalUser: { 2: makeMinimalUser({ id: 2 }) },
    availabilities: [makeAvailability({ id: 5 })],
    communityFyis: [makeCommunityFyi({ id: 3 })],
    groupChats: [
      makeGroupChat({ id: 7, memberships: members }),
      makeGroupChat({ id: 8, memberships: members, type: ChatType.GCDM }),
    ],
  });

const follow = async (url: string) => {
  const { dispatch, getState } = makeWorld();
  await dispatch(LinkingService.openLocalLink(url));

  return { opened: mockOpened, selected: select.appState.tabsSelectedDirectory(getState())?.id };
};

let showToast: jest.SpiedFunction<typeof Toast.show>;

beforeEach(() => {
  mockOpened = [];
  mockScreens = [routes.TABS];
  showToast = jest.spyOn(Toast, 'show').mockImplementation();
  jest.spyOn(console, 'debug').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(AnalyticsService, 'track').mockImplementation();
  jest.spyOn(BackendService, 'setMetadata').mockResolvedValue(undefined as never);
  jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(async run => void (await run()));
  jest
    .spyOn(GroupChatAction, 'fetchChat')
    .mockImplementation(id => async (_dispatch, getState) => select.groupChats.byId(getState(), id));
});
afterEach(() => jest.restoreAllMocks());

const fyis = FeedFilter.ACTIVITY_FILTER_OPTIONS[1];

it.each([
  ['/feed?directory_id=12&filter_id=2', [[routes.FEED, { filter: fyis }]], 12],
  ['/feed?directory_id=99', [[routes.FEED, { filter: undefined }]], undefined],
  ['/messaging?availability_id=5', [[routes.EVENT_MESSAGES, { eventId: 5 }]], undefined],
  ['/fyi-messaging?id=3', [[routes.FYI_MESSAGING, { fyiId: 3 }]], undefined],
  ['/group-chat-messages', [[routes.GROUP_CHAT_LIST]], undefined],
  [
    '/group-chat-messages?chat_id=7',
    [[routes.GROUP_CHAT_LIST], [routes.GROUP_CHAT_MESSAGES, { chatId: 7 }]],
    undefined,
  ],
  [
    '/direct-messages?chat_id=8',
    [[routes.GROUP_CHAT_LIST], [routes.DIRECT_MESSAGES, { otherUser: 2 }]],
    undefined,
  ],
  ['/directory?tab=1', [[routes.DIRECTORY, { tab: '1', path: 'directory' }]], undefined],
  [
    '/family-profile?directory_id=13&user_id=2',
    [[routes.DIRECTORY], [routes.FRIEND_PROFILE, { userId: 2 }]],
    13,
  ],
  ['/constructor', [], undefined],
  ['/edit-event', [], undefined],
])('follows %s', async (link, opened, selected) => {
  expect(await follow(origin + link)).toEqual({ opened, selected });
});

it.each([
  ['/fyi-messaging?id=3', [routes.FYI_MESSAGING, { fyiId: 3 }]],
  ['/group-chat-messages?chat_id=7', [routes.GROUP_CHAT_MESSAGES, { chatId: 7 }]],
  ['/direct-messages?chat_id=8', [routes.DIRECT_MESSAGES, { otherUser: 2 }]],
  ['/family-profile?user_id=2', [routes.FRIEND_PROFILE, { userId: 2 }]],
])('opens %s above a screen that is open', async (link, screen) => {
  mockScreens = [routes.TABS, routes.GROUP_CHAT_CREATION];

  expect((await follow(origin + link)).opened).toEqual([screen]);
});

it.each(['/messaging?availability_id=6', '/fyi-messaging?id=6', '/group-chat-messages?chat_id=7'])(
  'neither opens %s nor tells of its failure once something else was tapped',
  async link => {
    for (const answer of [
      async () => makeGroupChat({ id: 7 }),
      () => Promise.reject(new Error('Network Error')),
    ]) {
      const load = () => {
        latestTap.set({});
        return answer() as Promise<never>;
      };
      jest.spyOn(AvailabilityAction, 'fetchAvailability').mockReturnValue(load);
      jest.spyOn(CommunityFyiAction, 'fetchCommunityFyi').mockReturnValue(load);
      jest.mocked(GroupChatAction.fetchChat).mockReturnValue(load);

      expect((await follow(origin + link)).opened).toEqual([]);
    }
    expect(showToast).not.toHaveBeenCalled();
  },
);

it('leaves links of others alone', async () => {
  expect((await follow(`https://elsewhere.example/?to=${origin}/directory`)).opened).toEqual([]);
  expect(AnalyticsService.track).not.toHaveBeenCalled();
});

it.each([
  ['/messaging?availability_id=6', 'Sorry, that event no longer exists'],
  ['/fyi-messaging?id=6', 'Sorry, that FYI no longer exists'],
  ['/group-chat-messages?chat_id=6', 'Sorry, that chat no longer exists'],
])('tells that what %s leads to is gone', async (link, words) => {
  const gone = makeHttpError(404);
  jest.spyOn(BackendService, 'getAvailability').mockRejectedValue(gone);
  jest.spyOn(BackendService, 'getCommunityFyi').mockRejectedValue(gone);
  jest.mocked(GroupChatAction.fetchChat).mockReturnValue(() => Promise.reject(gone));

  expect((await follow(origin + link)).opened).toEqual([]);
  expect(JSON.stringify(showToast.mock.calls)).toContain(words);
});

it.each(['/messaging?availability_id=6', '/fyi-messaging?id=6'])(
  'does not take a lost connection for the deletion of %s',
  async link => {
    const lost = () => Promise.reject(new Error('Network Error'));
    jest.spyOn(AvailabilityAction, 'fetchAvailability').mockReturnValue(lost);
    jest.spyOn(CommunityFyiAction, 'fetchCommunityFyi').mockReturnValue(lost);

    expect((await follow(origin + link)).opened).toEqual([]);
    expect(JSON.stringify(showToast.mock.calls)).toContain('You lost your connection');
  },
);

it('verifies an e-mail address without giving its code away', async () => {
  const verify = jest.spyOn(AuthAction, 'verifyEmail').mockReturnValue(async () => undefined);
  // Reading the household again may fail; the address is verified all the same.
  jest.spyOn(UserAction, 'fetchMyUserInfo').mockReturnValue(() => Promise.reject(new Error('offline')));
  await follow(`${origin}/corvane_auth/email_verification/verify_email?code=s3cret`);

  expect(verify).toHaveBeenCalledWith('s3cret');
  expect(showToast.mock.calls).toMatchObject([
    [{ props: { message: { defaultMessage: 'Your email has been verified.' } } }],
  ]);
  const told = [jest.mocked(AnalyticsService.track).mock.calls, jest.mocked(console.debug).mock.calls];
  expect(JSON.stringify(told)).toContain('verify_email');
  expect(JSON.stringify(told)).not.toContain('s3cret');
});

it('follows a link when it comes, and not for the next who signs in', async () => {
  const signIn = async () => {
    const [subscription] = await makeWorld().dispatch(LinkingService.initialize());
    await new Promise(setImmediate);

    return subscription;
  };
  const link = `${origin}/profile-screen`;
  const subscription = await signIn();
  standIns.openLink(link);
  await new Promise(setImmediate);
  expect(mockOpened).toEqual([['profile-screen', { path: 'profile-screen' }]]);
  subscription?.remove();

  // Android names the latest one.
  standIns.linkAtStart = link;
  (await signIn())?.remove();
  expect(mockOpened).toHaveLength(1);
});
