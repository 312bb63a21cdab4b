import type { RefreshSnapshot } from '../records';
import { ownChats } from './chats';
import { friendships, householdOf, minimalUsers, selfUser } from './profiles';
import { smartCalendarVideoUrl } from './sample/guidance';
import { staff } from './staff';
import { toolList } from './tools';
import type { Session, World } from './world';

/** Everything the app shows, in one answer. */
export const snapshot = (world: World, session: Session): RefreshSnapshot => {
  const household = householdOf(world, session.household);
  const chats = ownChats(world, household);
  const availabilities = toolList(world, household, world.availabilities);
  const careAsks = toolList(world, household, world.careAsks);
  const careOffers = toolList(world, household, world.careOffers);
  const careSwaps = toolList(world, household, world.careSwaps);
  const communityFyis = toolList(world, household, world.fyis);
  const users = [availabilities, careAsks, careOffers, careSwaps, communityFyis].flatMap(list =>
    (list.minimalUsers ?? []).map(({ id }) => id),
  );

  return {
    user: selfUser(world, session),
    friends: friendships(world, household),
    availabilities: availabilities.data,
    groupChatMemberships: chats.memberships,
    minimalUsers: minimalUsers(world, [...Object.values(staff), ...chats.users, ...users], household),
    careAsks: careAsks.data,
    careOffers: careOffers.data,
    careSwaps: careSwaps.data,
    communityFyis: communityFyis.data,
    // Not above the app's own version, or every phone would ask for an update.
    latestAndroidAppVersion: '1.0.0',
    latestAndroidAppBuild: 1,
    latestTestflightAppVersion: '1.0.0',
    latestTestflightAppBuild: 1,
    enableEmailVerification: true,
    adminPostPindleUserId: staff.persona,
    quilletUserId: staff.assistant,
    smartCalendarVideoUrl,
    foregroundingRefreshIntervalSeconds: 0,
  };
};
