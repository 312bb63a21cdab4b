import { StyleSheet, View } from 'react-native';

import { useAppSelector, useParameterizedSelector } from '../../store';
import { childrenOf, hasUserRoleInDirectories, staffRoles } from '../../store/model';
import { select } from '../../store/selectors';
import { Theme } from '../../theme';
import { smallHexagonCroppedImage, TextUtil } from '../../utils';
import { Avatar } from '../Avatar';
import { BaseButton } from '../BaseButton';
import { Layout } from '../Layout';
import { Text } from '../Text';

const HEIGHT = 70;
const BOTTOM_MARGIN = 8;

/** Staff shows only for the own household and for friends: of others, the roles are not known for sure. */
const useFamily = (userId: number) => {
  const selfId = useAppSelector(select.selfUser.id);
  const self = useAppSelector(select.selfUser.data);
  const ownDirectories = useAppSelector(select.selfUser.directories);
  const friend = useParameterizedSelector(select.friends.byId, userId);
  const user = useParameterizedSelector(select.users.byId, userId);
  const friendDirectories = useParameterizedSelector(select.friends.friendDirectories, userId);

  if (userId === selfId) {
    return {
      user,
      name: self.familyName,
      isStaff: hasUserRoleInDirectories(self.familyMembers, ownDirectories, staffRoles),
    };
  }
  if (friend) {
    const email = friend.familyMembers[0]?.profileEmail?.email;
    return {
      user,
      name: friend.familyName || TextUtil.extractAliasFromEmailAddress(email) || '',
      isStaff: hasUserRoleInDirectories(friend.familyMembers, friendDirectories, staffRoles),
      isFavorite: friend.isFavorite,
    };
  }
  return { user, name: user?.familyName, isStaff: false };
};

type Props = { userId: number; onClick?: () => void };

/** One family in a list. */
const Row = ({ userId, onClick }: Props) => {
  const { user, name, isStaff, isFavorite } = useFamily(userId);
  const children = childrenOf(user)
    .map(child => child.name)
    .join(', ');

  return (
    <BaseButton.TouchableOpacity disabled={!onClick} onPress={onClick} style={styles.row}>
      <Avatar
        width={Theme.spacing(6.5875)}
        photo={smallHexagonCroppedImage(user?.profilePhotoUrl)}
        text={TextUtil.formatNonUserName(name)}
        isFavoriteVisible={isFavorite}
      />
      <View style={styles.texts}>
        <Layout.Row style={styles.firstLine}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {isStaff && <Text style={styles.staff}>Staff</Text>}
        </Layout.Row>
        {!!children && (
          <Text numberOfLines={1} style={styles.children}>
            {children}
          </Text>
        )}
      </View>
    </BaseButton.TouchableOpacity>
  );
};

export const UserRow = Object.assign(Row, { getItemHeight: () => HEIGHT + BOTTOM_MARGIN });

const { buff, darkBrown, lightBrown } = Theme.palette.color;
const { SemiBold } = Theme.fontsPresets;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: HEIGHT, marginBottom: BOTTOM_MARGIN },
  texts: { flex: 1, marginLeft: Theme.spacing(1.5) },
  firstLine: { alignItems: 'center', gap: Theme.spacing(1) },
  name: { ...SemiBold, flexShrink: 1, fontSize: 17, lineHeight: 22, color: darkBrown },
  staff: {
    ...SemiBold,
    flexShrink: 0,
    paddingHorizontal: Theme.spacing(1),
    paddingVertical: Theme.spacing(0.25),
    borderRadius: Theme.spacing(1),
    fontSize: 12,
    color: darkBrown,
    backgroundColor: buff,
    overflow: 'hidden',
  },
  children: { ...SemiBold, fontSize: 14, lineHeight: 18, color: lightBrown },
});
