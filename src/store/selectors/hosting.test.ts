import { getCandidateHosts, getInviteesForHost, getUpdateBody, type AvailabilityPatch } from '../model';
import { makeAvailability, makeDirectory, makeUser } from '../testing/factories';

it('invites the own family last when it hands the host’s role over', () => {
  const selections = [{ user: 2, familyMember: 21 }, { user: 3 }, { user: 2, familyMember: 22 }];

  expect(getInviteesForHost(selections, 2, 1)).toEqual([{ user: 3 }, { user: 1 }]);
  expect(getInviteesForHost(selections, 1, 1)).toEqual(selections);
});

it('offers as host the active invitees that share a community with all others', () => {
  const [school, club] = [makeDirectory(), makeDirectory()];
  const users = {
    1: makeUser({ id: 1, directories: [school] }),
    2: makeUser({ id: 2, directories: [club] }),
    3: makeUser({ id: 3, directories: [school, club] }),
    4: makeUser({ id: 4, directories: [school, club], isActive: false }),
  };
  const among = (ids: number[]) =>
    getCandidateHosts(
      ids.map(user => ({ user })),
      users,
    ).map(({ id }) => id);

  expect([[1], [1, 2], [1, 2, 3, 4]].map(among)).toEqual([[1], [], [3]]);
});

it('finds the hosts among thousands of families at once', () => {
  const school = makeDirectory();
  const families = Array.from({ length: 3000 }, (_, index) =>
    makeUser({ id: index + 1, directories: [makeDirectory(), school] }),
  );
  const users = Object.fromEntries(families.map(family => [family.id, family]));
  const start = performance.now();

  expect(
    getCandidateHosts(
      families.map(({ id }) => ({ user: id })),
      users,
    ),
  ).toHaveLength(3000);
  expect(performance.now() - start).toBeLessThan(1000);
});

it.each<[string, AvailabilityPatch, object, string[]]>([
  [
    'a change of invitees',
    { visibilitySelections: [{ user: 2 }] },
    { slotDate: '2026-03-07', slotStartTime: '10:00:00' },
    ['location', 'slotEndTime', 'photoUrl', 'photoFilename'],
  ],
  ['a new day', { slotDate: '2026-03-08' }, { slotDate: '2026-03-08', slotStartTime: '10:00:00' }, []],
  ['a removed photo', { photoUrl: null }, { photoFilename: null, visibilitySelections: [{ user: 77 }] }, []],
])('sends with %s what belongs to it, and no key for what it leaves alone', (_, patch, sent, absent) => {
  const newest = makeAvailability({
    location: 'Park',
    slotEndTime: '12:00:00',
    photoUrl: 'a.jpg',
    visibilitySelections: [{ user: 77 }],
  });
  const body = getUpdateBody(newest, patch);

  expect(body).toMatchObject(sent);
  expect(absent.filter(key => key in body)).toEqual([]);
});
