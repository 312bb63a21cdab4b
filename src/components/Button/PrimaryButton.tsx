/*
 * Draws the app's general button in four types and three colour variants. The component holds
 * little styling itself: it looks up the type in the `looks` table, then the variant within that
 * entry, and lays the caller's styles on top. Presses go through the tracking button, which sends
 * the analytics event, if one is named, before it calls `onPress`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, type ReactNode } from 'react';
import {
  StyleSheet,
  type GestureResponderEvent,
  type Insets,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { shadow, Theme } from '../../theme';
import { toggled } from '../../utils';
import { EventTrackingBtn, type EventTracking } from '../BaseButton';
import { Text } from '../Text';

/**
 * Picks the entry in `looks`. That table is a full record of this enum, so a new type does not
 * compile until it has a look.
 */
export enum EPrimaryButtonType {
  FLAT = 'flat',
  GRADIENT = 'gradient',
  LABEL = 'label',
  SHADOW = 'shadow',
}

/**
 * Not every type has an entry for each variant; the gradient type, for one, takes its colours from
 * `gradient` and ignores this.
 */
export enum EPrimaryButtonVariant {
  ORANGE = 'orange',
  RED = 'red',
  TRANSPARENT = 'transparent',
}

export enum EPrimaryButtonIconPosition {
  LEFT = 'left',
  RIGHT = 'right',
  /** Shows the icon alone; a text label is then what a screen reader says. */
  CENTER = 'center',
}

type Props = EventTracking & {
  /** A text takes the label style, a node is shown as it is. */
  label?: ReactNode;
  labelStyle?: StyleProp<TextStyle>;
  icon?: ReactNode;
  iconPos?: EPrimaryButtonIconPosition;
  type?: EPrimaryButtonType;
  variant?: EPrimaryButtonVariant;
  disabled?: boolean;
  /** For one of several choices: tells a screen reader whether it is the chosen one. */
  isSelected?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Runs after the analytics event. Presses that the throttling drops reach neither.
   */
  onPress?: (event: GestureResponderEvent) => void;
  hitSlop?: Insets;
  /** The colours of the gradient type, from the top down. */
  gradient?: readonly [string, string, ...string[]];
  /** Stands after everything else. */
  content?: ReactNode;
};

/**
 * `memo` skips the redraw while the props are shallowly equal. The tracking button makes a new
 * handler at each redraw, which opens a new press window, so skipped redraws keep the window
 * running. An inline `onPress` or an icon element created in the caller's render defeats the
 * comparison.
 */
export const PrimaryButton = memo(function PrimaryButton({
  label,
  labelStyle,
  icon,
  iconPos = EPrimaryButtonIconPosition.LEFT,
  type = EPrimaryButtonType.SHADOW,
  variant = EPrimaryButtonVariant.ORANGE,
  disabled,
  isSelected,
  style,
  onPress,
  hitSlop,
  eventKey,
  eventData,
  gradient = [color.lightOrange, color.lightRed],
  content,
}: Props) {
  const look = looks[type];
  // The icon then comes from the branch for positions other than `LEFT`, and the label is not
  // drawn. A label that is a node is neither shown nor read out in this case.
  const isIconOnly = iconPos === EPrimaryButtonIconPosition.CENTER;
  // Later styles win: type, variant, disabled look, then the caller's style, which therefore also
  // overrides the disabled colour. A disabled orange `SHADOW` button turns light yellow; a `FLAT`
  // one has no disabled colours and falls back to opacity 0.5. The gradient is the first child so
  // that it lies behind the icon and the label.
  return (
    <EventTrackingBtn.TouchableOpacity
      eventKey={eventKey}
      eventData={eventData}
      {...(isSelected !== undefined && toggled(isSelected))}
      accessibilityLabel={isIconOnly && typeof label === 'string' ? label : undefined}
      style={[
        look.container,
        look.background?.[variant],
        disabled && (look.disabledBackground?.[variant] ?? look.disabled),
        style,
      ]}
      disabled={disabled}
      onPress={onPress}
      hitSlop={hitSlop}
    >
      {type === EPrimaryButtonType.GRADIENT && (
        <LinearGradient colors={gradient} style={StyleSheet.absoluteFill} />
      )}
      {iconPos === EPrimaryButtonIconPosition.LEFT && icon}
      {!isIconOnly &&
        (typeof label === 'string' ? (
          <Text
            style={[centeredLines, look.label, look.labels?.[variant], disabled && look.disabled, labelStyle]}
          >
            {label}
          </Text>
        ) : (
          label
        ))}
      {iconPos !== EPrimaryButtonIconPosition.LEFT && icon}
      {content}
    </EventTrackingBtn.TouchableOpacity>
  );
});

