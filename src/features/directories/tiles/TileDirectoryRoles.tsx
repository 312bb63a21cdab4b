import { StyleSheet, View } from 'react-native';

import { Icons, Text } from '../../../components';
import { EDirectoryRole } from '../../../constants';
import { Theme } from '../../../theme';

const badges = [
  { role: EDirectoryRole.PARENT_LEADER, name: 'Parent leader', Icon: Icons.DirectoryFlag, opacity: 1 },
  { role: EDirectoryRole.STAFF_TERMINAL, name: 'Staff', Icon: Icons.DirectoryApple, opacity: 1 },
  { role: EDirectoryRole.AI_BUDDY, name: 'Quillet buddy', Icon: Icons.AIBuddy, opacity: 0.6 },
  { role: EDirectoryRole.ADMIN_ROOT, name: 'Administrator', Icon: Icons.Admin, opacity: 0.6 },
];

const badgesOf = (roles: readonly EDirectoryRole[]) => badges.filter(({ role }) => roles.includes(role));

/** What a screen reader says for the badges. */
export const getRoleNames = (roles: readonly EDirectoryRole[]) => badgesOf(roles).map(({ name }) => name);

export const TileDirectoryRoles = ({ familyRoles = [] }: { familyRoles?: readonly EDirectoryRole[] }) =>
  familyRoles.length > 0 && (
    <View aria-hidden style={styles.row}>
      <Text variant="smallBold" color="white">
        {' ·'}
      </Text>
      {badgesOf(familyRoles).map(({ role, Icon, opacity }) => (
        <Icon key={role} width={16} height={16} stroke={Theme.palette.color.white} opacity={opacity} />
      ))}
    </View>
  );

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 2 } });
