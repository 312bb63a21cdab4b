import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';

import { makeStore } from '../../store/testing/store';
import type { RootState } from '../../store/types';

/** Draws a piece of the kit as a screen would, with a store of its own and a navigation that only listens. */
export const renderOnScreen = (element: ReactElement, slices?: Partial<RootState>) => {
  const store = makeStore(slices);
  const navigation = {
    navigate: jest.fn(),
    goBack: jest.fn(),
    isFocused: jest.fn(() => true),
    addListener: () => () => {},
  };

  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <IntlProvider locale="en">
        <NavigationContext value={navigation as unknown as NavigationProp<ParamListBase>}>
          {children}
        </NavigationContext>
      </IntlProvider>
    </Provider>
  );
  render(element, { wrapper });

  return { store, navigation };
};

export const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
