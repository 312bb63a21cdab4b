import { EDirectoryType } from '../../../constants';
import { useAppSelector } from '../../../store';
import { isUserAIBuddyInDirectory } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { Directory } from '../../../types';
import { getChecklist } from './calendarSteps';
import { Checklist } from './Checklist';
import { GroupingInvitation, Invitation } from './Invitation';
import { useCalendarSetUp } from './useCalendarSetUp';

const CommunitySetUp = ({ community }: { community: Directory }) => {
  const root = useAppSelector(state => select.selfUser.rootForDirectoryId(state, community.id)) ?? community;
  const isBuddy = useAppSelector(state =>
    isUserAIBuddyInDirectory(select.selfUser.data(state), select.userFlags.data(state), community.id),
  );
  const { begin, ...actions } = useCalendarSetUp(community, root);

  return isBuddy ? (
    <Checklist {...getChecklist(community, root, actions)} />
  ) : (
    <Invitation communityName={community.name} onBegin={begin} />
  );
};

/** Asks a parent to become the Quillet buddy of the chosen community, then leads through the calendar's set-up. */
export const CalendarNux = () => {
  const community = useAppSelector(state =>
    select.selfUser.directoryById(state, select.selfUser.selectedDirectory(state).id),
  );

  return community && !community.isMacroDir ? (
    <CommunitySetUp community={community} />
  ) : (
    <GroupingInvitation isClub={community?.directoryType === EDirectoryType.TEAM} />
  );
};
