import { RouteConstants } from '../../constants';
import { useAppSelector, useParameterizedSelector } from '../../store';
import { select } from '../../store/selectors';
import { CreateCommunityRow } from './CreateCommunityRow';
import { TabPill } from './TabPill';

export const DirectoryTabPill = () => {
  const community = useAppSelector(select.selfUser.selectedDirectory);
  const joined = useAppSelector(select.selfUser.directories);
  const eligible = useParameterizedSelector(select.selfUser.eligibleDirectoriesNotPartOf);

  return (
    <TabPill
      screenName={RouteConstants.private.DIRECTORY}
      community={community}
      communities={[...joined, ...eligible]}
      renderFooter={close => <CreateCommunityRow closeList={close} />}
    />
  );
};
