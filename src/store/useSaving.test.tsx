import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { makeStore } from './testing/store';
import { useSaving } from './useSaving';

it('runs one save at a time under the spinner, and another after a failure', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  const store = makeStore();
  const { result } = renderHook(() => useSaving(), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });
  const run = jest.fn().mockRejectedValueOnce(new Error('Refused')).mockResolvedValue(undefined);
  const pressTwice = async () => {
    const outcomes = Promise.all([
      result.current.saveUnderSpinner(run),
      result.current.saveUnderSpinner(run),
    ]);
    await jest.runAllTimersAsync();
    return outcomes;
  };

  expect(await pressTwice()).toEqual([false, false]);
  expect(await pressTwice()).toEqual([true, false]);
  expect(run).toHaveBeenCalledTimes(2);
});
