import { BackendService } from '../src/services';
import { AppDataAction } from '../src/store/actions';
import { select } from '../src/store/selectors';
import {
  makeAvailability,
  makeChild,
  makeDirectory,
  makeFamilyMember,
  makeFriendship,
  makeMembership,
  makeMembershipWithChat,
  makeMinimalUser,
  makePost,
  makeUser,
} from '../src/store/testing/factories';
import { makeStore } from '../src/store/testing/store';
import { GroupChatMuteType, type RefreshSnapshot } from '../src/types';
import { SerializeUtil } from '../src/utils';
import { median } from './median';

const families = 300;
const chats = 120;
const rounds = 10;
const time = '2026-03-02T09:00:00.000000Z';

const times = <T>(count: number, make: (index: number) => T) =>
  Array.from({ length: count }, (_, i) => make(i));

/** What the backend answers in a community of 300 families: several megabytes of text. */
const refreshAnswer = () => {
  const school = makeDirectory({ name: 'Maplewood', isMacroDir: true });
  const classes = times(12, index => makeDirectory({ name: `Class ${index + 1}`, parentDir: school.id }));
  const directories = [school, ...classes];
  const households = times(families, index =>
    makeUser({
      familyName: `Family ${index}`,
      directories,
      familyMembers: [makeFamilyMember(), makeFamilyMember(), makeChild(), makeChild()],
    }),
  );
  const self = makeUser({ directories, _nsVersion: 900 });
  const snapshot: RefreshSnapshot = {
    user: { ...self, flags: { _nsVersion: 900, hasOnboarded: true } },
    friends: households.map(makeFriendship),
    minimalUsers: households.map(({ id, familyName }) => makeMinimalUser({ id, familyName })),
    groupChatMemberships: times(chats, () =>
      makeMembershipWithChat(
        {
          memberships: households.slice(0, 60).map(({ id }) =>
            makeMembership({
              user: id,
              joinedTs: time,
              lastReadTs: time,
              chatListSortKey: time,
              archived: false,
              muting: GroupChatMuteType.NONE,
            }),
          ),
          posts: times(20, index =>
            makePost({
              fromUser: households[index]?.id,
              text: 'See you at the gate at three',
              updatedTs: time,
            }),
          ),
        },
        { user: self.id },
      ),
    ),
    availabilities: times(100, () => makeAvailability()),
    careAsks: [],
    careOffers: [],
    careSwaps: [],
    communityFyis: [],
  };
  return JSON.stringify(SerializeUtil.serialize(snapshot));
};

const timeOf = async (work: () => unknown) => {
  const started = performance.now();
  await work();
  return performance.now() - started;
};

/**
 * The first refresh after a sign-in and a second, unchanged one: from the
 * converted record to the last subscriber notified, as multiples of the time
 * that `JSON.parse` takes for the answer's text.
 */
export const refresh = async () => {
  const text = refreshAnswer();
  const figures = { parse: [] as number[], first: [] as number[], again: [] as number[] };

  for (let round = 0; round < rounds; round += 1) {
    figures.parse.push(await timeOf(() => JSON.parse(text)));

    const store = makeStore();
    // As the open pages of the home do at each change.
    store.subscribe(() => {
      select.users.map(store.getState());
      select.selfUser.directoryMap(store.getState());
    });

    for (const figure of [figures.first, figures.again]) {
      const answer = SerializeUtil.deserialize(text) as RefreshSnapshot;
      BackendService.getAllData = () => Promise.resolve(answer);
      figure.push(await timeOf(() => store.dispatch(AppDataAction.fetchAllData())));
    }
  }

  const parse = median(figures.parse);
  return { 'refresh-first': median(figures.first) / parse, 'refresh-again': median(figures.again) / parse };
};
