/*
 * Checks who hears of it when the sheet is closed with its own button. The press marks the sheet
 * as dismissed and hides it, and its close handler then calls the listeners.
 */
import { act } from '@testing-library/react-native';

import { press, renderOnScreen } from '../testing/renderOnScreen';
import { NUXSheet } from './NUXSheet';

jest.mock('../../store/store', () => ({}));
// Loaded inside the factory, because Jest hoists `jest.mock` above the imports.
jest.mock('react-native-actions-sheet', () => jest.requireActual('../testing/instantSheets').instantSheets);

/**
 * The async `act` lets the closing settle before anything is counted.
 */
const dismiss = async (onDismiss: () => void, onTabOutside: () => void) => {
  renderOnScreen(<NUXSheet isVisible title="Welcome" info="A hint" {...{ onDismiss, onTabOutside }} />);
  await act(async () => press('Got it'));
};

it('tells both listeners of a dismissal', async () => {
  const listeners = [jest.fn(), jest.fn()] as const;
  await dismiss(...listeners);

  expect(listeners.map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

// The sheet gathers its listeners in a Set, so one function passed twice stays a single entry.
it('tells one that listens to both only once', async () => {
  const listener = jest.fn();
  await dismiss(listener, listener);

  expect(listener).toHaveBeenCalledTimes(1);
});
