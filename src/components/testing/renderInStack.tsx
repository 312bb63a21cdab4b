import { NavigationContainer } from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';

import { createAppNativeStack, navigationRef } from '../../routing';
import { makeStore } from '../../store/testing/store';
import type { RootState } from '../../store/types';

const Stack = createAppNativeStack();
const Home = () => null;

/** Opens a whole screen above another one, in a real stack and with a store of its own. */
export const renderInStack = (Screen: ComponentType, slices?: Partial<RootState>, params?: object) => {
  const store = makeStore(slices);

  render(
    <Provider store={store}>
      <IntlProvider locale="en">
        <NavigationContainer
          ref={navigationRef}
          initialState={{ routes: [{ name: 'home' }, { name: 'screen', params }] }}
        >
          <Stack.Navigator>
            <Stack.Screen name="home" component={Home} />
            <Stack.Screen name="screen" component={Screen} />
          </Stack.Navigator>
        </NavigationContainer>
      </IntlProvider>
    </Provider>,
  );

  return store;
};

export const isScreenOpen = () => navigationRef.getRootState()?.routes.length === 2;
