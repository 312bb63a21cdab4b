import { memo, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { IconNode, type IconComponent } from '../IconNode';
import { Text } from '../Text';

const ICON_SIZE = Theme.spacing(3);

export type HeaderProps = {
  style?: StyleProp<ViewStyle>;
  /** Takes the place of the left icon. */
  renderLeft?: () => ReactNode;
  leftIcon?: IconComponent;
  leftIconColor?: string;
  leftIconFillColor?: string;
  /** Stroke width. */
  leftIconW?: number;
  leftIconSize?: number;
  /** What a screen reader calls the icon. */
  leftLabel?: string;
  leftOnPress?: () => void;
  leftStyle?: StyleProp<ViewStyle>;
  centerStyle?: StyleProp<ViewStyle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  subtitle?: string;
  subtitleStyle?: StyleProp<TextStyle>;
  /** Takes the place of the right icon. */
  renderRight?: () => ReactNode;
  rightIcon?: IconComponent;
  rightIconColor?: string;
  rightIconFillColor?: string;
  rightIconW?: number;
  rightIconSize?: number;
  rightLabel?: string;
  rightOnPress?: () => void;
  rightStyle?: StyleProp<ViewStyle>;
};

type SlotProps = {
  render?: () => ReactNode;
  icon?: IconComponent;
  color?: string;
  fillColor?: string;
  strokeWidth?: number;
  size?: number;
  label: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

const Slot = ({ render, icon, size, label, style, ...look }: SlotProps) => {
  const content = () => {
    if (typeof render === 'function') return render();
    if (icon) {
      return (
        <IconNode.Touchable {...look} icon={icon} width={size || ICON_SIZE} accessibilityLabel={label} />
      );
    }
    // Keeps the title in the middle.
    return <View style={styles.gap} />;
  };
  return <View style={[styles.slot, style]}>{content()}</View>;
};

export const Header = memo(function Header(props: HeaderProps) {
  return (
    <View style={[styles.header, props.style]}>
      <Slot
        render={props.renderLeft}
        icon={props.leftIcon}
        color={props.leftIconColor}
        fillColor={props.leftIconFillColor}
        strokeWidth={props.leftIconW}
        size={props.leftIconSize}
        label={props.leftLabel ?? 'Back'}
        onPress={props.leftOnPress}
        style={props.leftStyle}
      />
      <View style={[styles.center, props.centerStyle]}>
        {!!props.title && (
          <Text
            variant="defaultEmphasized"
            color="lightBrown"
            accessibilityRole="header"
            style={[styles.title, props.titleStyle]}
          >
            {props.title}
          </Text>
        )}
        {!!props.subtitle && <Text style={props.subtitleStyle}>{props.subtitle}</Text>}
      </View>
      <Slot
        render={props.renderRight}
        icon={props.rightIcon}
        color={props.rightIconColor}
        fillColor={props.rightIconFillColor}
        strokeWidth={props.rightIconW}
        size={props.rightIconSize}
        label={props.rightLabel ?? 'Close'}
        onPress={props.rightOnPress}
        style={props.rightStyle}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    width: '100%',
    justifyContent: 'space-between',
    paddingHorizontal: Theme.spacing(2.5),
    paddingVertical: Theme.spacing(2),
  },
  slot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  gap: { width: ICON_SIZE },
  center: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { maxWidth: '100%', textAlign: 'center' },
});
