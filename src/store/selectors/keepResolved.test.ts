import { ChatType } from '../../types';
import { minimalUserSlice, userSlice } from '../slices';
import {
  makeAvailability,
  makeDirectory,
  makeCommunityFyi,
  makeGroupChat,
  makeMembership,
  makeMinimalUser,
  makeUser,
} from '../testing/factories';
import { makeStore } from '../testing/store';
import { select } from '.';
import { keepResolved } from './keepResolved';

const school = makeDirectory({ id: 100, isMacroDir: true });
const room = (id: number, name = 'Room') => makeDirectory({ id, name, parentDir: school.id });
const self = makeUser({ id: 1, _nsVersion: 1, directories: [school, room(101), room(102)] });

const learnOf = (id: number) =>
  minimalUserSlice.actions.setMinimalUsers([makeMinimalUser({ id, hash: 'new' })]);
const refreshed = (directories = self.directories) =>
  userSlice.actions.updateLocalUser(structuredClone({ ...self, directories, _nsVersion: 2 }));

it.each([
  ['a family that nothing names', learnOf(9), []],
  ['a new version of the own household that changes nothing', refreshed(), []],
  ['a member who was unknown', learnOf(2), ['group']],
  ['the author of the FYI', learnOf(3), ['fyi', 'fyiChat']],
  ['a guest', learnOf(4), ['getTogether']],
  ['the FYI’s class', refreshed([school, room(101, 'Otters'), room(102)]), ['schoolChat', 'fyi', 'fyiChat']],
  ['one more class', refreshed([...self.directories, room(103)]), ['schoolChat']],
])('resolves anew only what is concerned by %s', (_, action, changed) => {
  const { dispatch, getState } = makeStore({
    user: self,
    groupChats: [
      makeGroupChat({ id: 7, posts: [], memberships: [makeMembership({ user: 2 })] }),
      makeGroupChat({ id: 8, posts: [], memberships: [], directory: school.id }),
      makeGroupChat({ id: 9, posts: [], memberships: [], type: ChatType.FYI, parentTool: 20 }),
    ],
    communityFyis: [makeCommunityFyi({ id: 20, creator: 3, directory: 101 })],
    availabilities: [makeAvailability({ id: 30, visibilitySelections: [{ user: 4 }] })],
  });
  const read = (): Record<string, unknown> => ({
    group: select.groupChats.byId(getState(), 7),
    schoolChat: select.groupChats.byId(getState(), 8),
    fyi: select.communityFyis.byId(getState(), 20),
    fyiChat: select.groupChats.byId(getState(), 9),
    getTogether: select.availabilities.byId(getState(), 30),
  });
  const [before, listBefore] = [read(), select.groupChats.allChats(getState())];
  dispatch(action);
  const after = read();

  expect(Object.keys(before).filter(name => before[name] !== after[name])).toEqual(changed);
  if (changed.length === 0) expect(select.groupChats.allChats(getState())).toBe(listBefore);
});

it.each([
  ['in', (map: object) => 5 in map],
  ['Object.hasOwn', (map: object) => Object.hasOwn(map, 5)],
])('notices a record that a function has only looked for, by %s', (_, isKnown) => {
  const stored = {};
  const resolve = keepResolved((_stored: object, map: Record<number, object>) => isKnown(map));

  expect([resolve(stored, {}), resolve(stored, { 5: {} })]).toEqual([false, true]);
});
