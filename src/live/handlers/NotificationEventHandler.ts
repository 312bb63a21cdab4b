import type { AppDispatch, RootState } from '../../store';
import type { NotificationData } from '../NotificationData';

/** Resolves once its work is done; rejects with what it can't deal with itself. */
export type NotificationEventHandler = (
  record: NotificationData,
  dispatch: AppDispatch,
  getState: () => RootState,
) => Promise<void>;
