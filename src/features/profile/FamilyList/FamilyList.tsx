import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Button, EPrimaryButtonType, Text } from '../../../components';
import { FamilyMemberType, RouteConstants } from '../../../constants';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { FamilyCell, type FamilyOrMember } from './FamilyCell';

const { ADULT_MEMBER_FORM, CHILD_MEMBER_FORM, FAMILY_MEMBER_FORM } = RouteConstants.private;

const formOf = ({ type, familyName }: FamilyOrMember) => {
  if (familyName) return FAMILY_MEMBER_FORM;

  return type === FamilyMemberType.CHILD ? CHILD_MEMBER_FORM : ADULT_MEMBER_FORM;
};

type Props = {
  familyWithMembers: readonly FamilyOrMember[];
  disableImageCLick?: boolean;
  /** Of each row. */
  style?: StyleProp<ViewStyle>;
};

/** A family and its members, each with the way to its form. */
export const FamilyList = ({ familyWithMembers, disableImageCLick, style }: Props) => {
  const navigation = useNavigation();

  return (
    <FlatList
      data={familyWithMembers}
      keyExtractor={(_, index) => String(index)}
      showsVerticalScrollIndicator={false}
      renderItem={({ item }) => (
        <View style={[styles.row, style]}>
          <FamilyCell
            model={item}
            width={40}
            cornerRadius={6}
            showOnlyImage
            disableExpandableImage={disableImageCLick}
          />
          <Text variant="default" style={styles.name}>
            {TextUtil.clip(item.familyName || item.name, 20)}
            {!!item.familyName && ' (family)'}
          </Text>
          <Button.Primary
            type={EPrimaryButtonType.FLAT}
            label="Edit profile"
            onPress={() => navigation.navigate(formOf(item), { id: item.id })}
          />
        </View>
      )}
    />
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1),
    paddingVertical: Theme.spacing(1),
  },
  name: { flex: 1 },
});
