import { Permission, PermissionStatus } from '../../types';
import {
  makeDirectory,
  makeFamilyMember,
  makeGroupChat,
  makeMembership,
  makeMinimalUser,
  makePost,
} from '../testing/factories';
import {
  appStateSlice,
  deviceSlice,
  gcmSlice,
  groupChatSlice,
  minimalUserSlice,
  OnboardingActions,
  permissionSlice,
  resetUserData,
  rootReducer,
  tempAppStateSlice,
  translationSlice,
  userFlagSlice,
  userSlice,
} from './index';

const initial = rootReducer(undefined, { type: 'start' });
const run = (...actions: { type: string }[]) => actions.reduce(rootReducer, initial);

describe('the signed-in household', () => {
  const { updateLocalUser, addOrUpdateDirectory, addOrUpdateFamilyMember, fetchFamilyMembers } =
    userSlice.actions;
  const stored = run(updateLocalUser({ id: 1, familyName: 'Rivera', _nsVersion: 5 }));

  it.each([
    [{ familyName: 'New', _nsVersion: 6 }, 'New'],
    [{ familyName: 'New', _nsVersion: 5 }, 'Rivera'],
    [{ familyName: 'New' }, 'New'],
  ])('merges %j to the name %s', (update, familyName) => {
    expect(rootReducer(stored, updateLocalUser(update)).user).toMatchObject({ id: 1, familyName });
  });

  it('puts a changed directory first, whatever its version', () => {
    const directories = [makeDirectory({ id: 1 }), makeDirectory({ id: 2, name: 'Old' })];
    const changed = makeDirectory({ id: 2, name: 'New' });
    const { user } = run(updateLocalUser({ directories }), addOrUpdateDirectory(changed));

    expect(user.directories).toEqual([changed, directories[0]]);
  });

  it('takes family members only from newer answers', () => {
    const member = makeFamilyMember();

    expect(rootReducer(stored, addOrUpdateFamilyMember({ data: member, referenceVersion: 5 })).user).toBe(
      stored.user,
    );
    expect(
      rootReducer(stored, addOrUpdateFamilyMember({ data: member, referenceVersion: 6 })).user,
    ).toMatchObject({ familyMembers: [member], _nsVersion: 5 });
    expect(rootReducer(stored, fetchFamilyMembers({ data: [member], _nsVersion: 6 })).user).toMatchObject({
      familyMembers: [member],
      _nsVersion: 6,
    });
  });

  it('keeps the newest copy of a member, until a newer household lacks it', () => {
    const older = makeFamilyMember({ _nsVersion: 6 });
    const newer = { ...older, _nsVersion: 8 };
    const known = [
      addOrUpdateFamilyMember({ data: newer, referenceVersion: 8 }),
      addOrUpdateFamilyMember({ data: older, referenceVersion: 6 }),
      updateLocalUser({ familyMembers: [older], _nsVersion: 7 }),
    ].reduce(rootReducer, stored);

    expect(known.user.familyMembers).toEqual([newer]);
    const deleted = updateLocalUser({ familyMembers: [], _nsVersion: 9 }, stored.user);
    expect(rootReducer(known, deleted).user.familyMembers).toEqual([]);
  });
});

describe('chats', () => {
  const { addGroupChats, updateGroupChat, addPostReaction, removePostReaction } = groupChatSlice.actions;
  const posts = [makePost({ id: 11 }), makePost({ id: 12 })];
  const chat = makeGroupChat({ id: 1, _nsVersion: 3, posts, membership: makeMembership({ user: 1 }) });
  const stored = run(addGroupChats([chat]));

  it('replaces a chat whose own membership changed without a new version', () => {
    const read = { ...chat, membership: { ...chat.membership!, lastReadTs: '2026-03-02T10:00:00Z' } };

    expect(rootReducer(stored, addGroupChats([{ ...chat }])).groupChats).toBe(stored.groupChats);
    expect(rootReducer(stored, addGroupChats([read])).groupChats).toEqual([read]);
  });

  it.each([
    ['sent', { _nsVersion: 5, posts: [makePost({ id: 13 }), ...posts] }],
    ['read', {}],
  ])('keeps what was %s against an answer from before', (_, changes) => {
    const membership = makeMembership({ user: 1, lastReadTs: '2026-03-02T10:00:00Z', _nsVersion: 5 });
    const changed = run(addGroupChats([{ ...chat, membership, ...changes }]));

    expect(rootReducer(changed, addGroupChats([chat])).groupChats).toBe(changed.groupChats);
    expect(rootReducer(changed, updateGroupChat({ data: chat })).groupChats).toBe(changed.groupChats);
  });

  it('unites the posts of a single update, the new ones first, and only when it is news', () => {
    const edited = makePost({ id: 12, text: 'Edited' });
    const update = { ...chat, posts: [makePost({ id: 13 }), edited] };

    expect(rootReducer(stored, updateGroupChat({ data: update })).groupChats).toBe(stored.groupChats);
    const { groupChats } = rootReducer(stored, updateGroupChat({ data: update, referenceVersion: 4 }));
    expect(groupChats[0]?.posts.map(({ id, text }) => [id, text])).toEqual([
      [13, 'Hello'],
      [12, 'Edited'],
      [11, 'Hello'],
    ]);
  });

  it("keeps the device's copy of a photo, whether news of its post come before or after the answer", () => {
    const post = makePost({ id: 13 });
    const answer = updateGroupChat({
      data: { ...chat, _nsVersion: 4, posts: [{ ...post, localPhoto: 'device/13' }, ...posts] },
    });
    const news = [4, 5].map(_nsVersion => ({ ...chat, _nsVersion, posts: [post, ...posts] }));

    for (const actions of [
      [answer, updateGroupChat({ data: news[1]! })],
      [answer, addGroupChats([news[1]!])],
      [updateGroupChat({ data: news[0]! }), answer],
    ]) {
      const { groupChats } = actions.reduce(rootReducer, stored);
      expect(groupChats[0]?.posts.map(({ localPhoto }) => localPhoto)).toEqual([
        'device/13',
        undefined,
        undefined,
      ]);
    }
  });

  it('keeps one reaction of each household', () => {
    const place = { groupChatId: 1, postId: 12 };
    const react = (fromUser: number, text: string) =>
      addPostReaction({ ...place, reaction: { id: -1, text, createdTs: '', fromUser } });
    const reactionsOf = (state: typeof stored) =>
      state.groupChats[0]?.posts[1]?.emojiReactions?.map(({ text }) => text);
    const reacted = [react(1, '🎉'), react(2, '❤️'), react(1, '👍')].reduce(rootReducer, stored);

    expect(reactionsOf(reacted)).toEqual(['👍', '❤️']);
    expect(reactionsOf(rootReducer(reacted, removePostReaction({ ...place, fromUserId: 1 })))).toEqual([
      '❤️',
    ]);
  });

  it('replaces the memberships of one chat in their places and leaves those of the others', () => {
    const { setGroupChatMemberships, setMembershipsForChat } = gcmSlice.actions;
    const of = (user: number, groupChat: number) => makeMembership({ user, groupChat });
    const all = run(setGroupChatMemberships([of(1, 7), of(2, 7), of(1, 8)]));
    const { groupChatMemberships } = rootReducer(
      all,
      setMembershipsForChat({ groupChatId: 7, memberships: [of(1, 7), of(3, 7)] }),
    );

    expect(groupChatMemberships.map(({ user, groupChat }) => `${user}-${groupChat}`)).toEqual([
      '1-7',
      '1-8',
      '3-7',
    ]);
    expect(groupChatMemberships[0]).toBe(all.groupChatMemberships[0]);
  });
});

