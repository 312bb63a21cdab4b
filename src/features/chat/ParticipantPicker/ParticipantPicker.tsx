import type { Dispatch, SetStateAction } from 'react';
import { FlatList, Keyboard, StyleSheet, View, type ListRenderItem } from 'react-native';

import { Button, ERadioState, Layout, Pill, Radio, Text } from '../../../components';
import { allDirectories, Touchable } from '../../../constants';
import { useAppSelector } from '../../../store';
import { getSortedDirectories, isEligibleToBeShownInEventAndGroupChatCreation } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { Directory, Friend, PseudoDirectory } from '../../../types';
import { BUTTON_ROOM } from '../ChatSheet';
import { getSelectAllState, withChoices, withoutChoices } from './choices';
import { FriendRadio } from './FriendRadio';

const staffLast = ['isStaffWithoutChildren'];
const nobody: readonly number[] = [];

const useCandidates = (directoryId: number | undefined, memberIds: readonly number[]) => {
  const friendMap = useAppSelector(select.friends.map);
  const friends = useAppSelector(state =>
    select.friends.alphabetical(state, directoryId, true, staffLast, true),
  );

  return friends.filter(
    friend =>
      memberIds.includes(friend.id) || isEligibleToBeShownInEventAndGroupChatCreation(friend, friendMap),
  );
};

const keyOf = ({ id }: Friend) => String(id);

type Props = {
  community: Directory | PseudoDirectory;
  setCommunity: (community: Directory | PseudoDirectory) => void;
  /** In the order of choosing; they stay chosen whichever community is listed. */
  chosenIds: readonly number[];
  setChosenIds: Dispatch<SetStateAction<number[]>>;
  /** Those who are in the chat already: ticked, and locked. */
  memberIds?: readonly number[];
};

/** The families that can be brought into a chat, by community. */
export const ParticipantPicker = ({
  community,
  setCommunity,
  chosenIds,
  setChosenIds,
  memberIds = nobody,
}: Props) => {
  const directories = useAppSelector(select.selfUser.directories);
  const directoryId = community.id === allDirectories.id ? undefined : community.id;
  const candidates = useCandidates(directoryId, memberIds);

  const openIds = candidates.flatMap(({ id }) => (memberIds.includes(id) ? [] : id));
  const selectAllState = getSelectAllState(openIds, chosenIds);
  const areAllTicked = selectAllState === ERadioState.SELECTED;

  const tick = (isTicked: boolean, ids: readonly number[]) =>
    setChosenIds(chosen => (isTicked ? withChoices(chosen, ids) : withoutChoices(chosen, ids)));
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
      <Layout.Row style={styles.controls}>
        <Pill.Generic
          directories={getSortedDirectories(directories)}
          selectedDirectory={community}
          setSelectedDirectoryFilter={setCommunity}
          shouldShowAllCommunities
          disabled={directories.length === 1}
          pillStyle={styles.pill}
        />
        <Radio.Tristate
          value={selectAllState}
          onChange={() => tick(!areAllTicked, openIds)}
          text={<Text variant="smallEmphasized">{areAllTicked ? 'Clear all' : 'Select all'}</Text>}
          hitSlop={Touchable.hitSlop}
          style={styles.selectAll}
        />
      </Layout.Row>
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
  controls: {
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Theme.spacing(1.5),
    paddingHorizontal: Theme.spacing(2.5),
    paddingBottom: Theme.spacing(1.5),
  },
  pill: { flexShrink: 1 },
  selectAll: { flexDirection: 'row-reverse', gap: Theme.spacing(1), marginBottom: 0 },
  invite: { marginBottom: Theme.spacing(1) },
  list: { paddingHorizontal: Theme.spacing(2.5), paddingBottom: BUTTON_ROOM },
});
