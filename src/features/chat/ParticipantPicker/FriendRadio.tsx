import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { FamilyName, Radio, Text } from '../../../components';
import { useFamily } from '../../../store';
import { childrenOf, getUserChildrenRepr } from '../../../store/model';
import { Theme } from '../../../theme';
import type { Friend } from '../../../types';
import { TextUtil } from '../../../utils';
import { FamilyAvatar } from '../FamilyAvatar';
import { useInvitedBy } from '../useInvitedBy';

const MAX_CHILDREN_LENGTH = 30;

type Props = {
  item: Friend;
  value?: boolean;
  onValueToggle?: (value: boolean, userId: number) => void;
  isDisabled?: boolean;
  showToggle?: boolean;
};

/** A family that can be ticked, anywhere beside its picture. */
export const FriendRadio = memo(function FriendRadio({
  item,
  value = false,
  onValueToggle,
  isDisabled,
  showToggle = true,
}: Props) {
  const { name, isStaff } = useFamily(item.id);
  const invitedBy = useInvitedBy(item);
  const subtitle = item.isActive
    ? TextUtil.clip(getUserChildrenRepr(childrenOf(item)), MAX_CHILDREN_LENGTH)
    : invitedBy;

  const texts = (
    <View style={styles.texts}>
      <FamilyName name={name} isStaff={isStaff} />
      {!!subtitle && (
        <Text variant="smallMedium" color="lightBrown" numberOfLines={1} style={styles.subtitle}>
          {subtitle}
        </Text>
      )}
    </View>
  );

  return (
    <View style={[styles.row, isDisabled && styles.disabled]}>
      <FamilyAvatar userId={item.id} />
      {showToggle ? (
        <Radio.Base
          value={value}
          onChange={isTicked => onValueToggle?.(isTicked, item.id)}
          isDisabled={isDisabled}
          text={texts}
          style={styles.radio}
        />
      ) : (
        texts
      )}
    </View>
  );
});

// The bench finds the rows by this name, which a release build would shorten.
FriendRadio.displayName = 'FriendRadio';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1.5), minHeight: 68 },
  disabled: { opacity: 0.4 },
  radio: {
    flex: 1,
    flexDirection: 'row-reverse',
    alignSelf: 'stretch',
    gap: Theme.spacing(1),
    marginBottom: 0,
  },
  texts: { flex: 1 },
  subtitle: { lineHeight: 18 },
});
