import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Avatar, BaseButton, EAvatarMaskType, ExpandableImageView, Icons, Text } from '../../../components';
import { FamilyMemberType, RouteConstants } from '../../../constants';
import { Theme } from '../../../theme';
import type { FamilyMember, User } from '../../../types';
import { DateUtil, TextUtil } from '../../../utils';

/** A family or one of its members. */
export type FamilyOrMember = { id: number } & Partial<
  Pick<FamilyMember, 'type' | 'name' | 'dateOfBirth' | 'photoUrl' | 'originalPhotoUrl'> &
    Pick<User, 'familyName' | 'profilePhotoUrl' | 'originalProfilePhotoUrl'>
>;

type Props = {
  model: FamilyOrMember;
  width: number;
  cornerRadius?: number;
  showOnlyImage?: boolean;
  /** Puts the label under the hexagon in place of into it. */
  showBottomDetails?: boolean;
  disableExpandableImage?: boolean;
  isSignedInUser?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const FamilyCell = ({
  model,
  width,
  cornerRadius,
  showOnlyImage,
  showBottomDetails,
  ...props
}: Props) => {
  const navigation = useNavigation();
  const name = model.name || model.familyName;
  const isChild = model.type === FamilyMemberType.CHILD;
  const photo = model.photoUrl || model.profilePhotoUrl || undefined;
  const fullPhoto = model.originalPhotoUrl || model.photoUrl || model.originalProfilePhotoUrl || photo;
  const color = showBottomDetails ? 'darkBrown' : 'white';

  return (
    <View style={[{ width }, props.style]}>
      <ExpandableImageView imageUri={fullPhoto} disabled={props.disableExpandableImage}>
        <Avatar
          width={width}
          cornerRadius={cornerRadius}
          photo={photo}
          maskType={photo ? EAvatarMaskType.DARK_GRADIENT : undefined}
          text={TextUtil.formatNonUserName(name)}
        />
      </ExpandableImageView>
      {!showOnlyImage && (
        <View style={[styles.details, !showBottomDetails && styles.inside]}>
          <Text variant="smallBold" color={color} text={TextUtil.clip(name, Math.floor(width / 10) - 2)} />
          {isChild && !!model.dateOfBirth && (
            <Text variant="extraSmall" color={color} text={DateUtil.formatAge(model.dateOfBirth)} />
          )}
          {isChild && !fullPhoto && props.isSignedInUser && !showBottomDetails && (
            <BaseButton.TouchableOpacity
              onPress={() => navigation.navigate(RouteConstants.private.CHILD_MEMBER_FORM, { id: model.id })}
              style={styles.addPhoto}
            >
              <Icons.Person size={14} color={Theme.palette.color.white} />
              <Text variant="extraSmall" color={color} text="+ Add photo" />
            </BaseButton.TouchableOpacity>
          )}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  details: { alignItems: 'center', gap: 2, pointerEvents: 'box-none' },
  inside: { position: 'absolute', left: 0, right: 0, bottom: Theme.spacing(1) },
  addPhoto: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
