import { urls } from '../constants';
import { makeDirectory, makeUser } from '../store/testing/factories';
import { makeStore } from '../store/testing/store';
import { landing } from './landing';

const joined = makeUser({ directories: [makeDirectory()] });
const link = (address?: string) => ({ '~referring_link': address });

it.each([
  ['main', { hasAccessToken: true }, { hasOnboarded: true }, joined],
  ['profile', { hasAccessToken: true }, { hasOnboarded: false }, joined],
  ['profile', { hasAccessToken: true }, { hasOnboarded: true }, makeUser()],
  ['carousel', { hasAccessToken: false }, { hasOnboarded: true }, joined],
  ['carousel', { branchParams: link(`${urls.PARTNER_JOINING[0]}?x=1`) }, {}, makeUser()],
  ['carousel auth', { branchParams: link(urls.PARTNER_JOINING[0]) }, {}, makeUser()],
])('lands on %s', (routes, tempVars, userFlags, user) => {
  const { tempAppState, userFlags: flags } = makeStore().getState();
  const store = makeStore({
    user,
    tempAppState: { ...tempAppState, ...tempVars },
    userFlags: { ...flags, ...userFlags },
  });

  const state = landing(store.getState());
  expect(state.routes.map(({ name }) => name).join(' ')).toBe(routes);
  expect(state.index).toBe(state.routes.length - 1);
});
