import { isRefusal } from '../../errors';
import { latestTap } from '../../routing';
import type { AppDispatch } from '../../store';
import { reportQuietly } from '../../store/actions';
import { DataFetchService } from '../DataFetchService';
import type { NotificationData } from '../NotificationData';

/** For news that could not be fetched, and that nobody waits for. */
export const reportMissed = (dispatch: AppDispatch) => (error: unknown) => {
  DataFetchService.noteMissed();

  return reportQuietly(dispatch)(error);
};

/** A parent who tapped the notification sees that something is on its way. */
export const loadInView = <Result>(record: NotificationData, load: () => Promise<Result>): Promise<Result> =>
  latestTap.is(record) ? latestTap.load(record, load) : load();

/**
 * Leads to what an event is about, if that exists. What is stored, and was not changed by the event, opens at a tap
 * before it is refreshed.
 */
export const loadAndLead = async <Item>(
  record: NotificationData,
  dispatch: AppDispatch,
  load: () => Promise<Item | null | undefined>,
  leadTo: (item: Item) => Promise<unknown>,
  unchanged?: Item | null | false,
) => {
  if (record.userTappedOnNotification && unchanged) {
    await leadTo(unchanged);
    await load().catch(error => {
      // The parent has it open, and needs to hear only that it is gone.
      if (isRefusal(error)) throw error;
      return reportMissed(dispatch)(error);
    });
    return;
  }

  const item = await loadInView(record, load);
  if (item) await leadTo(item);
};
