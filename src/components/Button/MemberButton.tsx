/*
 * Draws a row that leads to one of two forms for a new family member. The member type settles the
 * icon, the default text and the form together, so these cannot disagree unless the caller passes
 * a label of its own.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { FamilyMemberType, RouteConstants } from '../../constants';
import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { IconNode } from '../IconNode';
import { Text } from '../Text';

const { lightCamel, lightOrange } = Theme.palette.color;

type Props = {
  type: FamilyMemberType;
  /**
   * Replaces the whole text, including the word "Add". An empty string counts as given, since the
   * fallback applies to null and undefined.
   */
  label?: string;
  /** The community that the form for a new child starts with. */
  preSelectedDirectory?: number;
};

/** Opens the form that adds a child or an adult to the family. */
export const MemberButton = ({ type, label, preSelectedDirectory }: Props) => {
  const navigation = useNavigation();
  // A type other than `CHILD` is treated as an adult: it gets the adult text and form, and
  // `preSelectedDirectory` is then left out.
  const isChild = type === FamilyMemberType.CHILD;
  const { ADD_CHILD_MEMBER_FORM, ADD_ADULT_MEMBER_FORM } = RouteConstants.private;
  return (
    <BaseButton.TouchableOpacity
      onPress={() =>
        isChild
          ? navigation.navigate(ADD_CHILD_MEMBER_FORM, { preSelectedDirectory })
          : navigation.navigate(ADD_ADULT_MEMBER_FORM)
      }
      style={styles.row}
    >
      <IconNode.Member type={type} />
      <Text style={styles.label}>
        {label ?? `Add ${isChild ? 'a child (and their free slots)' : 'an adult or caregiver'}`}
      </Text>
    </BaseButton.TouchableOpacity>
  );
};

/**
 * The line is drawn at the bottom edge alone, so rows stacked in a list are parted by a single
 * line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: Theme.spacing(1.5),
    borderBottomWidth: 1,
    borderBottomColor: lightCamel,
  },
  label: {
    ...Theme.fontsPresets.SemiBold,
    flexShrink: 1,
    fontSize: 16,
    color: lightOrange,
    marginLeft: Theme.spacing(1),
  },
});
