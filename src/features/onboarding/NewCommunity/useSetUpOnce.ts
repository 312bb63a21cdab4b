import { useRef } from 'react';

import type { DirectoryStructureSetup } from '../../../services';
import { useAppDispatch } from '../../../store';
import { DirectoryAction } from '../../../store/actions';
import { toDirectory } from '../../../store/model';
import type { Directory } from '../../../types';

/**
 * Gives a way to create a tree, which resolves with its root. A screen creates only one: when a later step has
 * failed and the button is pressed again, it gets the same root.
 */
export const useSetUpOnce = () => {
  const dispatch = useAppDispatch();
  const request = useRef<Promise<Directory>>(undefined);

  return (structure: DirectoryStructureSetup) => {
    const root =
      request.current ??
      dispatch(DirectoryAction.setupDirectoryStructure(structure)).then(toDirectory, (error: unknown) => {
        request.current = undefined;
        throw error;
      });
    request.current = root;

    return root;
  };
};
