import { useRef, useState } from 'react';

import { EDirectoryType, type StructuredDirectoryType } from '../../../constants';
import { useAppDispatch } from '../../../store';
import { showAlert } from '../../../store/actions';
import {
  getBaseCommunityStructureForElementary,
  getBaseCommunityStructureForPreSchoolAndTeam,
  nameNode,
  removeNode,
  type Community,
} from '../../../store/model';

export const useStructureEditor = (rootName: string, type: StructuredDirectoryType) => {
  const dispatch = useAppDispatch();
  const baseTree = (isFlat: boolean) =>
    type === EDirectoryType.ELEMENTARY
      ? getBaseCommunityStructureForElementary(rootName)
      : getBaseCommunityStructureForPreSchoolAndTeam(rootName, isFlat, type);

  const [isFlat, setIsFlat] = useState(true);
  const [structure, setStructure] = useState(() => baseTree(true));
  /** What the fields hold, by node. A renamed node has a new id, so no text can be applied twice. */
  const typed = useRef(new Map<string, string>());

  const name = (id: string, text: string) => {
    const { structure: changed, error } = nameNode(structure, id, text);
    if (error) dispatch(showAlert({ type: 'error', duration: 4000, message: error }));
    if (changed !== structure) setStructure(changed);

    return !error;
  };

  return {
    structure,
    isFlat,
    changeMode: (shouldBeFlat: boolean) => {
      if (shouldBeFlat === isFlat) return;
      setIsFlat(shouldBeFlat);
      setStructure(baseTree(shouldBeFlat));
    },
    name,
    remove: (node: Community) => setStructure(removeNode(structure, node)),
    keepTyped: (id: string, text: string) => typed.current.set(id, text),
    applyTyped: (id: string) => name(id, typed.current.get(id) ?? ''),
    /** Tells whether every name on the screen is now in the tree. */
    applyAllTyped: () => [...typed.current].every(([id, text]) => name(id, text)),
  };
};
