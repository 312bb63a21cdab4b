/*
 * Checks that the order of one family's chat list does not depend on the moment at which the
 * sample world is built.
 */
import { ownChats } from '../chats';
import { sampleWorld } from '.';
import { familyNamed } from './families';

const worldAt = (localTime: string) => {
  // Comes before the world is built, since the sample's times count back from now. A text without
  // a zone is read as local time.
  jest.useFakeTimers({ now: new Date(localTime) });
  return sampleWorld();
};

afterEach(() => jest.useRealTimers());

/** The chats of the family that most journeys use, in the order of its list. */
const chatListAt = (localTime: string) => {
  const world = worldAt(localTime);
  return ownChats(world, familyNamed(world, 'Marchetti'))
    .memberships.sort((one, other) => other.chatListSortKey!.localeCompare(one.chatListSortKey!))
    .map(({ groupChat }) => groupChat.topic || groupChat.id);
};

it.each(['2027-01-01T00:00', '2027-03-14T03:30', '2027-11-08T00:05', '2028-02-29T23:59'])(
  'has the same list of chats at %s as at any noon',
  time => {
    expect(chatListAt(time)).toEqual(chatListAt('2027-06-15T12:00'));
  },
);
