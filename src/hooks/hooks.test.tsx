import { act, renderHook } from '@testing-library/react-native';
import { string } from 'yup';

import { connectivity, type ConnectivityReading } from '../platform/connectivity';
import {
  TimeHook,
  useDidUpdate,
  useErrorDelay,
  useInputHeight,
  useListSearch,
  useNetInfo,
  usePaginate,
  usePrevious,
  useValidator,
} from '.';

jest.mock('../platform/connectivity', () => ({ connectivity: { subscribe: jest.fn() } }));

beforeEach(() => jest.useFakeTimers({ now: new Date('2030-01-01T10:00:30Z') }));
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

it('usePrevious gives the value of the display before', () => {
  const { result, rerender } = renderHook(({ value }: { value: number }) => usePrevious(value), {
    initialProps: { value: 1 },
  });
  const seen = [result.current];

  for (const value of [2, 2, 3]) {
    rerender({ value });
    seen.push(result.current);
  }

  expect(seen).toEqual([undefined, 1, 2, 2]);
});

it('useListSearch leads to the top of what is found', () => {
  const { result } = renderHook(() => useListSearch());
  const scrollToOffset = jest.fn();
  Object.assign(result.current.list, { current: { scrollToOffset } });

  act(() => result.current.setQuery('os'));
  expect(result.current.searched).toBe('os');
  expect(scrollToOffset.mock.calls).toEqual([[{ offset: 0, animated: false }]]);
});

it('useDidUpdate runs for changed inputs only, and cleans up before it runs again', () => {
  const log: string[] = [];
  const { rerender, unmount } = renderHook(
    ({ input }: { input: number }) =>
      useDidUpdate(() => {
        log.push(`run ${input}`);

        return () => void log.push(`end ${input}`);
      }, [input]),
    { initialProps: { input: 1 } },
  );

  rerender({ input: 1 });
  rerender({ input: 2 });
  rerender({ input: 3 });
  unmount();

  expect(log).toEqual(['run 2', 'end 2', 'run 3', 'end 3']);
});

it('useErrorDelay waits two seconds from the first change of an empty field, anew after clearing', async () => {
  const { result } = renderHook(() => useErrorDelay('', jest.fn(), jest.fn(), true));

  result.current.handleChange('a');
  await wait(1000);
  act(() => result.current.handleClear?.());
  // A mask has made two characters of one key.
  act(() => result.current.handleChange('05'));
  await wait(1999);
  expect(result.current.isEligibleToShowError).toBe(false);
  await wait(1);
  expect(result.current.isEligibleToShowError).toBe(true);
});

it('useErrorDelay does not wait for a field that is left, was filled from the start or gets a text at once', () => {
  const { result: filled } = renderHook(() => useErrorDelay('a', jest.fn(), undefined, true));
  const { result: pasted } = renderHook(() => useErrorDelay('', jest.fn(), undefined, true));
  const { result: empty } = renderHook(() => useErrorDelay('', jest.fn(), undefined, true));
  act(() => pasted.current.handleChange('abc'));
  const leave = () => act(() => empty.current.handleBlur());

  expect(filled.current.isEligibleToShowError).toBe(true);
  expect(pasted.current.isEligibleToShowError).toBe(true);
  leave();
  expect(empty.current.isEligibleToShowError).toBe(false);
  empty.current.handleChange('a');
  leave();
  expect(empty.current.isEligibleToShowError).toBe(true);
});

it('useValidator complains two seconds after the first text', async () => {
  const rule = string().min(3, 'Too short');
  const { result, rerender } = renderHook(({ value }: { value: string }) => useValidator(value, rule, true), {
    initialProps: { value: '' },
  });
  const { result: filled } = renderHook(() => useValidator('ab', rule, true));
  await wait(0);
  expect(filled.current.showError).toBe(true);

  await wait(5000);
  expect(result.current.showError).toBe(false);
  rerender({ value: 'ab' });
  await wait(1999);
  expect(result.current.showError).toBe(false);
  await wait(1);
  expect(result.current).toEqual({ showError: true, error: 'Too short' });
  rerender({ value: 'abc' });
  await wait(0);
  expect(result.current.showError).toBe(false);
});

it('useInputHeight grows with its lines, up to three', () => {
  const { result } = renderHook(() => useInputHeight(58));
  const heights = [0, 20.7, 40, 100].map(height => {
    act(() => result.current.handleSizeChange({ nativeEvent: { contentSize: { height } } }));

    return result.current.height;
  });

  expect(heights).toEqual([58, 58, 78, 98]);
});

it('useNetInfo knows the state before', () => {
  let report = (_reading: ConnectivityReading) => {};

  jest.mocked(connectivity.subscribe).mockImplementation(listener => {
    report = listener;

    return { remove: jest.fn() };
  });

  const { result } = renderHook(() => useNetInfo());
  const states = [
    [true, null],
    [true, true],
    [true, false],
  ].map(([isConnected = null, isInternetReachable = null]) => {
    act(() => report({ isConnected, isInternetReachable }));

    return [result.current.prevNetInfoState, result.current.netInfoState];
  });

  expect(states).toEqual([
    [null, null],
    [null, true],
    [true, false],
  ]);
});

it('useTime moves within a second after the full minute, and stands still while it is off', async () => {
  const { result, rerender } = renderHook(
    ({ isEnabled }: { isEnabled: boolean }) => TimeHook.useTime('minutes', isEnabled),
    {
      initialProps: { isEnabled: true },
    },
  );

  expect(result.current).toEqual(new Date('2030-01-01T10:00:00Z'));
  await wait(31_000);
  expect(result.current).toEqual(new Date('2030-01-01T10:01:00Z'));
  rerender({ isEnabled: false });
  await wait(120_000);
  expect(result.current).toEqual(new Date('2030-01-01T10:01:00Z'));
});

it('useByClock keeps one timer for all who ask, and none when nobody does', async () => {
  const askForMinute = () => renderHook(() => TimeHook.useByClock(() => new Date().getMinutes()));
  const rows = [askForMinute(), askForMinute()];
  expect(jest.getTimerCount()).toBe(1);
  rows.forEach(({ unmount }) => unmount());
  expect(jest.getTimerCount()).toBe(0);

  const { result } = askForMinute();
  await wait(31_000);
  expect(result.current).toBe(1);
});

it('usePaginate counts the pages', () => {
  const pages = [{ total: 25 }, { total: 0 }, { total: 25, perPage: 0 }, { total: 25, perPage: 5 }].map(
    options => renderHook(() => usePaginate(options)).result.current.maxPage,
  );

  expect(pages).toEqual([3, 1, 3, 5]);
});
