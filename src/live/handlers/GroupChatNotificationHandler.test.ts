import { EPostType, RouteConstants } from '../../constants';
import type { CurrentRoute, ScreenNavigation } from '../../routing';
import { BackendService } from '../../services';
import { CareAskAction, GroupChatAction } from '../../store/actions';
import { groupChatSlice } from '../../store/slices';
import {
  makeAvailability,
  makeCareAsk,
  makeFamilyMember,
  makeGroupChat,
  makeMembership,
  makeMinimalUser,
  makePost,
  makeUser,
} from '../../store/testing/factories';
import { makeStore } from '../../store/testing/store';
import { ChatType, type GroupChat } from '../../types';
import { CommonUtil, GlobalSpinner, Toast } from '../../utils';
import type { NotificationData } from '../NotificationData';
import { GroupChatNotificationHandler } from './GroupChatNotificationHandler';

const routes = RouteConstants.private;

let mockRoute: CurrentRoute | undefined;

jest.mock('../../routing', () => ({
  ...jest.requireActual('../../routing/navigation'),
  getCurrentRoute: async () => mockRoute,
  keepForms: (navigation: ScreenNavigation) => navigation,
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
  const opened: [name: string, params?: object][] = [];
  const open = (name: string, params?: object) => void opened.push(params ? [name, params] : [name]);
  const navigation: ScreenNavigation = { navigate: open, push: open };
  await GroupChatNotificationHandler(record(fields), world.dispatch, world.getState, navigation);

  return opened;
};

let showToast: jest.SpiedFunction<typeof Toast.show>;

beforeEach(() => {
  mockRoute = undefined;
  showToast = jest.spyOn(Toast, 'show').mockImplementation();
  jest.spyOn(BackendService, 'setMetadata').mockResolvedValue(undefined as never);
  jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(async run => void (await run()));
  jest.spyOn(GroupChatAction, 'fetchPost').mockReturnValue(async () => post);
  jest.spyOn(GroupChatAction, 'fetchChat').mockReturnValue(async () => null);
});
afterEach(() => jest.restoreAllMocks());

const list = [routes.GROUP_CHAT_LIST];
const groupChat = [routes.GROUP_CHAT_MESSAGES, { chatId: 10, defaultMessage: undefined }];

it.each([
  ['group', routes.GROUP_CHAT_MESSAGES, { chatId: 10 }, [list, groupChat]],
  ['direct', undefined, {}, [list, [routes.DIRECT_MESSAGES, { otherUser: 2, defaultMessage: undefined }]]],
  [
    'getTogether',
    routes.EVENT_MESSAGES,
    { eventId: 5 },
    [list, groupChat, [routes.EVENT_MESSAGES, { eventId: 5 }]],
  ],
  [
    'careAsk',
    routes.CARE_ASK_MESSAGES,
    { careAskId: 6 },
    [list, groupChat, [routes.CARE_ASK_MESSAGES, { careAskId: 6 }]],
  ],
] as const)(
  'tells of a post in a %s chat and leads there, unless it is on screen',
  async (kind, name, params, destination) => {
    const groupChatId = chats[kind].id;

    expect(await receive({ groupChatId, userTappedOnNotification: true })).toEqual(destination);
    expect(showToast).not.toHaveBeenCalled();

    expect(await receive({ groupChatId })).toEqual([]);
    expect(showToast.mock.lastCall?.[0]).toMatchObject({
      visibilityTime: 4000,
      props: {
        title: 'Picnic',
        message: 'Hello',
        profilePhoto: 'https://a.example/ada',
        profilePhotoAlt: 'AO',
      },
    });

    if (name) {
      showToast.mockClear();
      mockRoute = { name, params };
      await receive({ groupChatId });
      expect(showToast).not.toHaveBeenCalled();
      expect(GroupChatAction.fetchPost).toHaveBeenLastCalledWith(groupChatId, post.id);
    }
  },
);

it('follows a tap to a chat that is here without waiting for the post', async () => {
  jest.mocked(GroupChatAction.fetchPost).mockReturnValue(() => new Promise(() => {}));
  const open = jest.fn();
  const { dispatch, getState } = makeWorld();
  const tap = record({ groupChatId: 10, userTappedOnNotification: true });
  GroupChatNotificationHandler(tap, dispatch, getState, { navigate: open, push: open }).catch(console.error);
  await CommonUtil.sleep(0);

  expect(open.mock.calls).toEqual([list, groupChat]);
});

it('leads from where the parent is when they press the alert', async () => {
  mockRoute = { name: routes.GROUP_CHAT_SETTINGS, params: { chatId: 10 } };
  const opened = await receive({ groupChatId: 10 });
  mockRoute = { name: routes.FEED };
  showToast.mock.lastCall?.[0].onPress?.();
  await new Promise(setImmediate);

  expect(opened).toEqual([list, groupChat]);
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

it('forgets a chat that was deleted', async () => {
  jest.spyOn(BackendService, 'getGroupChats').mockReturnValue(new Promise(() => undefined));
  const world = makeWorld();
  await receive({ actionType: 'group-chat-deleted', groupChatId: 11 }, world);

  expect(world.getState().groupChats.map(({ id }) => id)).toEqual([10, 12, 13]);
});
