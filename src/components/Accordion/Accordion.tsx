import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { Text } from '../Text';

const { darkBrown, lightBrown, lightOrange } = Theme.palette.color;

type Props = {
  title?: string;
  subTitle?: string;
  /** Also indents the sub-title by as much, when given. */
  iconSize?: number;
  iconColor?: string;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A section whose body can be folded away. */
export const Accordion = ({
  title,
  subTitle,
  iconSize,
  iconColor = lightOrange,
  style,
  headerStyle,
  titleStyle,
  subTitleStyle,
  bodyStyle,
  children,
}: Props) => {
  const [isCollapsed, setIsCollapsed] = useState(false);
  const size = iconSize ?? 24;

  return (
    <View style={style}>
      <BaseButton.Pressable
        aria-expanded={!isCollapsed}
        useThrottling={false}
        onPress={() => setIsCollapsed(!isCollapsed)}
        style={headerStyle}
      >
        <View style={styles.row}>
          <View style={!isCollapsed && styles.open}>
            <Icons.CaretSmall width={size} height={size} stroke={iconColor} strokeWidth={2} />
          </View>
          {!!title && <Text style={[styles.title, titleStyle]}>{title}</Text>}
        </View>
        {!!subTitle && (
          <Text style={[styles.subTitle, { marginLeft: iconSize }, subTitleStyle]}>{subTitle}</Text>
        )}
      </BaseButton.Pressable>
      {!isCollapsed && <View style={bodyStyle}>{children}</View>}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  open: { transform: [{ rotate: '90deg' }] },
  title: {
    ...Theme.fontsPresets.Bold,
    fontSize: 14,
    lineHeight: 16,
    color: darkBrown,
    textTransform: 'uppercase',
  },
  subTitle: { ...Theme.fontsPresets.SemiBold, fontSize: 14, lineHeight: 16, color: lightBrown },
});
