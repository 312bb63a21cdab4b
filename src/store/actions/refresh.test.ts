import { EDirectoryType } from '../../constants';
import { BackendService } from '../../services';
import type { ListCounters, RefreshSnapshot, SelfUser } from '../../types';
import { normalizeGroupChat } from '../model';
import {
  availabilitySlice,
  communityFyiSlice,
  friendSlice,
  groupChatSlice,
  userFlagSlice,
  userSlice,
} from '../slices';
import {
  makeAvailability,
  makeCareAsk,
  makeCommunityFyi,
  makeDirectory,
  makeFriendship,
  makeGroupChat,
  makeMembership,
  makeMembershipWithChat,
  makeMinimalUser,
  makePost,
  makeRefreshSnapshot,
  makeUser,
} from '../testing/factories';
import { makeStore } from '../testing/store';
import { AppDataAction } from './AppDataAction';
import { AppSetupAction } from './AppSetupAction';

const snapshotAt = (version: number, fields: Partial<RefreshSnapshot> = {}) =>
  makeRefreshSnapshot({ user: makeUser({ id: 1, _nsVersion: version, timezone: 'UTC' }), ...fields });

const answer = (snapshot: RefreshSnapshot) =>
  jest.spyOn(BackendService, 'getAllData').mockResolvedValue(snapshot);

const signedIn = (fields: Partial<SelfUser>) => {
  const store = makeStore();
  store.dispatch(userSlice.actions.updateLocalUser({ id: 1, timezone: 'UTC', ...fields }));
  return store;
};

const countersOf = ({ getState }: ReturnType<typeof makeStore>): ListCounters => {
  const { a10yNsVersion, fyiNsVersion, gcNsVersion, dmNsVersion } = getState().user;
  return { a10yNsVersion, fyiNsVersion, gcNsVersion, dmNsVersion };
};

const all = (version: number) => ({
  a10yNsVersion: version,
  fyiNsVersion: version,
  gcNsVersion: version,
  dmNsVersion: version,
});

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it('brings everything at once', async () => {
  const store = makeStore();
  const notified = jest.fn();
  store.subscribe(notified);
  const chat = makeMembershipWithChat(
    { id: 7, _nsVersion: 4, memberships: [makeMembership({ user: 1 }), makeMembership({ user: 2 })] },
    { user: 1, _nsVersion: 3, archived: true },
  );
  const snapshot = snapshotAt(9, {
    friends: [{ ...makeFriendship({ id: 2 }), _nsVersion: 8 }],
    availabilities: [makeAvailability()],
    careAsks: [makeCareAsk()],
    communityFyis: [makeCommunityFyi()],
    minimalUsers: [makeMinimalUser({ id: 3 })],
    groupChatMemberships: [chat],
    latestTestflightAppVersion: '2.4.0',
    quilletUserId: 5,
  });
  answer(snapshot);

  await expect(store.dispatch(AppDataAction.fetchAllData())).resolves.toBe(false);

  const state = store.getState();
  expect(notified).toHaveBeenCalledTimes(1);
  expect(state).toMatchObject({
    availabilities: snapshot.availabilities,
    careAsks: snapshot.careAsks,
    communityFyis: snapshot.communityFyis,
    friends: [{ user: { id: 2 } }],
    minimalUser: { 3: snapshot.minimalUsers[0] },
    user: { id: 1, _nsVersion: 9 },
    appState: { latestTestFlightVersionNumber: '2.4.0', quilletUserId: 5 },
    groupChats: [{ id: 7, membership: { user: 1, archived: true, _nsVersion: 3 } }],
    groupChatMemberships: [
      { user: 1, groupChat: 7, _nsVersion: 4 },
      { user: 2, groupChat: 7, _nsVersion: 4 },
    ],
  });
  expect(countersOf(store)).toEqual(all(9));

  // The same once more, as new objects: nothing is touched.
  answer(structuredClone(snapshot));
  await store.dispatch(AppDataAction.fetchAllData());
  expect(store.getState()).toBe(state);
});

