import { getFlowName, navigation, type CurrentRoute } from './navigation';

type Visit = (current?: CurrentRoute) => void;

const calls: string[] = [];
const screen = {
  navigate: (name: string, params?: object) => calls.push(`${name} ${JSON.stringify(params ?? {})}`),
  push: (name: string, params?: object) => calls.push(`push ${name} ${JSON.stringify(params ?? {})}`),
};
const dispatch = jest.fn();

const chat: Visit = current => navigation.navigateToGroupChatMessages(dispatch, screen, 5, current, 'Hi');
const direct: Visit = current => navigation.navigateToDMChatMessages(dispatch, screen, 8, current, 'Hi');
const family: Visit = current => navigation.pushFriendProfile(screen, 8, current);
const event: Visit = current => navigation.pushEventDetails(dispatch, screen, 3, current, 5);
const careAsk: Visit = current => navigation.pushCareAskMessaging(dispatch, screen, 3, current);
const fyi: Visit = current => navigation.pushFyiMessaging(dispatch, screen, 3, current);

beforeEach(() => {
  calls.length = 0;
  jest.spyOn(console, 'warn').mockImplementation();
});

it.each<[string, Visit, CurrentRoute | undefined, string[]]>([
  [
    'a chat lies over the chat list',
    chat,
    undefined,
    ['group-chat-list {}', 'group-chat-messages {"chatId":5,"defaultMessage":"Hi"}'],
  ],
  [
    'from its own settings it is returned to directly',
    chat,
    { name: 'group-chat-edit-topic', params: { chatId: 5 } },
    ['group-chat-messages {"chatId":5,"defaultMessage":"Hi"}'],
  ],
  [
    'the settings of another chat make no difference',
    chat,
    { name: 'group-chat-settings', params: { chatId: 6 } },
    ['group-chat-list {}', 'group-chat-messages {"chatId":5,"defaultMessage":"Hi"}'],
  ],
  [
    'a direct chat is returned to from its settings, with the text',
    direct,
    { name: 'direct-message-settings', params: { otherUser: 8 } },
    ['direct-messages {"otherUser":8,"defaultMessage":"Hi"}'],
  ],
  [
    'a chat in view stays, with what is being typed there',
    chat,
    { name: 'group-chat-messages', params: { chatId: 5 } },
    ['group-chat-messages {"chatId":5,"defaultMessage":"Hi"}'],
  ],
  [
    'so does a direct chat',
    direct,
    { name: 'direct-messages', params: { otherUser: 8 } },
    ['direct-messages {"otherUser":8,"defaultMessage":"Hi"}'],
  ],
  ['a family in view is not opened again', family, { name: 'family-profile', params: { userId: 8 } }, []],
  [
    'another family is',
    family,
    { name: 'family-profile', params: { userId: 9 } },
    ['push family-profile {"userId":8}'],
  ],
  [
    'a route without parameters is never the same',
    family,
    { name: 'family-profile' },
    ['push family-profile {"userId":8}'],
  ],
  [
    'a get-together lies over its group chat',
    event,
    undefined,
    ['group-chat-list {}', 'group-chat-messages {"chatId":5}', 'push messaging {"eventId":3}'],
  ],
  ['a care request in view stays', careAsk, { name: 'care-ask-messages', params: { careAskId: 3 } }, []],
  ['an FYI needs no group chat', fyi, undefined, ['fyi-messaging {"fyiId":3}']],
])('%s', (_, visit, current, expected) => {
  visit(current);

  expect(calls).toEqual(expected);
});

it.each([
  [['tabs', 'messaging'], 'messaging-browse'],
  [['tabs', 'open-to-sheet', 'messaging'], 'messaging-create'],
  [['tabs', 'group-chat-messages', 'messaging'], ''],
  [['messaging', 'tabs'], ''],
])('a get-together entered through %j', (names, flow) => {
  expect(getFlowName(names.map(name => ({ name })))).toBe(flow);
});
