import { isAxiosError } from 'axios';

import { isRefusal, withErrorRecord } from '../../../errors';
import { createOnce, type DirectoryStructureSetup } from '../../../services';
import type { AppThunk } from '../../../store';
import { DirectoryAction, UserAction } from '../../../store/actions';
import { toDirectory } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { Directory } from '../../../types';
import type { Sketch } from '../../../utils';
import { correctCommunity } from './correctCommunity';

/**
 * Creates a tree, once for all presses of what was begun, and resolves with its root. Families cannot
 * delete a whole school, so a corrected one is not made again. What cannot be corrected is told once; the next press
 * goes on with the community as it is stored.
 */
export const setUpCommunity =
  (sketch: Sketch, structure: DirectoryStructureSetup): AppThunk<Promise<Directory>> =>
  async (dispatch, getState) => {
    let obstacle: unknown;
    const root = await createOnce(sketch, structure, {
      create: (first, key) => dispatch(DirectoryAction.setupDirectoryStructure(first, key)),
      isSame: (now, earlier) => now.subdirectories[0]?.[0] === earlier.subdirectories[0]?.[0],
      correct: async (...correction) => {
        await dispatch(UserAction.fetchMyUserInfo());
        try {
          await dispatch(correctCommunity(...correction));
        } catch (error) {
          if (isAxiosError(error) && !isRefusal(error)) throw error;
          obstacle = error;
        }
      },
    });
    const stored = select.selfUser.directoryById(getState(), root.id) ?? toDirectory(root);
    if (!obstacle) return stored;

    const isOtherKind = stored.directoryType !== structure.directoryType;
    const rest = isOtherKind ? "Its kind can't be changed" : "It can't take all your changes";
    const message = `"${stored.name}" has already been created. ${rest}. Press again to go on with it.`;
    throw withErrorRecord(obstacle, { message });
  };
