import { useRef, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { closeKeyboard } from '../Pill';
import { Text } from '../Text';
import type { GenericPillOption } from './GenericPillDropDown';
import type { PillFrame } from './placeList';

type Props = {
  isDropDownOpen: boolean;
  setIsDropDownOpen: (isOpen: boolean) => void;
  setPillPosition: (frame: PillFrame) => void;
  selectedOption?: GenericPillOption | null;
  initialStateLabel?: string;
  accessibilityLabel?: string;
  shouldInverseDirection?: boolean;
  disabled?: boolean;
  rightIcon?: ReactNode;
  pillContentStyle?: StyleProp<ViewStyle>;
};

export const GenericPillEntryPoint = ({
  isDropDownOpen,
  setIsDropDownOpen,
  setPillPosition,
  selectedOption,
  initialStateLabel,
  accessibilityLabel,
  shouldInverseDirection,
  disabled,
  rightIcon,
  pillContentStyle,
}: Props) => {
  const pill = useRef<View>(null);
  const text = selectedOption?.val ?? initialStateLabel;
  const turn = shouldInverseDirection ? '270deg' : '90deg';

  const toggle = async () => {
    if (Keyboard.isVisible()) await closeKeyboard();
    // On every press: the form may have been scrolled since the last one.
    pill.current?.measureInWindow((x, y, width, height) => {
      setPillPosition({ x, y, width, height });
      setIsDropDownOpen(!isDropDownOpen);
    });
  };

  return (
    <BaseButton.Pressable
      ref={pill}
      accessibilityLabel={[accessibilityLabel, text].filter(Boolean).join(', ') || 'Choose'}
      aria-expanded={isDropDownOpen}
      disabled={disabled}
      onPress={toggle}
      style={styles.area}
    >
      <View style={[styles.body, pillContentStyle]}>
        {!disabled && (
          <View style={isDropDownOpen && { transform: [{ rotate: turn }] }}>
            <Icons.CaretSmall
              width={24}
              height={24}
              stroke={Theme.palette.color.lightOrange}
              strokeWidth={1.75}
            />
          </View>
        )}
        <Text variant="defaultEmphasized" color="lightOrange" numberOfLines={1} style={styles.text}>
          {text}
        </Text>
        {rightIcon}
      </View>
    </BaseButton.Pressable>
  );
};

const styles = StyleSheet.create({
  area: { width: '100%' },
  body: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(0.5), minHeight: 44 },
  text: { flexShrink: 1, fontSize: 17 },
});
