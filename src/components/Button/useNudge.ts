/*
 * Lets a parent invite another family by text message. The hook decides during render whether an
 * invitation is possible and returns a function or undefined, so a caller can leave out its
 * button. Calling the function dispatches a thunk that records the screen change, finds the name
 * of the root community and hands the text to the composer or, without one, to the messaging app.
 */
import { settings } from '../../config/settings';
import { EDirectoryType, RouteConstants } from '../../constants';
import { messageComposer } from '../../platform/messageComposer';
import { getCurrentRoute } from '../../routing';
import { AnalyticsService, MessageService, PlatformService } from '../../services';
import { useAppDispatch, useParameterizedSelector, type AppThunk } from '../../store';
import { reportQuietly } from '../../store/actions';
import { allowedSmsFamilyMember, getRootDirectory, getSharedRoots } from '../../store/model';
import { select } from '../../store/selectors';
import type { Directory, Friend } from '../../types';

const invitation = (community: string) =>
  [
    `Sent via Tandrel, the parent collaboration app that helps you save time and build community. You’ve been added to ${community}.`,
    '',
    '👇🏽 Download the app here 👇🏻',
    settings.downloadLink,
  ].join('\n');

const compose = async (phoneNumber: string, messageBody: string) => {
  if (!(await messageComposer.isAvailable()))
    return PlatformService.openMessagingApp({ phoneNumber, messageBody });

  await MessageService.send(phoneNumber, messageBody).catch((error: { handled?: boolean }) => {
    // Cancelling is no error, and of a failure the composer has told the parent itself.
    if (!error.handled) throw error;
  });
};

const nudge =
  (friend: Friend, phone: string, community: Directory | null): AppThunk<Promise<void>> =>
  async (_, getState) => {
    // The state is read after this wait, so it is current when the community is looked up.
    const route = await getCurrentRoute();
    const state = getState();
    AnalyticsService.screen(RouteConstants.private.MESSAGING_APP, {
      familyMemberId: select.selfUser.signedInMember(state)?.id,
      previousScreen: route?.name,
    });

    const directoryMap = select.selfUser.directoryMap(state);
    const self = select.selfUser.data(state);
    // A known community is traced up to its root, so a room gives the name of its school.
    // Otherwise the first root shared with the friend is taken; if there is none, no message is
    // composed.
    const rootId = community
      ? getRootDirectory(community.id, directoryMap)
      : self && getSharedRoots(self, friend)[0];
    const root = rootId ? directoryMap[rootId] : undefined;
    if (root) await compose(phone, invitation(root.name));
  };

/** Gives the function that invites a family by text message; none when the family cannot be invited so. */
export const useNudge = (userId: number, directoryId: number | undefined) => {
  const dispatch = useAppDispatch();
  const friend = useParameterizedSelector(select.friends.byId, userId);
  // An explicit directoryId wins over the friend's first directory.
  const community = useParameterizedSelector(
    select.selfUser.directoryById,
    directoryId ?? friend?.directories[0]?.id,
  );
  const phone = friend && allowedSmsFamilyMember(friend)?.approvedPhone;
  if (!friend || !phone || community?.directoryType === EDirectoryType.ALUMNI) return undefined;

  // Returns without waiting for the message. Errors that compose throws again end in this catch.
  return () => {
    dispatch(nudge(friend, phone, community)).catch(reportQuietly(dispatch));
  };
};
