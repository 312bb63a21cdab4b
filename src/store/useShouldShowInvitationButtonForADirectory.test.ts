import type { Directory } from '../types';
import { makeDirectory, makeUser } from './testing/factories';
import { makeStore } from './testing/store';
import { getInvitationState } from './useShouldShowInvitationButtonForADirectory';

jest.mock('./store', () => ({}));

const school = makeDirectory({ id: 1, isMacroDir: true });
const closed = makeDirectory({ id: 2, parentDir: 1 });
const withoutLink = makeDirectory({ id: 3, parentDir: 1, allowsInvitations: true });
const withLink = makeDirectory({ id: 4, parentDir: 1, allowsInvitations: true, directoryInviteLink: 'link' });

it.each<[string, Directory | undefined, joined: Directory[], [boolean, boolean]]>([
  ['a joined community', withLink, [withLink], [true, false]],
  ['a community of others', withLink, [closed], [false, false]],
  ['a grouping without links', school, [closed, withoutLink], [true, true]],
  ['a grouping with one link', school, [withoutLink, withLink], [true, false]],
  ['a grouping that takes no invitations', school, [closed], [false, true]],
  ['all communities', undefined, [closed, withLink], [true, false]],
])('answers for %s', (_, directory, joined, expected) => {
  const store = makeStore({ user: makeUser({ directories: [school, ...joined] }) });

  expect(getInvitationState(store.getState(), directory)).toEqual(expected);
});
