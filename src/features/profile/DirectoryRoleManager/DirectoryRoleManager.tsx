import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { BaseButton, Icons, Layout, Radio, Text } from '../../../components';
import { EDirectoryRole, Touchable } from '../../../constants';
import { useAppSelector } from '../../../store';
import { isFullOfBuddies, isRoleOffered, withoutRoles } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { DirectoryRole } from '../../../types';

const { lightOrange, white } = Theme.palette.color;

type Props = {
  /** The type of role that is edited. */
  directoryRole: EDirectoryRole;
  /** The caller's working list, of which each change hands back a new copy. */
  userDirectoryRoles: readonly DirectoryRole[];
  setDirectoryRoles: (roles: DirectoryRole[]) => void;
  title: string;
  description: string;
  icon?: ReactNode;
  learnMore?: () => void;
  style?: StyleProp<ViewStyle>;
  rowStyle?: StyleProp<ViewStyle>;
  listStyle?: StyleProp<ViewStyle>;
};

/** Ticks the communities in which an adult holds a role. Sends nothing itself. */
export const DirectoryRoleManager = ({
  directoryRole: type,
  userDirectoryRoles: roles,
  setDirectoryRoles,
  title,
  description,
  icon,
  learnMore,
  style,
  rowStyle,
  listStyle,
}: Props) => {
  const communities = useAppSelector(select.selfUser.terminalDirectories);
  const friendsIn = useAppSelector(select.friends.mapByDirectoryId);

  const rows = communities
    .filter(community => isRoleOffered(type, community))
    .map(({ id, name }) => {
      const role = { directory: id, type };
      const others = withoutRoles(roles, [role]);
      const isHeld = others.length < roles.length;
      const isFull = type === EDirectoryRole.AI_BUDDY && !isHeld && isFullOfBuddies(friendsIn, id);

      return (
        <Radio.Square
          key={id}
          value={isHeld}
          disabled={isFull}
          onChange={isTicked => setDirectoryRoles(isTicked ? [...others, role] : others)}
          text={
            <Text variant="default" style={styles.name}>
              {name}
            </Text>
          }
          style={[styles.row, isFull && styles.full, rowStyle]}
        />
      );
    });

  return (
    <View role="group" aria-label={title} style={[styles.card, style]}>
      <Layout.Row style={styles.header}>
        {icon}
        <Text variant="defaultBold" accessibilityRole="header" style={styles.name}>
          {title}
        </Text>
        {learnMore && (
          <BaseButton.TouchableOpacity
            accessibilityLabel={`Learn more: ${title}`}
            hitSlop={Touchable.hitSlop}
            onPress={learnMore}
          >
            <Icons.Info size={24} color={lightOrange} />
          </BaseButton.TouchableOpacity>
        )}
      </Layout.Row>
      <Text variant="smallMedium" color="lightBrown" style={styles.description}>
        {description}
      </Text>
      <ScrollView
        nestedScrollEnabled
        alwaysBounceVertical={false}
        keyboardShouldPersistTaps="handled"
        style={listStyle}
      >
        {rows}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { gap: Theme.spacing(1), padding: Theme.spacing(2.5), borderRadius: 15, backgroundColor: white },
  header: { alignItems: 'center', gap: Theme.spacing(1) },
  description: { lineHeight: 18 },
  row: { minHeight: 44, gap: Theme.spacing(1.5) },
  full: { opacity: 0.5 },
  name: { flex: 1 },
});
