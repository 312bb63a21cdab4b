// The library's usual entry would unmount the app after each test.
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native/pure';
import { createElement, type ComponentType } from 'react';
import { AppRegistry } from 'react-native';

import { UserServices } from '../src/live';
import { crashReporter } from '../src/platform/crashReporter';
import { keyValueStore } from '../src/platform/keyValueStore';
import { KeychainService } from '../src/services';
import { store } from '../src/store';
import { CommonUtil } from '../src/utils';
import { startBackend, tokenOf } from './backend';

type Drawn = ReturnType<typeof screen.toJSON> | string;

const textHosts = ['Text', 'TextInput', 'RNSVGText', 'RNSVGTSpan'];

/** A phone throws at such a text; this renderer would let it pass. */
const textsOutsideText = (node: Drawn): string[] => {
  if (typeof node === 'string') {
    return node ? [`Text outside <Text>: "${node}"`] : [];
  }

  if (Array.isArray(node)) {
    return node.flatMap(textsOutsideText);
  }

  return !node || textHosts.includes(node.type) ? [] : (node.children ?? []).flatMap(textsOutsideText);
};

/** Waits for the running app. Looking through all that it draws is dear, so this looks seldom. */
export const until = <Result>(check: () => Result) => waitFor(check, { interval: 250, timeout: 30_000 });

/** Of several with that name, the last one drawn lies on top. */
export const press = async (name: string | RegExp, role: 'button' | 'tab' = 'button') =>
  fireEvent.press((await until(() => screen.getAllByRole(role, { name, disabled: false }))).at(-1)!);

let faults: unknown[] = [];

/** Fails on whatever was thrown or reported since the last call, and on what is drawn wrongly now. */
export const expectNoFaults = () => {
  const found = [...faults, ...textsOutsideText(screen.toJSON())];
  faults = [];

  expect(
    found.map(fault => (fault instanceof Error ? fault.stack?.split('\n', 6).join('\n') : fault)),
  ).toEqual([]);
};

const watchForFaults = () => {
  const keep = (fault: unknown) => void faults.push(fault);

  jest.spyOn(crashReporter, 'captureException').mockImplementation(keep);
  jest.spyOn(crashReporter, 'captureMessage').mockImplementation(keep);
  jest.spyOn(console, 'error').mockImplementation((...words) => keep(words.join(' ')));
  jest.spyOn(console, 'debug').mockImplementation(() => {});
  jest.spyOn(console, 'info').mockImplementation(() => {});
};

let App: ComponentType;

/** As Android may do with a new activity: the old one's app goes only once the new one's stands. */
export const startAnew = () => {
  const { unmount } = screen;
  render(createElement(App));
  unmount();
};

/** Starts the real `index.js` once for the tests of a file; with a number, on a phone that holds its token. */
export const runApp = (signedInNumber?: string) => {
  let stopBackend: () => void;

  beforeAll(async () => {
    stopBackend = await startBackend();
    watchForFaults();

    if (signedInNumber) {
      await KeychainService.setAccessToken(await tokenOf(signedInNumber));
      // The app has run there before, or an iPhone would forget the token.
      await keyValueStore.setMany([
        ['persist:root', '["_persist"]'],
        ['persist:root/_persist', '{"version":10}'],
      ]);
    }

    const register = jest.spyOn(AppRegistry, 'registerComponent');
    jest.requireActual('../index.js');
    App = register.mock.calls[0]![1]();
    render(createElement(App));
    // The app lives on real timers and a real network from here on.
    Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  });

  afterEach(expectNoFaults);

  afterAll(async () => {
    // Or the websocket would go on calling a backend that is gone.
    await store.dispatch(UserServices.stop());
    screen.unmount();
    // What the screens send as they close still needs its answer.
    await CommonUtil.sleep(1000);
    stopBackend();
  });
};
