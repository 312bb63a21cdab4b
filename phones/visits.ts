import { screen } from '@testing-library/react-native/pure';

import { HalfSheetsManager, navigationRef } from '../src/routing';
import { CommonUtil } from '../src/utils';
import { expectNoFaults, runApp, until } from './app';

/** One screen or sheet: how it is opened, and a text by which it is known. */
export type Visit = [name: string, open: () => unknown, shows: string | RegExp];

/** Lets the effects and the first requests of a new screen finish. */
const SETTLING_TIME_MS = 300;

/** On iOS a text that can be selected is a field. */
const countShown = (text: string | RegExp) =>
  screen.queryAllByText(text).length || screen.queryAllByDisplayValue(text).length;

/** Opens each from the route on which the family with this number lands. */
export const visitAll = (number: string, landing: string, visits: Visit[]) => {
  runApp(number);

  beforeAll(() => until(() => expect(navigationRef.current?.getCurrentRoute()?.name).toBe(landing)));

  it.each(visits)('opens %s', async (_name, open, shows) => {
    const before = navigationRef.getRootState();

    try {
      open();
      await until(() => expect(countShown(shows)).toBeGreaterThan(0));
      await CommonUtil.sleep(SETTLING_TIME_MS);
    } finally {
      // Also when the text never came: a fault tells more about why.
      expectNoFaults();
      await HalfSheetsManager.hideAll();
      navigationRef.resetRoot(before);
    }
  });
};
