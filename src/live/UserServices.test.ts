import { LinkingService } from '../routing';
import type { AppThunk } from '../store';
import { makeStore } from '../store/testing/store';
import { DataFetchService } from './DataFetchService';
import { NotificationService } from './NotificationService';
import type { ServiceSubscription } from './ServiceSubscription';
import { UserServices } from './UserServices';
import { WebsocketService } from './WebsocketService';

jest.mock('./restartInOtherZone', () => ({ restartInOtherZone: () => async () => [] }));
jest.mock('../routing', () => ({ LinkingService: { initialize: jest.fn() } }));

const { dispatch } = makeStore();
const start = () => dispatch(UserServices.start());
const stop = () => dispatch(UserServices.stop());

let steps: string[];

type Start = () => AppThunk<Promise<ServiceSubscription[]>>;

const service =
  (name: string, settle: () => Promise<unknown> = async () => undefined): Start =>
  () =>
  async () => {
    steps.push(`start ${name}`);
    await settle();

    return [{ remove: () => steps.push(`end ${name}`) }];
  };

beforeEach(() => {
  steps = [];
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(NotificationService, 'initialize').mockImplementation(service('push'));
  jest.spyOn(DataFetchService, 'fetchData').mockImplementation(service('refresh'));
  jest.spyOn(LinkingService, 'initialize').mockImplementation(service('links') as never);
  jest.spyOn(WebsocketService, 'start').mockImplementation(service('socket'));
});
afterEach(async () => {
  await stop();
  jest.restoreAllMocks();
});

it('starts all four once, in order, and ends them all', async () => {
  await Promise.all([start(), start()]);
  expect(steps).toEqual(['start push', 'start refresh', 'start links', 'start socket']);

  steps = [];
  await stop();
  await stop();
  expect(steps).toEqual(['end push', 'end refresh', 'end links', 'end socket']);

  steps = [];
  await start();
  expect(steps).toHaveLength(4);
});

it('goes on when one of them fails', async () => {
  jest
    .spyOn(DataFetchService, 'fetchData')
    .mockImplementation(service('refresh', () => Promise.reject(new Error('broken'))));
  await start();
  await stop();

  expect(steps).toEqual([
    'start push',
    'start refresh',
    'start links',
    'start socket',
    'end push',
    'end links',
    'end socket',
  ]);
});

it('ends what a start had begun when the user signs out meanwhile, and leaves the next user alone', async () => {
  let finish = () => {};
  const links = jest.spyOn(LinkingService, 'initialize');
  links.mockImplementation(service('links', () => new Promise<void>(resolve => (finish = resolve))) as never);
  const first = start();
  await new Promise(setImmediate);
  await stop();

  links.mockImplementation(service('links') as never);
  await start();
  steps = [];
  finish();
  await first;

  expect(steps).toEqual(['end links']);
  expect(UserServices.subscriptions).toHaveLength(4);
});
