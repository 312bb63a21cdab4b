import { shallowEqual } from 'react-redux';

import type { Directory } from '../types';
import { useAppSelector } from './hooks';
import { isInvitationsAllowedForDirectory } from './model';
import { select } from './selectors';
import type { RootState } from './types';

type InvitationState = [show: boolean, noInviteLinkYet: boolean];

export const getInvitationState = (state: RootState, directory?: Directory | null): InvitationState => {
  const { selfUser } = select;

  if (directory && !directory.isMacroDir) {
    return [
      isInvitationsAllowedForDirectory(selfUser.data(state), directory, selfUser.directoryMap(state), false),
      !directory.directoryInviteLink,
    ];
  }

  const communities = directory
    ? selfUser.eligibleTerminalsByMacroForInvitations(state, directory.id)
    : selfUser.eligibleTerminalsForInvitations(state);

  return [communities.length > 0, !communities.some(({ directoryInviteLink }) => directoryInviteLink)];
};

/** Whether the family may invite others here, and whether that must wait for a link. No directory means all. */
export const useShouldShowInvitationButtonForADirectory = (directory?: Directory | null): InvitationState =>
  useAppSelector(state => getInvitationState(state, directory), shallowEqual);
