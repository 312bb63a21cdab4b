import { act, renderHook } from '@testing-library/react-native';

import { useFade } from './useFade';

it.each([
  ['a hidden value in', true, 1],
  ['a visible value out', false, 0],
])('fades %s by itself', async (_, startHidden, end) => {
  jest.useFakeTimers();
  const { result } = renderHook(() => useFade(500, 0, startHidden, true));

  await act(() => jest.advanceTimersByTimeAsync(600));

  expect(result.current[0].get()).toBe(end);
});
