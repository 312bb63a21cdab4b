import { useState } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { ListLayer } from '../LightBox';
import { Text } from '../Text';

const FULL_HEIGHT = 508.4;

type RowProps = {
  name: string;
  indentation?: number;
  isSelected?: boolean;
  isChecked?: boolean;
  disabled?: boolean;
  onSelect: () => void;
  rowLabelContainer?: StyleProp<ViewStyle>;
  rowLabelStyle?: StyleProp<TextStyle>;
};

export const PillDropDownRow = ({
  name,
  indentation = 0,
  isSelected,
  isChecked,
  disabled,
  onSelect,
  rowLabelContainer,
  rowLabelStyle,
}: RowProps) => (
  <BaseButton.TouchableOpacity
    accessibilityRole="menuitem"
    // A browser allows a menu's item to be current, a phone to be selected.
    aria-current={isSelected}
    accessibilityState={{ selected: isSelected }}
    disabled={disabled}
    onPress={onSelect}
    style={[
      styles.row,
      { marginLeft: Theme.spacing(2 * indentation) },
      disabled && styles.disabled,
      rowLabelContainer,
    ]}
  >
    <Text
      weight="Medium"
      color={isSelected ? 'burntOrange' : 'darkBrown'}
      numberOfLines={1}
      style={[styles.label, rowLabelStyle]}
    >
      {name}
    </Text>
    {isChecked && <Icons.Check width={14} strokeWidth={1.4} style={styles.check} />}
  </BaseButton.TouchableOpacity>
);

export type GenericPillOption = { id: number | string; val: string; indentation?: number };

export type Choices<Option extends GenericPillOption> = {
  options: readonly Option[];
  selectedOption?: GenericPillOption | null;
  setSelectedOption: (option: Option) => void;
  /** These show, but cannot be chosen. */
  disabledOptionIds?: readonly GenericPillOption['id'][];
  /** Puts a check mark beside the selected option. */
  showsCheck?: boolean;
  pillDropDownStyle?: StyleProp<ViewStyle>;
};

type Props<Option extends GenericPillOption> = Choices<Option> & {
  isDropDownOpen: boolean;
  setIsDropDownOpen: (isOpen: boolean) => void;
  yPosition?: number;
  xPosition?: number;
};

export const GenericPillDropDown = <Option extends GenericPillOption>({
  isDropDownOpen,
  setIsDropDownOpen,
  yPosition: top = 0,
  xPosition: left = 0,
  options,
  selectedOption,
  setSelectedOption,
  disabledOptionIds = [],
  showsCheck,
  pillDropDownStyle,
}: Props<Option>) => {
  const [isFull, setIsFull] = useState(false);
  if (!isDropDownOpen) return null;

  const close = () => setIsDropDownOpen(false);

  return (
    <ListLayer close={close}>
      <View
        accessibilityRole="menu"
        onLayout={({ nativeEvent }) => setIsFull(nativeEvent.layout.height >= Math.floor(FULL_HEIGHT))}
        style={[styles.box, { top, left }, pillDropDownStyle]}
      >
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={isFull && styles.fullRows}>
          {options.map(option => (
            <PillDropDownRow
              key={option.id}
              name={option.val}
              indentation={option.indentation}
              isSelected={option.id === selectedOption?.id}
              isChecked={showsCheck && option.id === selectedOption?.id}
              disabled={disabledOptionIds.includes(option.id)}
              onSelect={() => {
                close();
                setSelectedOption(option);
              }}
            />
          ))}
        </ScrollView>
      </View>
    </ListLayer>
  );
};

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    width: '70%',
    maxHeight: FULL_HEIGHT,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 15,
    borderColor: Theme.palette.color.lightCamel,
    backgroundColor: Theme.palette.color.white,
    overflow: 'hidden',
  },
  fullRows: { paddingBottom: Theme.spacing(2) },
  row: { paddingVertical: 9, paddingHorizontal: Theme.spacing(2) },
  check: { position: 'absolute', top: 14, right: Theme.spacing(2) },
  disabled: { opacity: 0.5 },
  label: { fontSize: 17, lineHeight: 22 },
});
