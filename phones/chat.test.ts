import { fireEvent, screen, within } from '@testing-library/react-native/pure';
import { Image } from 'expo-image';
import type * as notifications from 'expo-notifications';
import {
  AppState,
  DeviceEventEmitter,
  Keyboard,
  Platform,
  ScrollView,
  StatusBar,
  StyleSheet,
  View,
} from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import type * as permissions from 'react-native-permissions';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type share from 'react-native-share';

import { expo } from '../app.json';
import { RouteConstants } from '../src/constants';
import { navigationRef } from '../src/routing';
import { BackendInstance } from '../src/services/backend/client';
import { store } from '../src/store';
import { select } from '../src/store/selectors';
import { CommonUtil } from '../src/utils';
import { press, runApp, startAnew, until } from './app';
import { code, post, tokenOf } from './backend';
import { chatId, directoryId } from './sample';
import { goTo } from './visits';

const { INVITE_CONTACT, INVITE_FAMILIES_YOURSELF } = RouteConstants.private;

/** Android makes the code's field twice, so the text goes in until it stays. */
const type = (label: string, text: string) =>
  until(() => {
    fireEvent.changeText(screen.getByLabelText(label), text);
    screen.getByDisplayValue(text);
  });

/** What all that holds a view keeps free beneath it. */
const spaceBelow = (held: ReturnType<typeof screen.getByLabelText>) => {
  let space = 0;
  for (let view = held.parent; view; view = view.parent) {
    const { paddingBottom = 0, bottom = 0 } = StyleSheet.flatten(view.props.style) ?? {};
    if (typeof view.type === 'string') space += paddingBottom + bottom;
  }

  return space;
};

const isAndroid = Platform.OS === 'android';
const onAndroid = isAndroid ? it : () => {};
const setChannel = jest.spyOn(
  jest.requireMock<typeof notifications>('expo-notifications'),
  'setNotificationChannelAsync',
);

const prefetch = jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
/** The pictures that an iPhone has kept since the last time. */
const isKept = (url: string) => url.endsWith('_hexagon');
jest
  .spyOn(Image, 'getCachePathAsync')
  .mockImplementation(async url => (isKept(url) ? '/cache/picture' : null));

const refreshed = () => select.appState.lastTimeForegroundingRefreshHappened(store.getState());
const comeBack = async () => {
  const before = refreshed();
  for (const state of ['background', 'active'] as const) {
    AppState.currentState = state;
    DeviceEventEmitter.emit('app change', state);
    // Drawn one after the other, or nothing would have changed.
    await CommonUtil.sleep(100);
  }
  await until(() => expect(refreshed()).not.toBe(before));
};

jest.mocked(useSafeAreaInsets).mockReturnValue({ top: 24, right: 0, bottom: 48, left: 0 });
runApp();

it('asks for dark signs in the status bar', async () => {
  const statusBar = await until(() => screen.UNSAFE_getByType(StatusBar));

  expect(statusBar.props.barStyle).toBe('dark-content');
});

it('gives the window of the country picker a gesture root of its own', async () => {
  await press('Country code +1');
  const picker = await until(() => screen.UNSAFE_getByProps({ visible: true, animationType: 'slide' }));

  expect(within(picker.findByType(GestureHandlerRootView)).getByText('Choose a country')).toBeTruthy();
  fireEvent(picker, 'requestClose');
});

it('starts and signs a parent in', async () => {
  await type('Mobile number', '(200) 300-0001');
  DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300 } });
  await press('Next');
  await type('SMS code', code);
  // Android's has stayed up, and tells the new screen nothing.
  const spaceBelowNext = () => spaceBelow(screen.getAllByRole('button', { name: 'Next' }).at(-1)!);
  const withKeyboard = spaceBelowNext();
  DeviceEventEmitter.emit('keyboardDidHide', {});
  if (isAndroid) await until(() => expect(spaceBelowNext()).toBe(withKeyboard - 300));
  await press('Next');

  await until(() => expect(screen.getByRole('tab', { name: 'Profile' })).toBeTruthy());
});

it('loads the pictures of the families once, and on an iPhone none that it has', async () => {
  await until(() => expect(prefetch).toHaveBeenCalled());
  const loaded = prefetch.mock.calls.flatMap(([urls]) => urls);
  expect(loaded.some(isKept)).toBe(isAndroid);
  prefetch.mockClear();
  await comeBack();

  expect(prefetch).not.toHaveBeenCalled();
});

it('asks once when the server does not answer', async () => {
  const { nodeFetch } = globalThis;
  const isSilent = (url: unknown) => String(url).endsWith('/silent');
  const ask = jest
    .spyOn(globalThis, 'nodeFetch')
    .mockImplementation((url, init) => (isSilent(url) ? new Promise(() => {}) : nodeFetch(url, init)));

  await expect(BackendInstance.get('silent', { timeout: 100 })).rejects.toMatchObject({
    code: 'ECONNABORTED',
  });
  expect(ask.mock.calls.filter(([url]) => isSilent(url))).toHaveLength(1);
  ask.mockRestore();
});

