import { useAppSelector } from '../../../store';
import { getNotSelfRootDirectory } from '../../../store/model';
import { select } from '../../../store/selectors';

/** A community that is a root itself has no `root`. */
export const useCommunityWithRoot = (directoryId = 0) => {
  const map = useAppSelector(select.selfUser.directoryMap);

  return { community: map[directoryId], root: map[getNotSelfRootDirectory(directoryId, map) ?? 0] };
};
