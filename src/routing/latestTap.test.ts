import { CommonUtil, DeviceEvents, type ModalToggleEvent } from '../utils';
import { latestTap } from './latestTap';

it('shows the spinner for as long as the latest tap loads, and no longer', async () => {
  jest.useFakeTimers();
  let isLoading = false;
  DeviceEvents.addListener<ModalToggleEvent>('modal-toggle-listener', ({ value }) => (isLoading = value));
  const load = (ms: number) => {
    const tap = {};
    latestTap.set(tap);
    latestTap.load(tap, () => CommonUtil.sleep(ms)).catch(console.error);
  };
  const isLoadingAfter = async (ms: number) => {
    await jest.advanceTimersByTimeAsync(ms);
    return isLoading;
  };

  load(5000);
  load(8000);
  expect(await isLoadingAfter(5001)).toBe(true);
  expect(await isLoadingAfter(3000)).toBe(false);

  load(5000);
  latestTap.set({});
  expect(await isLoadingAfter(0)).toBe(false);
  expect(await isLoadingAfter(6000)).toBe(false);
});
