import {
  allActiveChats,
  allArchivedChats,
  communityWideChats,
  nonCommunityWideChats,
  RouteConstants,
} from '../../constants';
import { useAppDispatch, useAppSelector, useChatTabCommunity, useParameterizedSelector } from '../../store';
import { AppStateAction } from '../../store/actions';
import { select } from '../../store/selectors';
import type { PseudoDirectory } from '../../types';
import { TabPill } from './TabPill';
import type { PillFilterEntry } from './types';

const row = ({ id, name, shortName = name }: PseudoDirectory, offset: number): PillFilterEntry => ({
  id,
  name,
  shortName,
  offset,
});

const filters = [
  row(allActiveChats, 0),
  row(nonCommunityWideChats, 1),
  row(communityWideChats, 1),
  row(allArchivedChats, 0),
];

export const ChatTabPill = () => {
  const dispatch = useAppDispatch();
  const community = useChatTabCommunity();
  const communities = useAppSelector(select.selfUser.directories);
  const unreadChatsByDirectoryId = useParameterizedSelector(select.common.unreadChatsByDirectoryIdMap);
  const hasUnread = useAppSelector(state => select.common.totalUnreadChats(state)) > 0;
  const selectedFilter = useAppSelector(select.appState.chatTabSelectedFilter) ?? allActiveChats;

  const show = (chatTabSelectedFilter: PseudoDirectory) =>
    dispatch(AppStateAction.setTempVars({ chatTabSelectedFilter }));

  return (
    <TabPill
      screenName={RouteConstants.private.GROUP_CHAT_LIST}
      community={community}
      communities={communities}
      onChooseCommunity={() => show(allActiveChats)}
      filters={filters}
      selectedFilter={selectedFilter}
      onChooseFilter={show}
      hasUnread={hasUnread}
      badgeMap={unreadChatsByDirectoryId}
    />
  );
};