it('leaves a list alone that was fetched later than the snapshot, and lowers no counter', async () => {
  const store = signedIn({ _nsVersion: 5, ...all(5), fyiNsVersion: 9 });
  answer(snapshotAt(7, { communityFyis: [makeCommunityFyi()], availabilities: undefined }));

  await store.dispatch(AppDataAction.fetchAllData());

  expect(store.getState().communityFyis).toEqual([]);
  expect(countersOf(store)).toEqual({ ...all(7), fyiNsVersion: 9 });
});

it('keeps what was written while it was under way, and drops what has gone', async () => {
  const membership = (chatListSortKey: string) => ({ user: 1, chatListSortKey });
  const inSnapshot = makeMembershipWithChat({ id: 7, _nsVersion: 3 }, membership('2026-03-02T09:00:00Z'));
  const answered = makeGroupChat({
    id: 7,
    _nsVersion: 11,
    posts: [makePost({ text: 'On my way' })],
    membership: membership('2026-03-02T09:05:00Z'),
  });
  const started = makeGroupChat({ id: 8, memberships: [makeMembership({ user: 1 })] });
  const hosted = makeAvailability({ id: 6 });
  const store = makeStore({
    user: makeUser({ id: 1, timezone: 'UTC', ...all(5) }),
    groupChats: [makeGroupChat({ id: 7 }), makeGroupChat({ id: 9 })],
    availabilities: [makeAvailability({ id: 5 })],
  });
  answer(snapshotAt(8, { groupChatMemberships: [inSnapshot] }));

  const refreshing = store.dispatch(AppDataAction.fetchAllData());
  for (const data of [answered, started]) store.dispatch(groupChatSlice.actions.updateGroupChat({ data }));
  store.dispatch(availabilitySlice.actions.addAvailability(hosted));
  await refreshing;

  expect(store.getState()).toMatchObject({
    groupChats: [answered, started],
    availabilities: [hosted],
  });
});

it('takes back nobody that joined, and nothing that was deleted, archived or blocked while it was under way', async () => {
  const friends = [2, 3].map(id => makeFriendship({ id }));
  const communityFyis = [makeCommunityFyi({ id: 4 }), makeCommunityFyi({ id: 5 })];
  const chat = makeMembershipWithChat({ id: 7 }, { archived: false, _nsVersion: 3 });
  const archived = normalizeGroupChat({ data: { ...chat, archived: true }, _nsVersion: 6 });
  const store = makeStore({
    user: makeUser({ id: 1, timezone: 'UTC', ...all(5) }),
    friends,
    communityFyis,
    groupChats: [normalizeGroupChat({ data: chat, _nsVersion: 3 })],
  });
  const joined = makeFriendship({ id: 6 });
  const newcomer = makeFriendship({ id: 8 });
  answer(
    snapshotAt(8, {
      friends: [...friends, joined].map(friend => ({ ...friend, _nsVersion: 5 })),
      communityFyis,
      groupChatMemberships: [chat],
    }),
  );

  const refreshing = store.dispatch(AppDataAction.fetchAllData());
  const blocked = { ...friends[0]!, isBlocked: true };
  for (const friend of [blocked, newcomer]) store.dispatch(friendSlice.actions.updateFriend([friend]));
  store.dispatch(groupChatSlice.actions.updateGroupChat({ data: archived }));
  store.dispatch(communityFyiSlice.actions.deleteFyi({ id: 4 }));
  await refreshing;

  expect(store.getState()).toMatchObject({
    friends: [blocked, friends[1], joined, newcomer],
    groupChats: [archived],
    communityFyis: [communityFyis[1]],
  });
});

