import { settings } from '../config/settings';
import { appStateListeners, notificationListeners, standIns } from '../platform/standIns';
import { timeZone } from '../platform/timeZone';
import { updates } from '../platform/updates';
import { LinkingService } from '../routing';
import { AnalyticsService, BackendService } from '../services';
import { BackendInstance } from '../services/backend/client';
import { addPendingMessage, PendingMessageAction } from '../store/actions/PendingMessageAction';
import { makeStore } from '../store/testing/store';
import { Sketch } from '../utils';
import type { ServiceSubscription } from './ServiceSubscription';
import { restartInOtherZone } from './restartInOtherZone';

const { dispatch } = makeStore();
let subscriptions: ServiceSubscription[];
let restart: jest.SpyInstance;
const text = new Sketch();

const goAway = () => appStateListeners.notify('background');
const comeBack = async () => {
  appStateListeners.notify('active');
  await jest.advanceTimersByTimeAsync(2000);
};

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(timeZone, 'isOutdated').mockReturnValue(true);
  restart = jest.spyOn(updates, 'restart').mockResolvedValue();
  subscriptions = await dispatch(restartInOtherZone());
});
afterEach(() => {
  subscriptions.forEach(each => 'remove' in each && each.remove());
  jest.restoreAllMocks();
});

it.each<[what: string, begin: () => () => unknown]>([
  [
    'a text is begun',
    () => {
      text.write({ text: 'Hel' });
      return () => text.write({ text: '' });
    },
  ],
  [
    'a photo waits to be sent',
    () => {
      const id = addPendingMessage(dispatch, { groupChatId: 7 } as never);
      return () => dispatch(PendingMessageAction.groupChatRemoveMessage(id));
    },
  ],
  [
    'a request has no answer',
    () => {
      let fail = (_error: Error) => {};
      BackendInstance.defaults.adapter = () => new Promise((_, reject) => (fail = reject));
      BackendService.sendFeedback('Hi', 1).catch(() => {});
      return () => fail(new Error('refused'));
    },
  ],
])('restarts once on a return in another time zone, but not while %s', async (_, begin) => {
  goAway();
  const end = begin();
  await comeBack();
  expect(restart).not.toHaveBeenCalled();

  end();
  await jest.advanceTimersByTimeAsync(2000);
  expect(restart).toHaveBeenCalledTimes(1);
});

it('leaves whoever returns by an alert where it leads, until the next return', async () => {
  goAway();
  notificationListeners.notify({ data: {} });
  await comeBack();
  expect(restart).not.toHaveBeenCalled();

  goAway();
  await comeBack();
  expect(restart).toHaveBeenCalledTimes(1);
});

it('does not follow the link again that had opened the app', async () => {
  standIns.linkAtStart = `${settings.developmentBackend}/v4/directory`;
  const follow = jest.spyOn(AnalyticsService, 'track');
  goAway();
  await comeBack();

  await dispatch(LinkingService.initialize());
  await jest.advanceTimersByTimeAsync(0);
  expect(follow).not.toHaveBeenCalled();
});
