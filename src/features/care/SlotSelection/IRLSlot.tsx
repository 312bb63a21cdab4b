import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { Avatar, AvatarGroup, BaseButton, Text } from '../../../components';
import { TimeHook } from '../../../hooks';
import { useAppSelector } from '../../../store';
import { getPhotosAndInitials, isSameSlot, type TimeSlotOption } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { SlotOption, FamilyMember } from '../../../types';
import { smallHexagonCroppedImage, TextUtil } from '../../../utils';
import { hasBegun } from './slotRules';

const { buff, lightOrange, white } = Theme.palette.color;

const FACE_WIDTH = Theme.spacing(4);

type FreeChild = { familyMember: number; isFavorite?: boolean };

type Props = {
  slotOption: TimeSlotOption;
  onPress: () => void;
  selectedSlotOptions: readonly SlotOption[];
  selectedDay?: string;
  slotLabelStyle?: StyleProp<TextStyle>;
  isDisabled?: boolean;
  /** The `labelWithDay` of the parts of the day that clash with a commitment. */
  invalidSlotOptions?: readonly string[];
  shouldPluralizeLabel?: boolean;
  /** The children of friends who are free then. */
  friendsChildrenFreePassiveSlots?: readonly FreeChild[];
  /** The own children who are. */
  goingOpenChildFreePassiveSlots?: readonly Pick<FamilyMember, 'name' | 'photoUrl'>[];
};

/** Favourites first, then by name. */
const useFriends = (free: readonly FreeChild[] = []) => {
  const members = useAppSelector(select.people.members);

  return free
    .flatMap(({ familyMember, isFavorite = false }) => {
      const member = members[familyMember];
      return member ? { ...member, isFavorite } : [];
    })
    .sort(
      (one, other) => Number(other.isFavorite) - Number(one.isFavorite) || one.name.localeCompare(other.name),
    );
};

/** One part of the selected day. */
export const IRLSlot = ({ slotOption, onPress, ...props }: Props) => {
  const friends = useFriends(props.friendsChildrenFreePassiveSlots);
  const favorites = friends.filter(({ isFavorite }) => isFavorite).length;
  const match = favorites > 0 ? props.goingOpenChildFreePassiveSlots?.[0] : undefined;
  const isTooLate = TimeHook.useByClock(() => hasBegun(slotOption));
  const clashes = !!props.invalidSlotOptions?.includes(slotOption.labelWithDay);
  const isDisabled =
    !props.selectedDay ||
    !!props.isDisabled ||
    clashes ||
    isTooLate ||
    props.selectedSlotOptions.some(pick => isSameSlot(pick, slotOption));
  const matchNote = match && `${match.name} ${favorites > 1 ? 'has matches' : 'has a match'}`;
  const note = clashes ? 'You have an existing commitment' : matchNote;

  return (
    <BaseButton.Pressable
      disabled={isDisabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.slot,
        match && styles.match,
        pressed && styles.pressed,
        isDisabled && styles.disabled,
      ]}
    >
      {match && (
        <Avatar
          width={FACE_WIDTH}
          photo={smallHexagonCroppedImage(match.photoUrl)}
          text={TextUtil.formatNonUserName(match.name)}
        />
      )}
      <View style={styles.texts}>
        <Text variant="defaultEmphasized" style={props.slotLabelStyle}>
          {TextUtil.upperFirst(slotOption.label) + (props.shouldPluralizeLabel ? 's' : '')}
        </Text>
        {!!note && <Text variant="smallMedium" color="lightBrown" text={note} />}
      </View>
      {friends.length > 0 && (
        <AvatarGroup photoOrInitials={getPhotosAndInitials(friends)} maxShownAvatars={3} width={FACE_WIDTH} />
      )}
    </BaseButton.Pressable>
  );
};

const styles = StyleSheet.create({
  slot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1),
    minHeight: Theme.spacing(6),
    paddingHorizontal: Theme.spacing(2),
    borderWidth: 1.5,
    borderColor: white,
    borderRadius: Theme.spacing(2),
    backgroundColor: white,
  },
  texts: { flex: 1, alignItems: 'center' },
  match: { borderColor: lightOrange },
  pressed: { borderColor: lightOrange, backgroundColor: buff },
  disabled: { opacity: 0.5 },
});
