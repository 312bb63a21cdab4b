import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { BaseButton, Text } from '../../../components';
import { useAppSelector } from '../../../store';
import type { ResolvedEmojiReaction } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { getPills } from './reactions';

type Props = {
  reactions: readonly ResolvedEmojiReaction[];
  onPress: () => void;
  reactionsRowStyle?: StyleProp<ViewStyle>;
};

/** Sums up under a post how families reacted to it. */
export const ReactionsRow = ({ reactions, onPress, reactionsRowStyle }: Props) => {
  const pills = getPills(reactions, useAppSelector(select.selfUser.id));

  return (
    <BaseButton.TouchableOpacity
      accessibilityLabel={`Reactions: ${pills.join(', ')}`}
      onPress={onPress}
      style={[styles.row, reactionsRowStyle]}
    >
      {pills.map((pill, index) => (
        <View key={index} style={styles.pill}>
          <Text variant="extraSmallEmphasized" style={styles.text}>
            {pill}
          </Text>
        </View>
      ))}
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'flex-start',
    gap: Theme.spacing(0.5),
    marginTop: Theme.spacing(0.5),
  },
  pill: {
    paddingHorizontal: Theme.spacing(1),
    paddingVertical: Theme.spacing(0.5),
    borderRadius: Theme.spacing(1.5),
    backgroundColor: Theme.palette.color.darkCream,
  },
  text: { lineHeight: Theme.spacing(2) },
});
