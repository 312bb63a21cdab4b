import { EAdditionalDirectoryIDs, EDirectoryType, RouteConstants } from '../../constants';
import { checkShouldShowCalendarNux, findDescendants } from '../../store/model';
import { EUserDataSource, type Directory, type PseudoDirectory, type User } from '../../types';
import { ObjectUtil } from '../../utils';

const { DIRECTORY, FEED } = RouteConstants.private;

const calendarTypes = [EDirectoryType.PRESCHOOL, EDirectoryType.ELEMENTARY, EDirectoryType.TEAM];

type Home = {
  user: User;
  selected: Directory | PseudoDirectory;
  terminals: readonly Directory[];
  /** The whole tree that holds the selected community. */
  selectedTree: readonly Directory[];
};

/** Whoever came to set up a community and has yet to set up its calendar starts where that is done. */
export const initialTab = ({ user, selected, terminals, selectedTree }: Home) => {
  if (user.dataSource !== EUserDataSource.NEW_DIRECTORY_CREATION) return DIRECTORY;

  const newestFirst = [...(user.directories ?? [])].sort(ObjectUtil.compare('-joinedTs'));
  const root = newestFirst.find(({ parentDir }) => !parentDir);

  if (!root) return DIRECTORY;

  const tree = root.isMacroDir ? [root, ...findDescendants(root.id, newestFirst)] : [root];
  const isOwnTree =
    selected.id === EAdditionalDirectoryIDs.ALL_GROUPS ||
    tree.some(({ id, directoryCreator }) => id === selected.id && directoryCreator === user.id);
  const newestWithCalendar = newestFirst.find(
    directory =>
      !directory.isMacroDir && calendarTypes.includes(directory.directoryType) && tree.includes(directory),
  );

  return isOwnTree && checkShouldShowCalendarNux(newestWithCalendar, terminals, selectedTree)
    ? FEED
    : DIRECTORY;
};
