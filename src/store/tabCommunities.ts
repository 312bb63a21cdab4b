import { allDirectories } from '../constants';
import type { Directory, PseudoDirectory } from '../types';
import { useAppSelector, useParameterizedSelector } from './hooks';
import { checkShouldShowCalendarNux, getDirectoryToUseForChatAndFeedTab } from './model';
import { select, selectChatTabCommunity } from './selectors';

type Community = Directory | PseudoDirectory;

export const useChatTabCommunity = (): Community => useAppSelector(selectChatTabCommunity);

/** The same for the Feed tab, which also shows what an administrator sees, but no administrators' community. */
export const useFeedTabCommunity = (): Community => {
  const selected = useAppSelector(select.selfUser.selectedDirectory);
  const joined = useAppSelector(select.selfUser.directories);
  const administered = useParameterizedSelector(select.selfUser.eligibleDirectoriesNotPartOf, true);
  const map = useAppSelector(select.selfUser.directoryMap);

  return (
    getDirectoryToUseForChatAndFeedTab(selected, [...joined, ...administered], map, true) ?? allDirectories
  );
};

/** Whether the calendar set-up is suggested for the chosen community. */
export const useShouldShowCalendarNux = (): boolean => {
  const selected = useAppSelector(select.selfUser.selectedDirectory);
  const terminals = useAppSelector(select.selfUser.terminalDirectories);
  const tree = useParameterizedSelector(select.selfUser.allDirectoriesInTree, selected.id);

  return checkShouldShowCalendarNux(selected, terminals, tree);
};
