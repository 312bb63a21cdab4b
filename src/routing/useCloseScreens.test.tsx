import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { createContext, use, useEffect } from 'react';

import { createAppNativeStack } from './createAppNativeStack';
import { useGuard } from './guards';
import { useCloseScreens } from './useCloseScreens';

jest.mock('../store/store', () => ({}));

const Stack = createAppNativeStack();
const ref = createNavigationContainerRef<ParamListBase>();
const HasChat = createContext(true);
const names = ['tabs', 'list', 'chat', 'settings', 'profile'];
const onClose = jest.fn<void, [(count: number) => void]>();

const Plain = () => null;
const Chat = () => {
  useGuard(use(HasChat));
  return null;
};
const Settings = () => {
  const close = useCloseScreens();
  useEffect(() => onClose(close), [close]);
  return <Chat />;
};

const app = (hasChat: boolean) => (
  <HasChat value={hasChat}>
    <NavigationContainer ref={ref} initialState={{ routes: names.map(name => ({ name })) }}>
      <Stack.Navigator>
        {names.map(name => (
          <Stack.Screen
            key={name}
            name={name}
            component={{ chat: Chat, settings: Settings }[name] ?? Plain}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  </HasChat>
);

const open = () => ref.getRootState()?.routes.map(({ name }) => name);

it('takes away the screens of a record that is gone, not those above them', () => {
  render(app(true)).rerender(app(false));

  expect(open()).toEqual(['tabs', 'list', 'profile']);
});

it('closes a screen and the one beneath it only once', () => {
  render(app(true));
  const [close] = onClose.mock.lastCall!;
  act(() => close(2));
  act(() => close(2));

  expect(open()).toEqual(['tabs', 'list', 'profile']);
});

it('takes a whole flow away with its first step, and not what lies above the flow', () => {
  const Flow = () => (
    <Stack.Navigator>
      <Stack.Screen name="first" component={Chat} />
      <Stack.Screen name="second" component={Plain} />
    </Stack.Navigator>
  );
  const flow = { name: 'flow', state: { routes: [{ name: 'first' }, { name: 'second' }] } };
  const withFlow = (hasChat: boolean) => (
    <HasChat value={hasChat}>
      <NavigationContainer ref={ref} initialState={{ routes: [{ name: 'tabs' }, flow, { name: 'profile' }] }}>
        <Stack.Navigator>
          <Stack.Screen name="tabs" component={Plain} />
          <Stack.Screen name="flow" component={Flow} />
          <Stack.Screen name="profile" component={Plain} />
        </Stack.Navigator>
      </NavigationContainer>
    </HasChat>
  );
  render(withFlow(true)).rerender(withFlow(false));

  expect(open()).toEqual(['tabs', 'profile']);
});