it('returns the very same slice when an action brings nothing new', () => {
  const granted = new Permission(PermissionStatus.Granted, 'granted');
  const mentioned = makeMinimalUser({ id: 5, hash: 'same' });
  const actions = [
    deviceSlice.actions.updateDeviceInfo({ loaded: true, codePushMetadata: { label: 'v1' } }),
    permissionSlice.actions.updatePermissions({ camera: granted }),
    minimalUserSlice.actions.setMinimalUsers([mentioned]),
    userFlagSlice.actions.setUserFlags({ _nsVersion: 7, hasOnboarded: true }),
    translationSlice.actions.updateTranslations({ messages: { a: 'A' }, version: 5 }),
    appStateSlice.actions.addValue({ quilletUserId: 4 }),
  ];
  const stored = run(...actions);
  const repeated = [
    ...actions,
    permissionSlice.actions.updatePermissions({ camera: new Permission(PermissionStatus.Granted, 'other') }),
    minimalUserSlice.actions.setMinimalUsers([{ ...mentioned, familyName: 'Renamed' }]),
    userFlagSlice.actions.setUserFlags({ hasOnboarded: false }),
  ].reduce(rootReducer, stored);

  expect(repeated).toBe(stored);
});

it('stores a mentioned family that comes without a hash', () => {
  const mentioned = makeMinimalUser({ id: 5, hash: undefined });

  expect(run(minimalUserSlice.actions.setMinimalUsers([mentioned])).minimalUser[5]).toEqual(mentioned);
});

it('merges the members being entered by key and forgets the unsaved ones', () => {
  const { setAndMergeFamilyMembersByKey, patchFamilyMember, clearTemporaryMembers } = OnboardingActions;
  const entered = run(
    patchFamilyMember({ member: { key: '7', selected: true, name: 'Al', profileEmail: { email: 'a@b.c' } } }),
    patchFamilyMember({ member: { key: 'new-placeholder', name: '' } }),
    setAndMergeFamilyMembersByKey({
      members: [{ key: '7', id: 7, name: 'Ada', lastName: undefined, profileEmail: { email: 'd@e.f' } }],
    }),
  );

  expect(entered.onboarding.familyMembers['7']).toEqual({
    key: '7',
    id: 7,
    selected: true,
    name: 'Ada',
    profileEmail: { email: 'd@e.f' },
  });
  expect(Object.keys(rootReducer(entered, clearTemporaryMembers()).onboarding.familyMembers)).toEqual(['7']);
});

it('forgets the household on a reset, but not the phone', () => {
  const permissions = { camera: new Permission(PermissionStatus.Granted, 'granted') };
  const before = run(
    appStateSlice.actions.addValue({
      countryCode: 'CA',
      isUserDataLoaded: true,
      isBranchFirstSession: false,
    }),
    tempAppStateSlice.actions.addValue({ isBranchIOInitialized: true, hasAccessToken: true }),
    permissionSlice.actions.updatePermissions(permissions),
    deviceSlice.actions.updateDeviceInfo({ loaded: true }),
    userSlice.actions.updateLocalUser({ id: 3 }),
    groupChatSlice.actions.addGroupChats([makeGroupChat()]),
  );

  expect(rootReducer(before, resetUserData())).toEqual({
    ...initial,
    appState: { ...initial.appState, countryCode: 'CA' },
    tempAppState: { ...initial.tempAppState, isBranchIOInitialized: true },
    permissions: before.permissions,
    deviceInfo: { loaded: true },
  });
});
