import { useState } from 'react';

import { EDirectoryType, type StructuredDirectoryType } from '../../../constants';
import { useSketch } from '../../../hooks';
import { useAppDispatch } from '../../../store';
import { showAlert } from '../../../store/actions';
import {
  getBaseCommunityStructureForElementary,
  getBaseCommunityStructureForPreSchoolAndTeam,
  nameNode,
  removeNode,
  type Community,
  type CommunityStructure,
} from '../../../store/model';
import { sketchesBy, toastMs } from '../../../utils';

type Editor = {
  isFlat: boolean;
  structure: CommunityStructure;
  /** What the fields hold, by node. A renamed node has a new id, so no text can be applied twice. */
  typed: Readonly<Record<string, string>>;
};

/** Of the school or club that is to have the communities. */
export const treeOf = sketchesBy<[rootName?: string, type?: EDirectoryType], Editor>();

export const useStructureEditor = (rootName: string, type: StructuredDirectoryType) => {
  const dispatch = useAppDispatch();
  const startWith = (isFlat: boolean): Editor => ({
    isFlat,
    structure:
      type === EDirectoryType.ELEMENTARY
        ? getBaseCommunityStructureForElementary(rootName)
        : getBaseCommunityStructureForPreSchoolAndTeam(rootName, isFlat, type),
    typed: {},
  });
  const [untouched] = useState(() => startWith(true));
  const [editor = untouched, setEditor] = useSketch(treeOf(rootName, type));
  const { isFlat, structure, typed } = editor;
  const setStructure = (changed: CommunityStructure) => setEditor({ ...editor, structure: changed });

  const name = (id: string, text: string) => {
    const { structure: changed, error } = nameNode(structure, id, text);
    if (error) dispatch(showAlert({ type: 'error', duration: toastMs.short, message: error }));
    if (changed !== structure) setStructure(changed);

    return !error;
  };

  return {
    structure,
    isFlat,
    typed,
    changeMode: (shouldBeFlat: boolean) => {
      if (shouldBeFlat !== isFlat) setEditor(startWith(shouldBeFlat));
    },
    name,
    remove: (node: Community) => setStructure(removeNode(structure, node)),
    keepTyped: (id: string, text: string) => setEditor({ ...editor, typed: { ...typed, [id]: text } }),
    applyTyped: (id: string) => name(id, typed[id] ?? ''),
    /** Tells whether every name on the screen is now in the tree. */
    applyAllTyped: () => Object.entries(typed).every(([id, text]) => name(id, text)),
  };
};
