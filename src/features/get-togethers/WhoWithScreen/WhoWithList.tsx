import { FlatList, StyleSheet, type ListRenderItem } from 'react-native';

import { BUTTON_ROOM, Text } from '../../../components';
import { Theme } from '../../../theme';
import type { VisibilitySelection } from '../../../types';
import { InviteeRow } from './InviteeRow';
import { findSelection } from './selections';

type Props = {
  listed: readonly VisibilitySelection[];
  selections: readonly VisibilitySelection[];
  onToggle: (row: VisibilitySelection, isTicked: boolean) => void;
};

const keyOf = ({ user }: VisibilitySelection) => String(user);

export const WhoWithList = ({ listed, selections, onToggle }: Props) => {
  const renderRow: ListRenderItem<VisibilitySelection> = ({ item }) => {
    const isSelected = findSelection(selections, item) >= 0;
    const isSiblingSelected = !isSelected && selections.some(({ user }) => user === item.user);

    return (
      <InviteeRow {...item} isSelected={isSelected} isDisabled={isSiblingSelected} onToggle={onToggle} />
    );
  };

  return (
    <FlatList
      data={listed}
      keyExtractor={keyOf}
      renderItem={renderRow}
      windowSize={7}
      ListEmptyComponent={
        <Text variant="default" color="lightBrown" style={styles.empty}>
          Oops, no one has joined this community yet
        </Text>
      }
      contentContainerStyle={styles.list}
    />
  );
};

const styles = StyleSheet.create({
  list: { paddingHorizontal: Theme.spacing(2.5), paddingBottom: BUTTON_ROOM },
  empty: { marginTop: Theme.spacing(6), textAlign: 'center' },
});