it('takes back no news of a community, nor the pin of a family of which news came while it was under way', async () => {
  const school = makeDirectory({ id: 1, name: 'School' });
  const reds = { ...makeDirectory({ id: 2, name: 'Reds' }), type: EDirectoryType.ELEMENTARY };
  const household = { id: 1, timezone: 'UTC', directories: [school], directoriesNotPartOf: [reds] };
  const friend = makeFriendship({ id: 2, _nsVersion: 3 });
  const store = makeStore({ user: makeUser({ ...household, _nsVersion: 5 }), friends: [friend] });
  const user = makeUser(structuredClone({ ...household, familyName: 'Renamed', _nsVersion: 8 }));
  answer(snapshotAt(8, { user, friends: [{ ...structuredClone(friend), isFavorite: true }] }));

  const refreshing = store.dispatch(AppDataAction.fetchAllData());
  const linked = { ...school, profile: { id: 9, links: [], files: [] } };
  const reset = { ...reds, directoryInviteLink: 'new' };
  store.dispatch(userSlice.actions.addOrUpdateDirectory(linked));
  store.dispatch(userSlice.actions.addOrUpdateNotPartOfDirectory(reset));
  store.dispatch(friendSlice.actions.updateFriend([makeFriendship({ id: 2, _nsVersion: 7 })]));
  await refreshing;

  expect(store.getState()).toMatchObject({
    user: { familyName: 'Renamed', directories: [linked], directoriesNotPartOf: [reset] },
    friends: [{ user: { _nsVersion: 7 }, isFavorite: true }],
  });
});

it('writes the counters of a first refresh that has the version of the sign-in answer', async () => {
  const store = signedIn({ _nsVersion: 7, familyName: 'Kept' });
  answer(snapshotAt(7));

  await store.dispatch(AppDataAction.fetchAllData());

  expect(countersOf(store)).toEqual(all(7));
  expect(store.getState().user.familyName).toBe('Kept');
});

describe('an order to start anew', () => {
  const flagged = (refreshVersion: number) => {
    const snapshot = snapshotAt(7);
    snapshot.user.flags = { refreshVersion, _nsVersion: refreshVersion };
    return snapshot;
  };

  it.each([
    [3, 4, true],
    [4, 4, undefined],
    [undefined, 4, undefined],
  ])('with %s stored and %s answered: %s', async (stored, answered, expected) => {
    const store = signedIn({});
    store.dispatch(userFlagSlice.actions.setUserFlags({ refreshVersion: stored, _nsVersion: 1 }));
    answer(flagged(answered));

    await store.dispatch(AppDataAction.fetchAppData());

    expect(store.getState().appState).toMatchObject({ isUserDataLoaded: true });
    expect(store.getState().appState.shouldResetStateOnLaunch).toBe(expected);
  });

  it('outlasts the refreshes that follow it', async () => {
    const store = signedIn({});
    store.dispatch(userFlagSlice.actions.setUserFlags({ refreshVersion: 3, _nsVersion: 1 }));
    answer(flagged(4));
    await store.dispatch(AppDataAction.fetchAppData());
    await store.dispatch(AppDataAction.fetchAppData());

    expect(store.getState().appState.shouldResetStateOnLaunch).toBe(true);
  });
});

it('sets up the app although the time zone could not be sent, and keeps the first-open time', async () => {
  const store = signedIn({ timezone: 'Nowhere/Else' });
  jest.spyOn(BackendService, 'updateUser').mockRejectedValue(new Error('lost'));
  answer(snapshotAt(7));

  await store.dispatch(AppSetupAction.setup());
  const { appOpenTsForUserGuidePromo, isUserDataLoaded } = store.getState().appState;
  expect(isUserDataLoaded).toBe(true);
  expect(appOpenTsForUserGuidePromo).toEqual(expect.any(String));

  await store.dispatch(AppSetupAction.setup());
  expect(store.getState().appState.appOpenTsForUserGuidePromo).toBe(appOpenTsForUserGuidePromo);
});

it('changes nothing when the snapshot does not come', async () => {
  const store = signedIn({});
  const before = store.getState();
  const failure = new Error('lost');
  jest.spyOn(BackendService, 'getAllData').mockRejectedValue(failure);

  await expect(store.dispatch(AppDataAction.fetchAppData())).rejects.toBe(failure);
  expect(store.getState()).toBe(before);
});
