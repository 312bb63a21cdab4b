import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Text } from '../Text';

const { color } = Theme.palette;
const DISABLED = '#b2b2b2';

type Props = {
  options: readonly { name: string; isDisabled?: boolean }[];
  currentOption: string;
  onPress: (name: string) => void;
};

export const SelectionTab = ({ options, currentOption, onPress }: Props) => (
  <View
    accessibilityRole="tablist"
    style={[styles.strip, options.some(option => option.isDisabled) && styles.disabledStrip]}
  >
    {options.map(({ name, isDisabled }) => {
      const isCurrent = name === currentOption;
      return (
        <BaseButton.TouchableOpacity
          key={name}
          accessibilityRole="tab"
          aria-selected={isCurrent}
          disabled={isDisabled}
          onPress={() => onPress(name)}
          style={[styles.option, isCurrent && styles.current, isDisabled && styles.disabled]}
        >
          <Text style={[styles.name, (isCurrent || isDisabled) && { color: color.white }]}>{name}</Text>
        </BaseButton.TouchableOpacity>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderRadius: 6,
    backgroundColor: color.cream,
    overflow: 'hidden',
  },
  disabledStrip: { backgroundColor: DISABLED },
  option: {
    flexBasis: '50%',
    flexShrink: 1,
    alignItems: 'center',
    paddingVertical: Theme.spacing(1),
    borderRadius: 6,
  },
  current: { backgroundColor: color.lightOrange },
  disabled: { backgroundColor: DISABLED, opacity: 0.6 },
  name: { ...Theme.fontsPresets.SemiBold, fontSize: 16, lineHeight: 20, color: color.darkBrown },
});
