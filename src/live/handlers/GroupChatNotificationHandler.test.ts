import { allDirectories, EPostType, RouteConstants } from '../../constants';
import { crashReporter } from '../../platform/crashReporter';
import { chatScreen, keyOfChat, latestTap, readingBack, type ChatScreen } from '../../routing';
import { BackendService } from '../../services';
import { AppStateAction, CareAskAction, GroupChatAction } from '../../store/actions';
import { groupChatSlice } from '../../store/slices';
import {
  makeAvailability,
  makeCareAsk,
  makeDirectory,
  makeFamilyMember,
  makeGroupChat,
  makeMembership,
  makeMinimalUser,
  makePost,
  makeUser,
} from '../../store/testing/factories';
import { makeHttpError } from '../../store/testing/makeHttpError';
import { makeStore } from '../../store/testing/store';
import { ChatType, type Directory, type GroupChat, type PseudoDirectory } from '../../types';
import { CommonUtil, GlobalSpinner, TextUtil, Toast } from '../../utils';
import { DataFetchService } from '../DataFetchService';
import type { NotificationData } from '../NotificationData';
import { GroupChatNotificationHandler } from './GroupChatNotificationHandler';

const routes = RouteConstants.private;

let mockOnScreen: string | undefined;
let mockOpened: unknown[][];

jest.mock('../../routing', () => ({
  ...jest.requireActual('../../routing/chatScreen'),
  ...jest.requireActual('../../routing/latestTap'),
  ...jest.requireActual('../../routing/readingBack'),
  isOnScreen: ({ name }: { name: string }) => name === mockOnScreen,
  leadToChat:
    (...to: unknown[]) =>
    () =>
      void mockOpened.push(to),
  HalfSheetsManager: { hideAll: async () => undefined },
}));

const SELF = 1;
const sender = makeMinimalUser({
  id: 2,
  familyName: 'Okafor',
  familyMembers: [makeFamilyMember({ id: 20, name: 'Ada Okafor', photoUrl: 'https://a.example/ada' })],
});
const members = [makeMembership({ user: SELF }), makeMembership({ user: sender.id })];
const post = makePost({ id: 90, fromUser: sender.id, fromFamilyMember: 20 });

const chats = {
  group: makeGroupChat({ id: 10, memberships: members }),
  direct: makeGroupChat({ id: 11, type: ChatType.GCDM, memberships: members }),
  getTogether: makeGroupChat({ id: 12, type: ChatType.EVENT, parentTool: 5, memberships: members }),
  careAsk: makeGroupChat({ id: 13, type: ChatType.CARE_ASK, parentTool: 6, memberships: members }),
};

const makeWorld = (held: GroupChat[] = Object.values(chats)) =>
  makeStore({
    user: makeUser({ id: SELF }),
    minimalUser: { [sender.id]: sender },
    groupChats: held,
    availabilities: [makeAvailability({ id: 5, groupChat: 10 })],
    careAsks: [makeCareAsk({ id: 6, parentGroupChat: 10 })],
  });

const record = (fields: Partial<NotificationData>): NotificationData => ({
  actionType: 'group-chat-posted-message',
  groupChatPostId: post.id,
  inAppAlert: { default: { title: 'Picnic', body: 'Hello' } },
  hasInAppAlert: true,
  userTappedOnNotification: false,
  ...fields,
});

const receive = async (fields: Partial<NotificationData>, world = makeWorld()) => {
  mockOpened = [];
  const event = record(fields);
  if (event.userTappedOnNotification) latestTap.set(event);
  await GroupChatNotificationHandler(event, world.dispatch, world.getState);

  return mockOpened;
};

let showToast: jest.SpiedFunction<typeof Toast.show>;

beforeEach(() => {
  mockOnScreen = undefined;
  showToast = jest.spyOn(Toast, 'show').mockImplementation();
  jest.spyOn(BackendService, 'setMetadata').mockResolvedValue(undefined as never);
  jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(run => run());
  jest.spyOn(GroupChatAction, 'fetchPost').mockReturnValue(async () => post);
  jest.spyOn(GroupChatAction, 'fetchChat').mockReturnValue(async () => null);
});
afterEach(() => jest.restoreAllMocks());

it.each<[keyof typeof chats, ChatScreen, number | undefined]>([
  ['group', chatScreen[ChatType.DEFAULT](10), undefined],
  ['direct', chatScreen[ChatType.GCDM](2), undefined],
  ['getTogether', chatScreen[ChatType.EVENT](5), 10],
  ['careAsk', chatScreen[ChatType.CARE_ASK](6), 10],
])('tells of a post in a %s chat until it is on screen, and leads there', async (kind, screen, parent) => {
  const groupChatId = chats[kind].id;

  expect(await receive({ groupChatId, userTappedOnNotification: true })).toEqual([[screen, parent]]);
  expect(showToast).not.toHaveBeenCalled();

  expect(await receive({ groupChatId })).toEqual([]);
  const toast = showToast.mock.lastCall?.[0];
  expect(toast).toMatchObject({
    visibilityTime: 4000,
    props: {
      title: 'Picnic',
      message: 'Hello',
      profilePhoto: 'https://a.example/ada',
      profilePhotoAlt: 'AO',
    },
  });

  const isSeenOn = (name: string) => {
    mockOnScreen = name;
    return toast?.news?.isOnScreen?.();
  };
  expect([screen.name, routes.FEED, routes.GROUP_CHAT_LIST].map(isSeenOn)).toEqual([true, false, false]);

  toast?.onPress?.();
  await new Promise(setImmediate);
  expect(mockOpened).toEqual([[screen, parent]]);
});