it('opens a chat, sends a text and receives one', async () => {
  await press('Chats', 'tab');
  await press('Garden crew');
  await press('Got it');
  await type('Message', 'We bring the spades');
  await press('Send');

  await until(() =>
    expect(select.groupChats.byId(store.getState(), chatId('Garden crew'))?.posts).toContainEqual(
      expect.objectContaining({ text: 'We bring the spades' }),
    ),
  );

  await post(
    `corvane/group_chats/${chatId('Garden crew')}/create_post`,
    { text: 'And we the seeds' },
    await tokenOf('(200) 300-0002'),
  );

  await until(() => expect(screen.getByText('And we the seeds')).toBeTruthy());
});

it('follows the newest post, and stays with whoever reads back until they write', async () => {
  const list = screen
    .UNSAFE_getAllByType(ScrollView)
    .find(({ props }) => props.maintainVisibleContentPosition)!;
  const timeline = list.instance as ScrollView & { offset: number };
  // The list may still be about to follow the last post.
  await until(() => {
    const { offset } = timeline;
    // One that is still to be carried out when the post comes would undo how the list keeps its place.
    if (offset !== 500) {
      fireEvent(list, 'scrollBeginDrag');
      timeline.scrollTo({ y: 500, animated: false });
    }
    expect(offset).toBe(500);
  });

  await post(
    `corvane/group_chats/${chatId('Garden crew')}/create_post`,
    { text: 'Beans, too' },
    await tokenOf('(200) 300-0002'),
  );
  await until(() => expect(timeline.offset).toBe(600));

  await type('Message', 'Peas, too');
  await press('Send');
  await until(() => expect(timeline.offset).toBe(0));
});

onAndroid('keeps the composer above a keyboard that stands on the navigation bar', async () => {
  const spaceBelowComposer = () => spaceBelow(screen.getByLabelText('Message'));
  const withoutKeyboard = spaceBelowComposer();

  DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300 } });

  await until(() => expect(spaceBelowComposer()).toBe(withoutKeyboard + 300));
  DeviceEventEmitter.emit('keyboardDidHide', {});
});

onAndroid('has made the channel in which notifications sound', async () => {
  await until(() => expect(setChannel).toHaveBeenCalled());
  const [defaultChannel, { sound }] = setChannel.mock.calls[0]!;

  expect(expo.plugins).toContainEqual([
    'expo-notifications',
    expect.objectContaining({ defaultChannel, sounds: [`./src/assets/sounds/${sound}`] }),
  ]);
});

it('shows the photos of that chat in the viewer, and what can be added to it', async () => {
  // Nothing has a place here.
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation(answer => (answer as (...frame: number[]) => void)(0, 0, 9, 9));
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss');
  await press('View photo 3 of 7');
  await until(() => screen.getByLabelText('Photo 3 of 7'));
  expect(closeKeyboard).toHaveBeenCalled();
  fireEvent.press(screen.getByLabelText('Close photo'));

  await press('Add to chat');
  await until(() => screen.getByText('Add a file'));
  // An iPhone's screen reader sends this, and no touch.
  fireEvent(screen.getByLabelText('Hide sheet'), 'accessibilityTap');
  await until(() => expect(screen.queryByText('Add a file')).toBeNull());
});

it('ends an invitation once its link was shared, and not when the share sheet is just closed', async () => {
  const open = jest.spyOn(jest.requireMock<typeof share>('react-native-share'), 'open');
  const isInviting = () => navigationRef.getCurrentRoute()?.name === INVITE_FAMILIES_YOURSELF;
  goTo(INVITE_FAMILIES_YOURSELF, { directoryId: directoryId('Sunflowers') });
  await press('Invite via link');

  await press('Share link');
  await until(() => expect(open).toHaveBeenCalledTimes(1));
  expect(isInviting()).toBe(true);

  open.mockResolvedValue({ success: true, message: 'OK' });
  await until(async () => {
    await press('Share link');
    expect(open).toHaveBeenCalledTimes(2);
  });
  await until(() => expect(isInviting()).toBe(false));
});

onAndroid('leads to the settings for as long as the system asks no more for the contacts', async () => {
  const native = jest.requireMock<typeof permissions>('react-native-permissions');
  const check = jest.spyOn(native, 'check').mockResolvedValue('denied');
  jest.spyOn(native, 'request').mockResolvedValue('blocked');
  await comeBack();
  goTo(INVITE_CONTACT, { directoryId: directoryId('Sunflowers') });
  await press('Enable contacts');
  await until(() => expect(screen.getByText('Go to Settings')).toBeTruthy());

  // The question was a window of the system.
  check.mockClear();
  await comeBack();
  expect(check).toHaveBeenCalled();
  expect(screen.getByText('Go to Settings')).toBeTruthy();
});

onAndroid('opens a chat after the activity has started anew', async () => {
  startAnew();
  await press('Chats', 'tab');
  await press('Garden crew');

  await until(() => expect(screen.getByLabelText('Message')).toBeTruthy());
});
