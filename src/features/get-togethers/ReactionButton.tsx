import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Button, EPrimaryButtonType, EPrimaryButtonVariant, IconNode, Text } from '../../components';
import { EDirection, EReactionType } from '../../constants';
import { useParameterizedSelector } from '../../store';
import { getIsOneOnOneAvailability } from '../../store/model';
import { select } from '../../store/selectors';
import { Theme } from '../../theme';

type Props = {
  availability: { id: number };
  type: EReactionType;
  isActive: boolean;
  onActionClick: () => void;
  style?: StyleProp<ViewStyle>;
};

const { lightBrown, lightOrange } = Theme.palette.color;

/** One of the two answers to an invitation. */
export const ReactionButton = ({ availability, type, isActive, onActionClick, style }: Props) => {
  const stored = useParameterizedSelector(select.availabilities.byId, availability.id);
  const isWave = type === EReactionType.WAVE;
  const color = isActive ? lightOrange : lightBrown;

  return (
    <View style={styles.column}>
      <Button.Primary
        type={EPrimaryButtonType.FLAT}
        variant={isWave ? EPrimaryButtonVariant.TRANSPARENT : undefined}
        label={isWave ? 'Not this time' : 'Yes'}
        labelStyle={[Theme.typography.smallBold, { color }]}
        icon={
          <IconNode.Thumbs
            isActive={isActive}
            direction={isWave ? EDirection.DOWN : undefined}
            size={20}
            color={color}
          />
        }
        isSelected={isActive}
        onPress={onActionClick}
        style={[styles.button, style]}
      />
      {isWave && stored && !getIsOneOnOneAvailability(stored) && (
        <Text variant="extraSmallMedium" color="lightBrown" style={styles.note}>
          Mutes event
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  column: { flex: 1 },
  button: { gap: Theme.spacing(1), paddingHorizontal: Theme.spacing(1), borderRadius: 30 },
  note: { marginTop: Theme.spacing(0.75), textAlign: 'center' },
});
