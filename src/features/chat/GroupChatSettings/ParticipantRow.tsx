import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { FamilyAvatar, FamilyName, GradientText, Text } from '../../../components';
import { useFamily } from '../../../store';
import { childrenOf, getChildrenName } from '../../../store/model';
import { Theme } from '../../../theme';
import { useInvitedBy } from '../useInvitedBy';

const { lightOrange, warmOrange } = Theme.palette.color;

type Props = {
  userId: number;
  /** The family started the chat, which `organizerLabel` then says. */
  isOrganizer: boolean;
  organizerLabel: string;
};

export const ParticipantRow = memo(function ParticipantRow({ userId, isOrganizer, organizerLabel }: Props) {
  const { user, name, isStaff, isBuddy } = useFamily(userId);
  const lines = [getChildrenName(childrenOf(user)), useInvitedBy(user)].filter(Boolean);

  return (
    <View style={styles.row}>
      <FamilyAvatar userId={userId} />
      <View style={styles.texts}>
        <FamilyName name={name} isStaff={isStaff} isBuddy={isBuddy} />
        {lines.map(line => (
          <Text key={line} variant="smallMedium" color="lightBrown" numberOfLines={1} style={styles.line}>
            {line}
          </Text>
        ))}
      </View>
      {isOrganizer && (
        <GradientText colors={[lightOrange, warmOrange]} style={Theme.typography.smallBold}>
          {organizerLabel}
        </GradientText>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1.5), minHeight: 68 },
  texts: { flex: 1 },
  line: { lineHeight: 18 },
});
