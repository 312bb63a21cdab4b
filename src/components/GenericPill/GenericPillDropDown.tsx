import { useState } from 'react';
import { Modal, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { PillDropDownRow } from './PillDropDownRow';

const FULL_HEIGHT = 508.4;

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
    <Modal
      aria-label="Choices"
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={close}
    >
      <BaseButton.Pressable accessibilityLabel="Close list" onPress={close} style={StyleSheet.absoluteFill} />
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
    </Modal>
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
});
