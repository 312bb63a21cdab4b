import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, TextInput } from 'react-native';

import { SheetRegistry } from '../../routing';
import { createBottomBarNavigator } from './createBottomBarNavigator';

jest.mock('../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const Tabs = createBottomBarNavigator();
const ref = createNavigationContainerRef();

const Page = () => {
  const [text, setText] = useState('');

  return <TextInput accessibilityLabel="Note" value={text} onChangeText={setText} />;
};

const Nothing = () => null;

const show = (badgeCount = 0) =>
  render(
    <NavigationContainer ref={ref}>
      <Tabs.Navigator>
        <Tabs.Screen
          name="feed"
          component={Page}
          options={{ tabBarLabel: 'Feed', tabBarIcon: () => <Text /> }}
        />
        <Tabs.Screen name="plus-button-fake-tab" component={Nothing} options={{ tabBarLabel: 'Create' }} />
        <Tabs.Screen name="chats" component={Page} options={{ tabBarLabel: 'Chats', badgeCount }} />
      </Tabs.Navigator>
    </NavigationContainer>,
  );

it('keeps every page as it was left, and only the focused one within reach', () => {
  show();
  fireEvent.changeText(screen.getByLabelText('Note'), 'milk');
  fireEvent.press(screen.getByRole('tab', { name: 'Chats' }));

  expect(ref.getCurrentRoute()?.name).toBe('chats');
  expect(screen.getByLabelText('Note').props.value).toBe('');

  fireEvent.press(screen.getByRole('tab', { name: 'Feed' }));

  expect(screen.getByLabelText('Note').props.value).toBe('milk');
});

it('draws the focused page first, and the others right after', async () => {
  jest.useFakeTimers();
  show();
  const pages = () => screen.getAllByLabelText('Note', { includeHiddenElements: true });

  expect(pages()).toHaveLength(1);
  await waitFor(() => expect(pages()).toHaveLength(2));
  jest.useRealTimers();
});

it('opens the share sheet with the plus button and stays on the tab', () => {
  const open = jest.spyOn(SheetRegistry, 'show').mockResolvedValue(undefined);
  show();
  fireEvent.press(screen.getByRole('button', { name: 'Create' }));

  expect(open).toHaveBeenCalledWith('share_sheet', { isGlobalPlusBtn: true });
  expect(ref.getCurrentRoute()?.name).toBe('feed');
});

it.each([
  [0, undefined],
  [9, '9'],
  [10, '9+'],
])('shows %i as %s', (count, text) => {
  show(count);

  expect(screen.getByRole('tab', { name: 'Chats' }).props.accessibilityHint).toBe(text);
  expect(screen.queryByText(text ?? '0')).toEqual(text ? expect.anything() : null);
});
