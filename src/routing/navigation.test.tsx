import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';

import { allDirectories, RouteConstants } from '../constants';
import { BackendService } from '../services';
import { AppStateAction } from '../store/actions';
import { select } from '../store/selectors';
import { makeDirectory, makeGroupChat, makeUser } from '../store/testing/factories';
import { makeStore } from '../store/testing/store';
import { ChatType, type Directory, type PseudoDirectory } from '../types';
import { chatScreen } from './chatScreen';
import { createAppNativeStack } from './createAppNativeStack';
import { getFlowName, leadToChat, leadToFamily, openChat, pushFriendProfile } from './navigation';
import { navigationRef } from './navigationRef';

jest.mock('../store/store', () => ({}));

const {
  DIRECTORY,
  EDIT_EVENT,
  EVENT_MESSAGES,
  FEED,
  FRIEND_PROFILE,
  GROUP_CHAT_EDIT_TOPIC,
  GROUP_CHAT_LIST,
  GROUP_CHAT_MESSAGES,
  GROUP_CHAT_SETTINGS,
  TABS,
} = RouteConstants.private;

const group = chatScreen[ChatType.DEFAULT];
const getTogether = chatScreen[ChatType.EVENT];
const family = (userId: number) => ({ name: FRIEND_PROFILE, params: { userId } });
const form = { name: EDIT_EVENT, params: { eventId: 3 } };
const settings = { name: GROUP_CHAT_SETTINGS, params: { chatId: 5 } };
const topic = { name: GROUP_CHAT_EDIT_TOPIC, params: { chatId: 5 } };

const Stack = createAppNativeStack();
const Screen = () => null;
const Tabs = () => (
  <Stack.Navigator>
    {[FEED, DIRECTORY, GROUP_CHAT_LIST].map(name => (
      <Stack.Screen key={name} name={name} component={Screen} />
    ))}
  </Stack.Navigator>
);

const school = makeDirectory({ id: 10, isMacroDir: true });
const roses = makeDirectory({ id: 11, parentDir: 10 });
const tulips = makeDirectory({ id: 12, parentDir: 10 });
const club = makeDirectory({ id: 20 });

const { dispatch } = makeStore();
type Place = { name: string; params?: object };

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(BackendService, 'setMetadata').mockResolvedValue(undefined as never);
});

it.each<[string, Place[], () => unknown, string, Place[]]>([
  ['a chat lies over its list', [], () => dispatch(leadToChat(group(5))), GROUP_CHAT_LIST, [group(5)]],
  [
    'and the chat of a tool over the one that it was posted in',
    [],
    () => dispatch(leadToChat(getTogether(3), 5)),
    GROUP_CHAT_LIST,
    [group(5), getTogether(3)],
  ],
  [
    'over an open screen it lies alone',
    [form],
    () => dispatch(leadToChat(getTogether(3), 5)),
    FEED,
    [form, getTogether(3)],
  ],
  [
    'an older screen of the same chat leaves, with its settings',
    [group(5), settings, group(6)],
    () => openChat(group(5)),
    FEED,
    [group(6), group(5)],
  ],
  [
    'from its own settings a chat is returned to',
    [group(6), group(5), settings, topic],
    () => openChat(group(5)),
    FEED,
    [group(6), group(5)],
  ],
  ['a family lies over the directory', [], () => leadToFamily(8), DIRECTORY, [family(8)]],
  ['and over an open screen', [form], () => leadToFamily(8), FEED, [form, family(8)]],
  ['one in view stays', [family(8)], () => pushFriendProfile(8), FEED, [family(8)]],
  ['another lies over it', [family(8)], () => pushFriendProfile(9), FEED, [family(8), family(9)]],
])('%s', (_, open, act_, tab, expected) => {
  render(
    <NavigationContainer
      ref={navigationRef}
      navigationInChildEnabled
      initialState={{ routes: [{ name: TABS }, ...open] }}
    >
      <Stack.Navigator>
        <Stack.Screen name={TABS} component={Tabs} />
        {[
          EDIT_EVENT,
          EVENT_MESSAGES,
          FRIEND_PROFILE,
          GROUP_CHAT_MESSAGES,
          GROUP_CHAT_SETTINGS,
          topic.name,
        ].map(name => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => void act_());

  const [tabs, ...over] = navigationRef.getRootState()!.routes;
  expect(over.map(({ name, params }) => ({ name, params }))).toEqual(expected);
  expect(tabs?.state?.routes.at(-1)?.name ?? FEED).toBe(tab);
});

it.each<[string, Directory, Directory[], expected: Directory | PseudoDirectory]>([
  ['the chosen community stays when it lists the chat', roses, [school, roses, tulips, club], roses],
  ['else all show', club, [school, roses, tulips, club], allDirectories],
  ['or the only school', tulips, [school, roses, tulips], school],
])('beneath a chat, %s', (_, chosen, directories, expected) => {
  const store = makeStore({
    user: makeUser({ id: 1, directories }),
    groupChats: [makeGroupChat({ id: 5, isActive: true, directory: roses.id, membership: { user: 1 } })],
  });
  store.dispatch(AppStateAction.setSelectedDirectory(chosen, true));
  render(
    <NavigationContainer ref={navigationRef} initialState={{ routes: [{ name: TABS }] }}>
      <Stack.Navigator>
        <Stack.Screen name={TABS} component={Tabs} />
        <Stack.Screen name={GROUP_CHAT_MESSAGES} component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => void store.dispatch(leadToChat(group(5))));

  expect(select.selfUser.selectedDirectory(store.getState()).id).toBe(expected.id);
});

it('keeps the screen of a chat that is on top, and tells it what is new', () => {
  render(
    <NavigationContainer ref={navigationRef} initialState={{ routes: [{ name: TABS }, getTogether(3)] }}>
      <Stack.Navigator>
        <Stack.Screen name={TABS} component={Screen} />
        <Stack.Screen name={EVENT_MESSAGES} component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const before = navigationRef.getCurrentRoute();
  act(() => openChat(getTogether(3), { showRSVPSheet: true }));

  expect(navigationRef.getCurrentRoute()).toMatchObject({
    key: before?.key,
    params: { eventId: 3, showRSVPSheet: true },
  });
});

it.each([
  [['tabs', 'messaging'], 'messaging-browse'],
  [['tabs', 'open-to-sheet', 'messaging'], 'messaging-create'],
  [['tabs', 'group-chat-messages', 'messaging'], ''],
  [['messaging', 'tabs'], ''],
])('a get-together entered through %j', (names, flow) => {
  expect(getFlowName(names.map(name => ({ name })))).toBe(flow);
});
