import type { UnknownAction } from '@reduxjs/toolkit';

import { BackendService } from '../../services';
import type { ListCounters } from '../../types';
import { batch } from '../batch';
import { maybeUpdateVersionedState } from '../model';
import {
  availabilitySlice,
  careAskSlice,
  careOfferSlice,
  careSwapSlice,
  communityFyiSlice,
  friendSlice,
} from '../slices';
import type { AppThunk } from '../types';
import { AppStateAction } from './AppStateAction';
import { ask } from './ask';
import { MinimalUserAction } from './MinimalUserAction';
import { storeChats } from './storeChats';
import { asksForReset, updateLocalUser } from './updateLocalUser';

const counterNames = [
  'a10yNsVersion',
  'friendshipsNsVersion',
  'careAskNsVersion',
  'careOfferNsVersion',
  'careSwapNsVersion',
  'fyiNsVersion',
  'gcNsVersion',
  'dmNsVersion',
] as const satisfies (keyof ListCounters)[];

/**
 * Loads everything the app shows and merges it. Resolves with whether the
 * backend wants the device to start anew at its next launch.
 */
const fetchAllData = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { before, ...snapshot } = await dispatch(ask(BackendService.getAllData));
  // As they are before this refresh changes anything: its own counters must not open or close its gates.
  const { user: stored, userFlags } = getState();
  const version = snapshot.user._nsVersion ?? 0;
  const gated = (counter: keyof ListCounters, ...actions: UnknownAction[]) =>
    maybeUpdateVersionedState(stored, counter, version, () => actions.forEach(action => dispatch(action)));

  batch(() => {
    gated(
      'a10yNsVersion',
      availabilitySlice.actions.setAvailabilities(snapshot.availabilities ?? [], before.availabilities),
    );
    const friends = snapshot.friends.map(({ _nsVersion, ...friendship }) => friendship);
    gated('friendshipsNsVersion', friendSlice.actions.fetchAllFriends(friends, before.friends));
    dispatch(MinimalUserAction.setMinimalUsers(snapshot.minimalUsers));
    gated('careAskNsVersion', careAskSlice.actions.setCareAsks(snapshot.careAsks, before.careAsks));
    gated('careOfferNsVersion', careOfferSlice.actions.setCareOffers(snapshot.careOffers, before.careOffers));
    gated('careSwapNsVersion', careSwapSlice.actions.setCareSwaps(snapshot.careSwaps, before.careSwaps));

    dispatch(updateLocalUser({ ...snapshot.user, before }));
    // Apart from the household, which may have had this version before its first refresh.
    // A list that was fetched on its own may be ahead of this snapshot.
    const counters = counterNames.map(name => [name, Math.max(stored[name] ?? 0, version)]);
    dispatch(updateLocalUser(Object.fromEntries(counters)));

    dispatch(
      AppStateAction.setPermVars({
        latestAndroidAppVersion: snapshot.latestAndroidAppVersion,
        latestAndroidAppBuild: snapshot.latestAndroidAppBuild,
        latestTestFlightBuildNumber: snapshot.latestTestflightAppBuild,
        latestTestFlightVersionNumber: snapshot.latestTestflightAppVersion,
        enableEmailVerification: snapshot.enableEmailVerification,
        adminPostPindleUserId: snapshot.adminPostPindleUserId,
        quilletUserId: snapshot.quilletUserId,
        smartCalendarVideoUrl: snapshot.smartCalendarVideoUrl,
        foregroundingRefreshIntervalSeconds: snapshot.foregroundingRefreshIntervalSeconds,
      }),
    );

    gated('gcNsVersion', ...storeChats(snapshot.groupChatMemberships ?? [], before));
    gated(
      'fyiNsVersion',
      communityFyiSlice.actions.setCommunityFyis(snapshot.communityFyis, before.communityFyis),
    );
    dispatch(AppStateAction.setTempVars({ fullRefreshVersion: version }));
  });

  return asksForReset(userFlags, snapshot.user.flags);
};

export const AppDataAction = {
  fetchAllData,

  /** The refresh that the app shell waits for after a sign-in. */
  fetchAppData: (): AppThunk<Promise<void>> => async dispatch => {
    // An order to start anew was noted with the flags that brought it, and no later refresh takes it back.
    await dispatch(fetchAllData());
    dispatch(AppStateAction.setIsUserDataLoaded());
  },
};
