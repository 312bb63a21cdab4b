import type { StyleProp, ViewStyle } from 'react-native';

import { Pill } from '../../../components';
import { useParameterizedSelector } from '../../../store';
import { getSortedDirectories } from '../../../store/model';
import { select } from '../../../store/selectors';

type Props = {
  rootDirectoryId: number;
  directoryId: number;
  onChange: (directoryId: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** Chooses among the family's communities in one school or club, and the groupings above them. */
export const TreePill = ({ rootDirectoryId, directoryId, onChange, style }: Props) => {
  const tree = useParameterizedSelector(select.selfUser.allDirectoriesInTree, rootDirectoryId);
  const selected = useParameterizedSelector(select.selfUser.directoryById, directoryId);

  return (
    <Pill.Generic
      directories={getSortedDirectories(tree)}
      selectedDirectory={selected ?? undefined}
      setSelectedDirectoryFilter={({ id }) => onChange(id)}
      pillStyle={style}
    />
  );
};
