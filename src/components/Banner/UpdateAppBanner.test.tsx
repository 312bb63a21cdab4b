import { fireEvent, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';

import { appConfig } from '../../config';
import { PlatformService } from '../../services';
import { makeStore } from '../../store/testing/store';
import { UpdateAppBanner } from './UpdateAppBanner';

jest.mock('../../store/store', () => ({}));

const show = (version?: string, build?: number) => {
  const { appState } = makeStore().getState();
  const store = makeStore({
    appState: { ...appState, latestTestFlightVersionNumber: version, latestTestFlightBuildNumber: build },
  });

  render(
    <Provider store={store}>
      <IntlProvider locale="en">
        <UpdateAppBanner />
      </IntlProvider>
    </Provider>,
  );
};

beforeEach(() => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  jest.spyOn(Platform, 'isTesting', 'get').mockReturnValue(false);
  jest.replaceProperty(appConfig, 'AppInfo', { ...appConfig.AppInfo, version: '2.4.0', build: 311 });
});

afterEach(() => jest.restoreAllMocks());

it.each([
  ['2.4.0', 312, true],
  ['2.5.0', 1, true],
  ['2.4.0', 311, false],
  ['2.3.9', 400, false],
  ['soon', 400, false],
  [undefined, undefined, false],
])('with %s build %s in the store, the app 2.4.0 build 311 is blocked: %s', (version, build, isBlocked) => {
  show(version, build);

  expect(!!screen.queryByText('Update available')).toBe(isBlocked);
});

it('leads to the store', () => {
  const goToAppStore = jest.spyOn(PlatformService, 'goToAppStore').mockResolvedValue();
  show('2.5.0', 1);

  fireEvent.press(screen.getByRole('button', { name: 'Update now' }));

  expect(goToAppStore).toHaveBeenCalledTimes(1);
});