it('tells whoever reads back in the chat of the first post that comes in, until they have come down', async () => {
  const screen = chatScreen[ChatType.DEFAULT](10);
  const stop = readingBack.begin(keyOfChat(screen), () => {});
  mockOnScreen = screen.name;
  await receive({ groupChatId: 10 });
  await receive({ groupChatId: 10 });
  const isSeen = () => showToast.mock.calls.map(([toast]) => toast.news?.isOnScreen?.());

  expect(isSeen()).toEqual([false, true]);
  stop();
  expect(isSeen()).toEqual([true, true]);
});

it('takes a chat for seen in the list of its community, but not in that of all', async () => {
  const community = makeDirectory({ id: 30 });
  const chat = makeGroupChat({ id: 10, directory: community.id, memberships: members });
  const directories = [community, makeDirectory({ id: 31 })];
  const world = makeStore({ user: makeUser({ id: SELF, directories }), groupChats: [chat] });
  await receive({ groupChatId: chat.id }, world);
  mockOnScreen = routes.GROUP_CHAT_LIST;

  const isSeenIn = (directory: Directory | PseudoDirectory) => {
    world.dispatch(AppStateAction.setSelectedDirectory(directory, false));
    return showToast.mock.lastCall?.[0].news?.isOnScreen?.();
  };
  expect([community, allDirectories].map(isSeenIn)).toEqual([true, false]);
});

it.each([
  ['group-chat-posted-admin-message', 'group', '<b>Pay</b> <a href=https://a.example>here</a>', 'Pay here'],
  ['group-chat-posted-message', 'group', 'We <3 <b>you</b>', 'We <3 <b>you</b>'],
  ['group-chat-posted-message', 'group', 'كهن: غدا: نعم!', 'كهن: \u200e\u2068غدا: نعم!\u2069'],
  ['group-chat-posted-message', 'direct', 'غدا: نعم!', '\u200e\u2068غدا: نعم!\u2069'],
] as const)('shows the words of a %s in a %s chat', async (actionType, kind, body, words) => {
  const title = 'كهن, علي';
  await receive({ actionType, groupChatId: chats[kind].id, inAppAlert: { default: { title, body } } });
  const { props } = showToast.mock.lastCall![0];

  expect(TextUtil.parseHtml(String(props.message))).toMatchObject([{ text: words }]);
  expect(props.title).toBe(kind === 'direct' ? title : `\u200e\u2068${title}\u2069`);
});

it('follows a tap to a chat that is here without waiting for the post or what it announces', async () => {
  jest.spyOn(CareAskAction, 'fetchCareAsk').mockReturnValue(() => new Promise(() => {}));
  receive({
    groupChatId: 10,
    relatedToolId: 6,
    groupChatPostType: EPostType.CARE_ASK,
    userTappedOnNotification: true,
  }).catch(console.error);
  await CommonUtil.sleep(0);

  expect(mockOpened).toHaveLength(1);
});

it('loads a chat that the device does not hold before its post', async () => {
  const world = makeWorld([]);
  jest.mocked(GroupChatAction.fetchChat).mockReturnValue(async (dispatch, getState) => {
    expect(GroupChatAction.fetchPost).not.toHaveBeenCalled();
    dispatch(groupChatSlice.actions.addGroupChats([chats.group]));

    return getState() && null;
  });
  await receive({ groupChatId: 10 }, world);

  expect(GroupChatAction.fetchPost).toHaveBeenCalledWith(10, post.id);
  expect(showToast).toHaveBeenCalledTimes(1);
});

it('says nothing of a tool that cannot be loaded, but takes its post', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(CareAskAction, 'fetchCareAsk').mockReturnValue(() => Promise.reject(new Error('gone')));
  await receive({ groupChatId: 10, relatedToolId: 6, groupChatPostType: EPostType.CARE_ASK });

  expect(GroupChatAction.fetchPost).toHaveBeenCalledTimes(1);
  expect(showToast).not.toHaveBeenCalled();

  await receive({ groupChatId: 10, relatedToolId: 6, groupChatPostType: EPostType.FYI });
  expect(GroupChatAction.fetchPost).toHaveBeenCalledTimes(1);
});

it('finds no fault with a get-together of other families', async () => {
  const report = jest.spyOn(crashReporter, 'captureException').mockImplementation();
  const noteMissed = jest.spyOn(DataFetchService, 'noteMissed');
  jest.spyOn(BackendService, 'getAvailability').mockRejectedValue(makeHttpError(403));
  await receive({ groupChatId: 10, relatedToolId: 77, groupChatPostType: EPostType.EVENT });

  expect(GroupChatAction.fetchPost).toHaveBeenCalledTimes(1);
  for (const reaction of [showToast, report, noteMissed]) expect(reaction).not.toHaveBeenCalled();
});

it('forgets a chat that was deleted', async () => {
  jest.spyOn(BackendService, 'getGroupChats').mockReturnValue(new Promise(() => undefined));
  const world = makeWorld();
  await receive({ actionType: 'group-chat-deleted', groupChatId: 11 }, world);

  expect(world.getState().groupChats.map(({ id }) => id)).toEqual([10, 12, 13]);
});
