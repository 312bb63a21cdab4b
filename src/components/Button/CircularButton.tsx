/*
 * Draws a round button with a gradient that stands for a day. Two independent facts set its look:
 * whether it is the active one, which picks the gradient and the text colour, and whether its date
 * is among `freeDays`, which adds a mark. The mark depends on both.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { shadow, Theme } from '../../theme';
import { toggled } from '../../utils';
import { BaseButton } from '../BaseButton';
import { Text } from '../Text';

const { buff, darkBrown, white } = Theme.palette.color;

type Colors = readonly [string, string, ...string[]];

type Props = {
  title?: string;
  date?: string;
  /**
   * Compared with `date` as plain text, so both must be written in the same format.
   */
  freeDays?: readonly string[];
  isActive?: boolean;
  activeColorGradient: Colors;
  inActiveColorGradient: Colors;
  addShadow?: boolean;
  onPress?: () => void;
  /** Takes the place of the title and the date. */
  children?: ReactNode;
  /**
   * Goes to the gradient circle, whereas `containerStyle` goes to the touchable around it, which
   * also carries the shadow.
   */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
};

/** A day to choose, marked when the family is free on it. */
export const CircularButton = ({
  title,
  date,
  freeDays = [],
  isActive = false,
  activeColorGradient,
  inActiveColorGradient,
  addShadow,
  onPress,
  children,
  style,
  containerStyle,
  titleStyle,
}: Props) => {
  // A button without a date is not marked, whatever the list holds.
  const isFree = date !== undefined && freeDays.includes(date);
  // The active button is disabled, so a choice cannot be undone by pressing it again. A free day
  // gets a white ring while active and a buff filling otherwise. The text skips a missing part:
  // "Mon" and "12" give two lines, "Mon" alone gives one.
  return (
    <BaseButton.GestureHandlerTouchableOpacity
      {...toggled(isActive)}
      disabled={isActive}
      onPress={onPress}
      style={[styles.button, addShadow && styles.shadow, containerStyle]}
    >
      <LinearGradient
        colors={isActive ? activeColorGradient : inActiveColorGradient}
        style={[styles.outer, style]}
      >
        <View style={[styles.inner, isFree && (isActive ? styles.ring : styles.fill)]}>
          {children ?? (
            <Text style={[styles.title, { color: isActive ? white : darkBrown }, titleStyle]}>
              {[title, date].filter(Boolean).join('\n')}
            </Text>
          )}
        </View>
      </LinearGradient>
    </BaseButton.GestureHandlerTouchableOpacity>
  );
};

/**
 * The inner circle is 54 wide in an outer one of 60, which leaves a rim of 3 on each side where
 * the gradient shows around the filling.
 */
const styles = StyleSheet.create({
  button: { width: 60, height: 60, borderRadius: 30 },
  shadow: shadow(0, 2, 8, 0.25),
  outer: { width: 60, height: 60, borderRadius: 30, alignItems: 'center', justifyContent: 'center' },
  inner: { width: 54, height: 54, borderRadius: 27, alignItems: 'center', justifyContent: 'center' },
  ring: { borderWidth: 2, borderColor: white },
  fill: { backgroundColor: buff },
  title: { ...Theme.fontsPresets.SemiBold, fontSize: 20, lineHeight: 22, textAlign: 'center' },
});
