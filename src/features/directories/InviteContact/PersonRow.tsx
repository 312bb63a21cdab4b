import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Avatar, BaseButton, Icons, Text } from '../../../components';
import { useIsUnanswered } from '../../../hooks';
import { Theme } from '../../../theme';
import type { Directory, User } from '../../../types';
import { smallHexagonCroppedImage } from '../../../utils';
import { additionOf } from './useContactActions';

const { lightOrange } = Theme.palette.color;

type Props = { account?: User; title: string; subtitle?: string; children?: ReactNode };

/** Somebody who could be invited; the children stand at the right. */
export const PersonRow = ({ account, title, subtitle, children }: Props) => (
  <View style={styles.row}>
    <View aria-hidden>
      {account ? (
        <Avatar photo={smallHexagonCroppedImage(account.profilePhotoUrl)} text={account.initials} />
      ) : (
        <Avatar icon={Icons.Adult} />
      )}
    </View>
    <View style={styles.texts}>
      <Text variant="defaultEmphasized" numberOfLines={1}>
        {title}
      </Text>
      {!!subtitle && (
        <Text variant="smallMedium" color="lightBrown" numberOfLines={2}>
          {subtitle}
        </Text>
      )}
    </View>
    {children}
  </View>
);

type ActionProps = { name: string; onPress: () => void };

export const InviteButton = ({ name, onPress }: ActionProps) => (
  <BaseButton.TouchableOpacity accessibilityLabel={`Invite ${name}`} onPress={onPress} style={styles.action}>
    <Text variant="defaultEmphasized" color="lightOrange">
      Invite
    </Text>
    <Icons.Caret width={18} height={18} stroke={lightOrange} strokeWidth={2.5} />
  </BaseButton.TouchableOpacity>
);

type AccountProps = {
  account: User;
  /** A new account has none of its own yet. */
  name: string;
  community: Directory;
  canAdd: boolean;
  onAdd: (account: User, name: string) => void;
};

/** For a family that has an account. */
export const AccountAction = ({ account, name, community, canAdd, onAdd }: AccountProps) => {
  const isMember = account.directories.some(({ id }) => id === community.id);
  const isUnanswered = useIsUnanswered(additionOf(account.id, community.id));

  if (isUnanswered || (canAdd && !isMember)) {
    return (
      <BaseButton.TouchableOpacity
        accessibilityLabel={`Add to group: ${name}`}
        onPress={() => onAdd(account, name)}
        style={[styles.action, styles.longAction]}
      >
        <Text variant="smallBold" color="lightOrange">
          Add to group
        </Text>
      </BaseButton.TouchableOpacity>
    );
  }

  return (
    isMember &&
    !account.isActive && (
      <Text variant="defaultEmphasized" color="lightBrown">
        Invited
      </Text>
    )
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1.5),
    minHeight: 68,
    paddingHorizontal: Theme.spacing(2.5),
  },
  texts: { flex: 1 },
  action: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  // In large type it wraps, and leaves the name some room.
  longAction: { maxWidth: '35%' },
});
