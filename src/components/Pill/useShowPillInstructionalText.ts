import { EAdditionalDirectoryIDs } from '../../constants';
import { useAppSelector } from '../../store';
import { select } from '../../store/selectors';

const TIMES = 3;

/** Whether to tell what the pill is for: until somebody has chosen a community often enough. */
export const useShowPillInstructionalText = (): boolean => {
  const timesChosen = useAppSelector(select.appState.pillInstructionalTextNumShown);
  const selected = useAppSelector(select.selfUser.selectedDirectory);
  const joined = useAppSelector(select.selfUser.directories);

  return timesChosen < TIMES && selected.id !== EAdditionalDirectoryIDs.ALL_GROUPS && joined.length > 1;
};
