import { useState, type ReactNode } from 'react';

import { EAdditionalDirectoryIDs, type RouteConstants } from '../../constants';
import { AnalyticsService } from '../../services';
import { useAppDispatch, useAppSelector } from '../../store';
import { AppStateAction } from '../../store/actions';
import { getSortedDirectories } from '../../store/model';
import { select } from '../../store/selectors';
import type { Directory } from '../../types';
import { Pill } from './Pill';
import { PillDropDown, topBelow } from './PillDropDown';
import type { BadgeMap, DirectoryEntry, PillFilterEntry, PillFrame } from './types';

type PrivateRoutes = typeof RouteConstants.private;

type Props = {
  /** The tab, by whose name a choice is reported. */
  screenName: PrivateRoutes['DIRECTORY' | 'FEED' | 'GROUP_CHAT_LIST'];
  community: DirectoryEntry;
  communities: readonly Directory[];
  /** Runs with the choice of a community. */
  onChooseCommunity?: () => void;
  filters?: readonly PillFilterEntry[];
  selectedFilter?: { id: number; name: string; shortName?: string };
  onChooseFilter?: (filter: PillFilterEntry) => void;
  hasUnread?: boolean;
  badgeMap?: BadgeMap;
  /** Stands under the rows; receives what closes the list. */
  renderFooter?: (close: () => void) => ReactNode;
};

/** What the pills of the three tabs share: one chosen community, and a list to choose another from. */
export const TabPill = ({
  screenName,
  community,
  communities,
  onChooseCommunity,
  filters,
  selectedFilter,
  onChooseFilter,
  hasUnread,
  badgeMap,
  renderFooter,
}: Props) => {
  const dispatch = useAppDispatch();
  const [isDropDownOpen, setIsDropDownOpen] = useState(false);
  const [frame, setFrame] = useState<PillFrame>();
  const wasAnyOpened = useAppSelector(select.appState.isAnyTabPillOpenedInThisSession);
  const chosen = useAppSelector(select.appState.tabsSelectedDirectory);
  const hasSeveralRoots = useAppSelector(select.selfUser.rootDirectories).length > 1;
  const familyMemberId = useAppSelector(select.selfUser.signedInMember)?.id;

  const toggle = (isOpen: boolean) => {
    setIsDropDownOpen(isOpen);
    if (!wasAnyOpened) dispatch(AppStateAction.setTempVars({ isAnyTabPillOpenedInThisSession: true }));
  };

  const choose = ({ id, name }: DirectoryEntry, store: () => void) => {
    setIsDropDownOpen(false);
    // The list is gone before the whole tab redraws for the new choice.
    requestAnimationFrame(store);
    AnalyticsService.screen(screenName, { familyMemberId, directoryName: name, directoryId: id });
  };

  const chooseCommunity = (directory: DirectoryEntry) =>
    choose(directory, () => {
      dispatch(AppStateAction.setSelectedDirectory(directory, true));
      if (directory.id !== EAdditionalDirectoryIDs.ALL_GROUPS) {
        dispatch(AppStateAction.incrementPillInstructionTextNumShown());
      }
      onChooseCommunity?.();
    });

  return (
    <>
      <Pill
        isDropDownOpen={isDropDownOpen}
        setIsDropDownOpen={toggle}
        selectedDirectoryFilter={community}
        selectedNotDirectoryFilter={selectedFilter}
        isShakingAnimationEnabled={!wasAnyOpened && !isDropDownOpen && !chosen && hasSeveralRoots}
        isDropShadowEnabled
        isOrangeOutlineEnabled
        setPillPosition={setFrame}
        hasUnreadDot={hasUnread}
      />
      <PillDropDown
        isDropDownOpen={isDropDownOpen}
        setIsDropDownOpen={toggle}
        yPosition={topBelow(frame)}
        directoryFilters={getSortedDirectories(communities)}
        showAllCommunitiesRow={hasSeveralRoots}
        selectedDirectoryFilter={community}
        setSelectedDirectoryFilter={chooseCommunity}
        notDirectoryFilters={filters}
        selectedNotDirectoryFilter={selectedFilter}
        setSelectedNotDirectoryFilter={filter => choose(filter, () => onChooseFilter?.(filter))}
        shouldAutoScrollToSelectedDirectoryFilter
        showBadges={!!badgeMap}
        badgeMap={badgeMap}
        footer={renderFooter?.(() => toggle(false))}
      />
    </>
  );
};
