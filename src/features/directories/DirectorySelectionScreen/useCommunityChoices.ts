import { useAppSelector, useParameterizedSelector } from '../../../store';
import { getCommunityName, isInvitationsAllowedForDirectory } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { Directory } from '../../../types';
import { ObjectUtil } from '../../../utils';

type Mode = {
  includeOnlyOptedInDirectories?: boolean;
  includeOnlyAllowedInvitationsTerminals?: boolean;
  includeGoogleCalendarDirectories?: boolean;
};

/** The communities that the picker lists, which of them are greyed out, and what those say. */
export const useCommunityChoices = ({
  includeOnlyOptedInDirectories: isForOptIn,
  includeOnlyAllowedInvitationsTerminals: isForInvitations,
  includeGoogleCalendarDirectories: isForCalendars,
}: Mode) => {
  const user = useAppSelector(select.selfUser.data);
  const map = useAppSelector(select.selfUser.directoryMap);
  const roots = useAppSelector(select.selfUser.rootDirectories);
  const joined = useAppSelector(select.selfUser.terminalDirectories);
  const notJoined = useParameterizedSelector(
    select.selfUser.eligibleDirectoriesNotPartOf,
    false,
    undefined,
    true,
  );

  const listed = () => {
    if (isForOptIn) return roots;

    return isForInvitations ? [...joined, ...notJoined] : joined;
  };

  const isDisabled = (community: Directory) => {
    if (isForCalendars) return !community.directoryGoogleCalendarShareableLink;
    if (isForInvitations) return !isInvitationsAllowedForDirectory(user, community, map, true);

    return !!isForOptIn && !community.isOptIn;
  };

  const note = (isForInvitations && 'Invites disabled') || (isForOptIn && 'Invited already') || undefined;

  return listed()
    .map(community => ({
      community,
      name: getCommunityName(community, map),
      ...(isDisabled(community) ? { disabled: true, note } : { disabled: false }),
    }))
    .sort(ObjectUtil.compare('name'));
};