/**
 * Stands below the component that uses it, which works because the component's body and its
 * default for `gradient` run at render, after the module has loaded. Code that runs during
 * loading, such as the tables below, must come after this line.
 */
const { color } = Theme.palette;

/**
 * The parts are optional because a type may lack them; a missing one yields undefined, which a
 * style array ignores.
 */
type Look = {
  container?: ViewStyle;
  background?: Partial<Record<EPrimaryButtonVariant, ViewStyle>>;
  /**
   * Takes precedence over `disabled` for the background. A type that has these and no `disabled`
   * keeps its label at full strength.
   */
  disabledBackground?: Partial<Record<EPrimaryButtonVariant, ViewStyle>>;
  label: TextStyle;
  /**
   * Laid over `label`, so a variant without an entry keeps the colour given there.
   */
  labels?: Partial<Record<EPrimaryButtonVariant, TextStyle>>;
  /** Dims the button, and its label once more. */
  disabled?: { opacity: number };
};

/** For a label that wraps, as it does in large type. It would push an icon beside it over the edge. */
const centeredLines: TextStyle = { flexShrink: 1, textAlign: 'center' };

const centered: ViewStyle = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' };

/**
 * Shared by the `FLAT` and `GRADIENT` types, so a change here alters both.
 */
const flat: ViewStyle = {
  ...centered,
  paddingVertical: Theme.spacing(1.5),
  paddingHorizontal: Theme.spacing(2.5),
  borderRadius: 20,
};

/**
 * Opacity multiplies: a disabled `FLAT` label at 0.5 inside a button at 0.5 appears at 0.25.
 * `GRADIENT` hides its overflow because the absolutely placed gradient would otherwise cover the
 * rounded corners. `LABEL` has no container and is bare text, light orange for `ORANGE` and light
 * red for the other variants.
 */
const looks: Record<EPrimaryButtonType, Look> = {
  [EPrimaryButtonType.SHADOW]: {
    container: {
      ...centered,
      paddingVertical: Theme.spacing(2),
      paddingHorizontal: Theme.spacing(2.5),
      borderRadius: 30,
      ...shadow(0, 5, 8, 0.25),
    },
    background: {
      [EPrimaryButtonVariant.ORANGE]: { backgroundColor: color.lightOrange },
      [EPrimaryButtonVariant.RED]: { backgroundColor: color.lightRed },
    },
    disabledBackground: {
      [EPrimaryButtonVariant.ORANGE]: { backgroundColor: color.lightYellow },
      [EPrimaryButtonVariant.RED]: { backgroundColor: color.pink },
    },
    label: { ...Theme.typography.header2, lineHeight: 23.84, color: color.white },
  },
  [EPrimaryButtonType.FLAT]: {
    container: flat,
    background: {
      [EPrimaryButtonVariant.ORANGE]: { backgroundColor: color.lightOrange },
      [EPrimaryButtonVariant.TRANSPARENT]: {
        backgroundColor: color.transparent,
        borderWidth: 2,
        borderColor: color.lightOrange,
      },
    },
    label: { ...Theme.typography.smallMedium, ...Theme.fontsPresets.SemiBold },
    labels: {
      [EPrimaryButtonVariant.ORANGE]: { color: color.white },
      [EPrimaryButtonVariant.TRANSPARENT]: { color: color.lightOrange },
    },
    disabled: { opacity: 0.5 },
  },
  [EPrimaryButtonType.GRADIENT]: {
    container: { ...flat, overflow: 'hidden' },
    label: { ...Theme.typography.smallMedium, ...Theme.fontsPresets.Bold, color: color.white },
    disabled: { opacity: 0.5 },
  },
  [EPrimaryButtonType.LABEL]: {
    label: { ...Theme.fontsPresets.Medium, fontSize: 14, lineHeight: 16, color: color.lightRed },
    labels: { [EPrimaryButtonVariant.ORANGE]: { color: color.lightOrange } },
    disabled: { opacity: 0.5 },
  },
};
