import { fireEvent, screen, within } from '@testing-library/react-native/pure';
import type * as notifications from 'expo-notifications';
import {
  DeviceEventEmitter,
  Keyboard,
  Platform,
  ScrollView,
  StatusBar,
  StyleSheet,
  View,
} from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type share from 'react-native-share';

import { expo } from '../app.json';
import { RouteConstants } from '../src/constants';
import { navigationRef } from '../src/routing';
import { BackendInstance } from '../src/services/backend/client';
import { store } from '../src/store';
import { select } from '../src/store/selectors';
import { press, runApp, startAnew, until } from './app';
import { code, post, tokenOf } from './backend';
import { chatId, directoryId } from './sample';
import { goTo } from './visits';

const { INVITE_FAMILIES_YOURSELF } = RouteConstants.private;

/** Android makes the code's field twice, so the text goes in until it stays. */
const type = (label: string, text: string) =>
  until(() => {
    fireEvent.changeText(screen.getByLabelText(label), text);
    screen.getByDisplayValue(text);
  });

const onAndroid = Platform.OS === 'android' ? it : () => {};
const setChannel = jest.spyOn(
  jest.requireMock<typeof notifications>('expo-notifications'),
  'setNotificationChannelAsync',
);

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
  await press('Next');
  await type('SMS code', code);
  await press('Next');

  await until(() => expect(screen.getByRole('tab', { name: 'Profile' })).toBeTruthy());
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
  const timeline = screen
    .UNSAFE_getAllByType(ScrollView)
    .find(({ props }) => props.maintainVisibleContentPosition)!.instance as ScrollView & { offset: number };
  // The list may still be about to follow the last post.
  await until(() => {
    const { offset } = timeline;
    timeline.scrollTo({ y: 500, animated: false });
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
  const spaceBelowComposer = () => {
    let space = 0;
    for (let view = screen.getByLabelText('Message').parent; view; view = view.parent) {
      if (typeof view.type === 'string') space += StyleSheet.flatten(view.props.style)?.paddingBottom ?? 0;
    }
    return space;
  };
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
  expect(await screen.findByLabelText('Photo 3 of 7')).toBeTruthy();
  expect(closeKeyboard).toHaveBeenCalled();
  fireEvent.press(screen.getByLabelText('Close photo'));

  await press('Add to chat');
  expect(await screen.findByText('Add a file')).toBeTruthy();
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

onAndroid('opens a chat after the activity has started anew', async () => {
  startAnew();
  await press('Chats', 'tab');
  await press('Garden crew');

  await until(() => expect(screen.getByLabelText('Message')).toBeTruthy());
});
