import { useAppSelector } from '../../../store';
import { getCommunityName, getNotSelfRootDirectory } from '../../../store/model';
import { select } from '../../../store/selectors';

/** A community that is a root itself has no `root`. The `name` is for the screen, and goes into no invitation. */
export const useCommunityWithRoot = (directoryId = 0) => {
  const map = useAppSelector(select.selfUser.directoryMap);
  const community = map[directoryId];

  return {
    community,
    root: map[getNotSelfRootDirectory(directoryId, map) ?? 0],
    name: community ? getCommunityName(community, map) : '',
  };
};
