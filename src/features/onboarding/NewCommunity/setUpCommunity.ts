import { EDirectoryType } from '../../../constants';
import { createOnce, type DirectoryStructureSetup } from '../../../services';
import type { AppThunk } from '../../../store';
import { DirectoryAction, showInfo } from '../../../store/actions';
import { toDirectory } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { Directory, DirectoryNotPartOf } from '../../../types';

/** Families cannot delete a whole school, so a corrected one is not made again. Nobody administers a friend group. */
const correct =
  ({ id, name }: DirectoryNotPartOf, structure: DirectoryStructureSetup): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    if (structure.directoryType === EDirectoryType.FRIEND) {
      const message = `Your group has already been created as "${name}".`;
      return dispatch(showInfo(message));
    }
    const isJoined = !select.selfUser.directoryById(getState(), id)?.notPartOf;
    const changes = { name: structure.subdirectories[0]?.[0], zipcode: structure.zipcode };

    return dispatch(DirectoryAction.updateAndMaybeJoinOrLeave(id, changes, isJoined));
  };

/** Creates a tree, once for all presses of what was begun under this name, and resolves with its root. */
export const setUpCommunity =
  (begun: string, structure: DirectoryStructureSetup): AppThunk<Promise<Directory>> =>
  async (dispatch, getState) => {
    const root = await createOnce(begun, structure, {
      create: (first, key) => dispatch(DirectoryAction.setupDirectoryStructure(first, key)),
      correct: (made, changed) => dispatch(correct(made, changed)),
    });

    return select.selfUser.directoryById(getState(), root.id) ?? toDirectory(root);
  };
