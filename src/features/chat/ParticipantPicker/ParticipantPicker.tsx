import { FlatList, Keyboard, StyleSheet, View, type ListRenderItem } from 'react-native';

import { Button, BUTTON_ROOM, FamilyPickerBar, useInvitableFamilies } from '../../../components';
import { allDirectories } from '../../../constants';
import { Theme } from '../../../theme';
import type { Directory, Friend, PseudoDirectory } from '../../../types';
import { FriendRadio } from './FriendRadio';
import type { useChosenFamilies } from './useChosenFamilies';

const nobody: readonly number[] = [];

const keyOf = ({ id }: Friend) => String(id);

type Props = {
  community: Directory | PseudoDirectory;
  setCommunity: (community: Directory | PseudoDirectory) => void;
  /** In the order of choosing; they stay chosen whichever community is listed. */
  chosenIds: readonly number[];
  changeChosenIds: ReturnType<typeof useChosenFamilies>[1];
  /** Those who are in the chat already: ticked, and locked. */
  memberIds?: readonly number[];
};

/** The families that can be brought into a chat, by community. */
export const ParticipantPicker = ({
  community,
  setCommunity,
  chosenIds,
  changeChosenIds,
  memberIds = nobody,
}: Props) => {
  const directoryId = community.id === allDirectories.id ? undefined : community.id;
  const candidates = useInvitableFamilies(community.id, memberIds);

  const openIds = candidates.flatMap(({ id }) => (memberIds.includes(id) ? [] : id));

  const tick = (isTicked: boolean, ids: readonly number[]) =>
    changeChosenIds(chosen =>
      isTicked ? [...new Set([...chosen, ...ids])] : chosen.filter(id => !ids.includes(id)),
    );
  const toggle = (isTicked: boolean, userId: number) => tick(isTicked, [userId]);

  const renderRow: ListRenderItem<Friend> = ({ item }) => {
    const isMember = memberIds.includes(item.id);

    return (
      <FriendRadio
        item={item}
        value={isMember || chosenIds.includes(item.id)}
        isDisabled={isMember}
        onValueToggle={toggle}
      />
    );
  };

  return (
    <View style={styles.picker} onTouchStart={Keyboard.dismiss}>
      <FamilyPickerBar
        community={community}
        setCommunity={setCommunity}
        openIds={openIds}
        chosenIds={chosenIds}
        onSelectAll={areTicked => tick(areTicked, openIds)}
        clearLabel="Clear all"
      />
      <FlatList
        // Another community is read from its top.
        key={community.id}
        data={candidates}
        keyExtractor={keyOf}
        renderItem={renderRow}
        windowSize={7}
        ListHeaderComponent={
          <Button.InviteAFamily
            directoryId={directoryId}
            onInviteCallback={userId => toggle(true, userId)}
            style={styles.invite}
          />
        }
        contentContainerStyle={styles.list}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  picker: { flex: 1 },
  invite: { marginBottom: Theme.spacing(1) },
  list: { paddingHorizontal: Theme.spacing(2.5), paddingBottom: BUTTON_ROOM },
});
