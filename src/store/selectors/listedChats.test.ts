import {
  allActiveChats,
  allArchivedChats,
  allDirectories,
  communityWideChats,
  nonCommunityWideChats,
} from '../../constants';
import {
  makeAvailability,
  makeDirectory,
  makeFriendship,
  makeGroupChat,
  makeMembership,
  makeUser,
} from '../testing/factories';
import { makeStore } from '../testing/store';
import {
  ChatType,
  DefaultChatSubtype,
  GroupChatMuteType,
  type GroupChat,
  type GroupChatMembership,
} from '../../types';
import { selectListedChatIds } from './listedChats';

const self = 1;
const friend = 2;
const persona = 3;
const school = makeDirectory({ id: 10, name: 'School' });
const club = makeDirectory({ id: 20, name: 'Club' });

/** The first is the latest. */
let place = 100;
const makeChat = (fields: Partial<GroupChat>, others: number[], own: Partial<GroupChatMembership> = {}) => {
  const membership = makeMembership({
    user: self,
    muting: GroupChatMuteType.NONE,
    chatListSortKey: String((place -= 1)),
    ...own,
  });

  return makeGroupChat({
    creator: self,
    memberships: [membership, ...others.map(user => makeMembership({ user }))],
    membership,
    ...fields,
  });
};

const yesterdayBeforeLast = new Date(Date.now() - 3 * 24 * 60 * 60 * 1000).toISOString().slice(0, 10);
const pastEvent = makeAvailability({ id: 50, slotDate: yesterdayBeforeLast, toolChat: 5, user: self });

const chats = {
  everyone: makeChat(
    {
      id: 1,
      directory: school.id,
      defaultChatSubtype: DefaultChatSubtype.COMMUNITY,
      isExplicitEveryoneChat: true,
    },
    [friend],
    { muting: GroupChatMuteType.ALWAYS },
  ),
  group: makeChat({ id: 2 }, [friend]),
  personaDm: makeChat({ id: 3, type: ChatType.GCDM }, [persona]),
  archived: makeChat({ id: 4 }, [friend], { archived: true }),
  pastEvent: makeChat({ id: 5, type: ChatType.EVENT, parentTool: 50, postCount: 2 }, [friend]),
  deletedEvent: makeChat({ id: 6, type: ChatType.EVENT, parentTool: 60 }, [friend]),
  dmWithDeletedFamily: makeChat({ id: 7, type: ChatType.GCDM }, []),
};

const stateWith = (directories = [school, club]) => {
  const { appState } = makeStore().getState();

  return makeStore({
    user: makeUser({ id: self, directories }),
    friends: [
      makeFriendship({ id: friend, directories: [school] }),
      makeFriendship({ id: persona, directories: [] }),
    ],
    appState: { ...appState, adminPostPindleUserId: persona },
    availabilities: [pastEvent],
    groupChats: Object.values(chats).reverse(),
  }).getState();
};

const { everyone, group, personaDm, archived, pastEvent: pastEventChat } = chats;

it.each([
  ['every active chat, the muted ones too', allDirectories, allActiveChats, [everyone, group, personaDm]],
  ['community-wide chats', allDirectories, communityWideChats, [everyone]],
  ['group chats and direct messages', allDirectories, nonCommunityWideChats, [group, personaDm]],
  ['archived chats and those of past events', allDirectories, allArchivedChats, [archived, pastEventChat]],
  ['what belongs to a community, and the persona', school, allActiveChats, [everyone, group, personaDm]],
  ['only the persona where nothing else belongs', club, allActiveChats, [personaDm]],
])('shows %s', (_, scope, filter, expected) => {
  expect(selectListedChatIds(stateWith(), scope.id, filter.id)).toEqual(expected.map(({ id }) => id));
});

it('shows everything under the only community of a family', () => {
  expect(selectListedChatIds(stateWith([club]), club.id, allActiveChats.id)).toEqual([1, 2, 3]);
});
