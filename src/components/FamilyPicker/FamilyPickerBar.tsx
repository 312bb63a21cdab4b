import { StyleSheet } from 'react-native';

import { Touchable } from '../../constants';
import { useAppSelector } from '../../store';
import { getSortedDirectories } from '../../store/model';
import { select } from '../../store/selectors';
import { Theme } from '../../theme';
import type { Directory, PseudoDirectory } from '../../types';
import { Layout } from '../Layout';
import { Pill } from '../Pill';
import { ERadioState, Radio } from '../Radio';
import { Text } from '../Text';
import { getSelectAllState } from './getSelectAllState';

type Props = {
  community: Directory | PseudoDirectory;
  setCommunity: (community: Directory | PseudoDirectory) => void;
  /** The listed families that can be ticked. */
  openIds: readonly number[];
  /** Those of other communities count for nothing here. */
  chosenIds: readonly number[];
  /** Is to tick or clear the open families, and no others. */
  onSelectAll: (areTicked: boolean) => void;
  /** Stands beside the full box, in place of "Select all". */
  clearLabel?: string;
};

/** Above a list of families: which community it shows, and the box that ticks them all. */
export const FamilyPickerBar = ({
  community,
  setCommunity,
  openIds,
  chosenIds,
  onSelectAll,
  clearLabel,
}: Props) => {
  const directories = useAppSelector(select.selfUser.directories);
  const state = getSelectAllState(openIds, chosenIds);
  const areAllTicked = state === ERadioState.SELECTED;
  const label = areAllTicked ? clearLabel : 'Select all';

  return (
    <Layout.Row style={styles.bar}>
      <Pill.Generic
        directories={getSortedDirectories(directories)}
        selectedDirectory={community}
        setSelectedDirectoryFilter={setCommunity}
        shouldShowAllCommunities
        disabled={directories.length <= 1}
        pillStyle={styles.pill}
      />
      <Radio.Tristate
        value={state}
        onChange={() => onSelectAll(!areAllTicked)}
        text={!!label && <Text variant="smallEmphasized">{label}</Text>}
        accessibilityLabel={label ?? 'Select all'}
        hitSlop={Touchable.hitSlop}
        style={styles.selectAll}
      />
    </Layout.Row>
  );
};

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Theme.spacing(1.5),
    paddingHorizontal: Theme.spacing(2.5),
    paddingBottom: Theme.spacing(1.5),
  },
  pill: { flexShrink: 1 },
  selectAll: { flexDirection: 'row-reverse', gap: Theme.spacing(1), marginBottom: 0, marginLeft: 'auto' },
});
