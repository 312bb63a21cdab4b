import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { AvatarGroup, BaseButton, Text, type FacepileItem, type IconComponent } from '../../../components';
import { Theme } from '../../../theme';
import { describedBy } from '../../../utils';

const { buff, lightOrange } = Theme.palette.color;

const PICTURE_WIDTH = 44;

type Picture =
  | { icon?: IconComponent; photoOrInitials?: never }
  | { icon?: never; photoOrInitials: readonly FacepileItem[] };

type Props = Picture & { title: string; subtitle?: string; onPress: () => void; disabled?: boolean };

export const SheetOption = ({ title, subtitle, onPress, disabled, icon: Icon, photoOrInitials }: Props) => {
  const subtitleId = useId();

  return (
    <BaseButton.TouchableOpacity
      accessibilityLabel={title}
      {...(subtitle ? describedBy(subtitleId, subtitle) : undefined)}
      disabled={disabled}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.texts}>
        <Text variant="defaultEmphasized">{title}</Text>
        {!!subtitle && (
          <Text id={subtitleId} variant="smallMedium" color="lightBrown">
            {subtitle}
          </Text>
        )}
      </View>
      <View style={styles.picture}>
        {Icon && <Icon width={28} height={28} stroke={lightOrange} />}
        {photoOrInitials && (
          <AvatarGroup
            photoOrInitials={photoOrInitials}
            maxShownAvatars={3}
            width={PICTURE_WIDTH}
            gap={-10}
            borderVisible
            borderColor={buff}
          />
        )}
      </View>
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Theme.spacing(7),
    paddingVertical: Theme.spacing(1.25),
    paddingLeft: Theme.spacing(2),
    paddingRight: Theme.spacing(1),
    borderRadius: Theme.spacing(1.5),
    backgroundColor: buff,
  },
  texts: { flex: 1, gap: 2 },
  picture: { minWidth: PICTURE_WIDTH, alignItems: 'center' },
});
