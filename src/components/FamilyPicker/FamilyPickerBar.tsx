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

type Props = {
  community: Directory | PseudoDirectory;
  setCommunity: (community: Directory | PseudoDirectory) => void;
  selectAllState: ERadioState;
  onSelectAll: () => void;
  /** Stands beside the full box, in place of "Select all". */
  clearLabel?: string;
};

/** Above a list of families: which community it shows, and the box that ticks them all. */
export const FamilyPickerBar = ({
  community,
  setCommunity,
  selectAllState,
  onSelectAll,
  clearLabel,
}: Props) => {
  const directories = useAppSelector(select.selfUser.directories);
  const label = selectAllState === ERadioState.SELECTED ? clearLabel : 'Select all';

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
        value={selectAllState}
        onChange={onSelectAll}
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
