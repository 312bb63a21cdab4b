import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';

import { RouteConstants } from '../constants';
import { createAppNativeStack } from './createAppNativeStack';
import { navigationRef } from './navigationRef';
import { openNearestScreen } from './openNearestScreen';

const { DIRECTORY, EVENT_MESSAGES, FEED, FRIEND_PROFILE, GROUP_CHAT_LIST } = RouteConstants.private;
const Stack = createAppNativeStack();
const Page = () => null;

it('leads to the nearest tab while a screen does not exist', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  render(
    <NavigationContainer ref={navigationRef} onUnhandledAction={openNearestScreen}>
      <Stack.Navigator>
        {[FEED, DIRECTORY, GROUP_CHAT_LIST].map(name => (
          <Stack.Screen key={name} name={name} component={Page} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );

  const open = (name: string) => {
    act(() => navigationRef.dispatch({ type: 'PUSH', payload: { name } }));

    return navigationRef.getCurrentRoute()?.name;
  };

  expect(open(EVENT_MESSAGES)).toBe(GROUP_CHAT_LIST);
  expect(open(FRIEND_PROFILE)).toBe(DIRECTORY);
  expect(open('unheard-of')).toBe(DIRECTORY);
});
