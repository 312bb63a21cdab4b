import { RouteConstants } from '../../constants';
import { useHasScreen } from '../../routing';
import { useAppSelector, useParameterizedSelector } from '../../store';
import { select } from '../../store/selectors';
import { CreateCommunityRow } from './CreateCommunityRow';
import { TabPill } from './TabPill';

export const DirectoryTabPill = () => {
  const community = useAppSelector(select.selfUser.selectedDirectory);
  const joined = useAppSelector(select.selfUser.directories);
  const eligible = useParameterizedSelector(select.selfUser.eligibleDirectoriesNotPartOf);
  const canCreateCommunity = useHasScreen(RouteConstants.private.NEW_COMMUNITY_PREVIEW);

  return (
    <TabPill
      screenName={RouteConstants.private.DIRECTORY}
      community={community}
      communities={[...joined, ...eligible]}
      renderFooter={canCreateCommunity ? close => <CreateCommunityRow closeList={close} /> : undefined}
    />
  );
};
