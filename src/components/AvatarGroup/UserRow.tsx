import { StyleSheet, View } from 'react-native';

import { useFamily } from '../../store';
import { childrenOf } from '../../store/model';
import { Theme } from '../../theme';
import { smallHexagonCroppedImage, TextUtil } from '../../utils';
import { Avatar } from '../Avatar';
import { BaseButton } from '../BaseButton';
import { Text } from '../Text';
import { FamilyName } from './FamilyName';

const HEIGHT = 70;
const BOTTOM_MARGIN = 8;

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
        <FamilyName name={name} isStaff={isStaff} />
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

const { lightBrown } = Theme.palette.color;
const { SemiBold } = Theme.fontsPresets;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: HEIGHT, marginBottom: BOTTOM_MARGIN },
  texts: { flex: 1, marginLeft: Theme.spacing(1.5) },
  children: { ...SemiBold, fontSize: 14, lineHeight: 18, color: lightBrown },
});
