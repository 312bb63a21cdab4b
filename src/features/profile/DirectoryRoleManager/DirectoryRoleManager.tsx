import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { cardStyles, ProfileCard, Radio, Text } from '../../../components';
import { EDirectoryRole } from '../../../constants';
import { useAppSelector } from '../../../store';
import { getCommunityName, isFullOfBuddies, isRoleOffered, withoutRoles } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { DirectoryRole } from '../../../types';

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
}: Props) => {
  const communities = useAppSelector(select.selfUser.terminalDirectories);
  const map = useAppSelector(select.selfUser.directoryMap);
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
            <Text
              variant="default"
              text={getCommunityName({ id, name }, map)}
              style={cardStyles.choiceLabel}
            />
          }
          style={[cardStyles.choice, isFull && styles.full, rowStyle]}
        />
      );
    });

  return (
    <ProfileCard icon={icon} title={title} learnMore={learnMore} contentStyle={style}>
      <Text variant="smallMedium" color="lightBrown" style={styles.description}>
        {description}
      </Text>
      {rows}
    </ProfileCard>
  );
};

const styles = StyleSheet.create({ description: { lineHeight: 18 }, full: { opacity: 0.5 } });
