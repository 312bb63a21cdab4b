import { LinkingService } from '../routing';
import type { AppThunk } from '../store';
import { reportQuietly } from '../store/actions';
import { DataFetchService } from './DataFetchService';
import { NotificationService } from './NotificationService';
import { restartInOtherZone } from './restartInOtherZone';
import type { ServiceSubscription } from './ServiceSubscription';
import { WebsocketService } from './WebsocketService';

type Service = () => AppThunk<Promise<ServiceSubscription[]>>;

/** In the order in which they start. */
const services: Service[] = [
  () => NotificationService.initialize(),
  () => DataFetchService.fetchData(),
  () => LinkingService.initialize(),
  () => WebsocketService.start(),
  restartInOtherZone,
];

const end = (subscription: ServiceSubscription) =>
  'unsubscribe' in subscription ? subscription.unsubscribe() : subscription.remove();

/** What keeps a signed-in user's app current in the background. */
export const UserServices = {
  isRunning: false,
  subscriptions: [] as ServiceSubscription[],

  /** One service that fails is reported and holds up none of the others. */
  start: (): AppThunk<Promise<void>> => async dispatch => {
    if (UserServices.isRunning) return;

    UserServices.isRunning = true;
    // This list stands for this start: a stop puts another in its place, and so may the next user's start.
    const kept: ServiceSubscription[] = [];
    UserServices.subscriptions = kept;

    for (const service of services) {
      const started = await dispatch(service()).catch(async error => {
        await reportQuietly(dispatch)(error);

        return [];
      });

      if (UserServices.subscriptions !== kept) {
        // Signed out while this service was starting; the earlier ones have been ended.
        started.forEach(end);
        return;
      }

      kept.push(...started);
    }
  },

  stop: (): AppThunk<Promise<void>> => async () => {
    const { subscriptions } = UserServices;

    UserServices.subscriptions = [];
    UserServices.isRunning = false;
    subscriptions.forEach(end);
  },
};
