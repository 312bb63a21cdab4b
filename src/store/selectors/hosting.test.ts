import { denormalizeAvailability, getCandidateHosts, getInviteesForHost, getUpdateBody } from '../model';
import { makeAvailability, makeDirectory, makeUser } from '../testing/factories';
import { makeStore } from '../testing/store';
import { availabilities } from './availabilities';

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

describe('the body of an update', () => {
  const record = makeAvailability({
    location: 'Park',
    slotEndTime: '12:00:00',
    photoUrl: 'a.jpg',
    visibilitySelections: [{ user: 77 }],
  });
  const stored = denormalizeAvailability(record, {}, {});

  it('has no key for what a change of invitees leaves alone', () => {
    const body = getUpdateBody(stored, [], { visibilitySelections: [{ user: 2 }] });

    expect(body).toMatchObject({ slotDate: record.slotDate, slotStartTime: '10:00:00' });
    expect(['location', 'slotEndTime', 'photoUrl', 'photoFilename'].filter(key => key in body)).toEqual([]);
  });

  it('removes the photo, and keeps an invitee that the store does not know', () => {
    const state = makeStore({ availabilities: [record] }).getState();
    const selections = availabilities.selectionsById(state, record.id);

    expect(getUpdateBody(stored, selections, { photoUrl: null })).toMatchObject({
      photoFilename: null,
      visibilitySelections: [{ user: 77 }],
    });
  });
});
