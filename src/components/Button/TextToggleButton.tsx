/*
 * Shows two labelled halves in one capsule, of which the one whose value equals selectedOption is
 * highlighted. The component keeps no state: a press hands the value of that half to onChange, and
 * the highlight moves once the parent passes the new selectedOption back.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Text } from '../Text';

const { buff, lightBrown, lightOrange, white } = Theme.palette.color;

type Option<Value> = { value: Value; label: string };

type Props<Value> = {
  /**
   * The tuple type demands exactly two options. Their labels also serve as React keys, so the two
   * must differ.
   */
  options: readonly [Option<Value>, Option<Value>];
  selectedOption: Value;
  onChange: (value: Value) => void;
  style?: StyleProp<ViewStyle>;
};

export const TextToggleButton = <Value extends string | number | boolean>({
  options,
  selectedOption,
  onChange,
  style,
}: Props<Value>) => (
  <View accessibilityRole="radiogroup" style={[styles.capsule, style]}>
    {options.map(({ value, label }) => {
      // Strict equality is enough because values are strings, numbers or booleans. A
      // selectedOption that matches neither option leaves both halves plain.
      const isSelected = value === selectedOption;
      return (
        <BaseButton.TouchableWithoutFeedback
          key={label}
          accessibilityRole="radio"
          onPress={() => onChange(value)}
        >
          <View
            aria-checked={isSelected}
            style={[styles.half, isSelected && { backgroundColor: lightOrange }]}
          >
            <Text style={[styles.label, { color: isSelected ? white : lightBrown }]}>{label}</Text>
          </View>
        </BaseButton.TouchableWithoutFeedback>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  capsule: { flexDirection: 'row', height: 42, borderRadius: 32, backgroundColor: buff, overflow: 'hidden' },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 32 },
  label: { ...Theme.fontsPresets.SemiBold, fontSize: 16 },
});
