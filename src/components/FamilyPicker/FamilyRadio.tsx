import { StyleSheet, View } from 'react-native';

import { useFamily } from '../../store';
import { Theme } from '../../theme';
import { FamilyName } from '../AvatarGroup';
import { Radio } from '../Radio';
import { Text } from '../Text';
import { FamilyAvatar, type AvatarLook } from './FamilyAvatar';

type Props = {
  userId: number;
  /** Takes the place of the family's name. */
  title?: string;
  subtitle?: string;
  avatar?: AvatarLook;
  value: boolean;
  /** Without it there is nothing to tick. */
  onChange?: (value: boolean) => void;
  isDisabled?: boolean;
};

/** A family that can be ticked, anywhere beside its picture. */
export const FamilyRadio = ({ userId, title, subtitle, avatar, value, onChange, isDisabled }: Props) => {
  const { name, isStaff } = useFamily(userId);

  const texts = (
    <View style={styles.texts}>
      <FamilyName name={title ?? name} isStaff={isStaff} />
      {!!subtitle && (
        <Text variant="smallMedium" color="lightBrown" numberOfLines={1} style={styles.subtitle}>
          {subtitle}
        </Text>
      )}
    </View>
  );

  return (
    <View style={[styles.row, isDisabled && styles.disabled]}>
      <FamilyAvatar userId={userId} {...avatar} />
      {onChange ? (
        <Radio.Base
          value={value}
          onChange={onChange}
          isDisabled={isDisabled}
          text={texts}
          style={styles.radio}
        />
      ) : (
        texts
      )}
    </View>
  );
};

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
