/*
 * Checks how long the spinner stays up, and the throttle, on a fake clock. `GlobalSpinner` draws
 * nothing itself: it sends an event through `ModalManager`, and the listener here keeps the latest
 * value in `isShown`.
 */
import { DeviceEvents } from './DeviceEvents';
import { GlobalSpinner } from './GlobalSpinner';
import type { ModalToggleEvent } from './ModalManager';
import { throttle } from './throttle';

let isShown = false;
let subscription: { remove: () => void };

beforeEach(() => {
  jest.useFakeTimers();
  subscription = DeviceEvents.addListener<ModalToggleEvent>('modal-toggle-listener', ({ value }) => {
    isShown = value;
  });
});

afterEach(() => {
  // The channels outlive a test, so without this the listeners would pile up.
  subscription.remove();
  jest.useRealTimers();
});

const after = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds));

it.each([
  [300, 2000],
  [2500, 2500],
])('after a request of %i ms the spinner goes at %i ms', async (duration, end) => {
  const wrapped = GlobalSpinner.wrap(() => after(duration));

  // The async form also lets promise callbacks run between timers; `wrap` needs them to reach its
  // `hide`.
  await jest.advanceTimersByTimeAsync(end - 1);
  expect(isShown).toBe(true);
  await jest.advanceTimersByTimeAsync(1);
  expect(isShown).toBe(false);
  await wrapped;
});

it('passes a failure on only after the spinner is gone', async () => {
  // Reads `isShown` at the moment the rejection arrives, which shows that hiding came first.
  const outcome = GlobalSpinner.wrap(() => Promise.reject(new Error('refused'))).catch(() => isShown);

  await jest.advanceTimersByTimeAsync(2000);
  await expect(outcome).resolves.toBe(false);
});

it('throttles to the first call of each second', () => {
  const press = jest.fn((time: number) => time);
  const throttled = throttle(press);
  // The calls fall at 0, 400, 999 and 1100 ms; those within the first second get its result again.
  const results = [0, 400, 599, 101].map((pause, index) => {
    jest.advanceTimersByTime(pause);
    return throttled(index);
  });

  expect(results).toEqual([0, 0, 0, 3]);
  expect(press).toHaveBeenCalledTimes(2);
});
