import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import Sheet, { type ActionSheetRef, type Sheets } from 'react-native-actions-sheet';

import { Theme } from '../../theme';
import { SheetBody } from './SheetBody';
import { useSheetFrame } from './useSheetFrame';

type Props<Id extends keyof Sheets> = {
  ref?: Ref<ActionSheetRef>;
  /** Under which the sheet registry opens the sheet. */
  id?: Id;
  /** What a screen reader calls the sheet. */
  label: string;
  isModal?: boolean;
  /** False where the host decides what the system's way back does. */
  closeOnPressBack?: boolean;
  /** A swipe down closes the sheet. */
  gestureEnabled?: boolean;
  /** Moves the sheet up with the keyboard. */
  keyboardHandlerEnabled?: boolean;
  /** Absent when the sheet was opened by its handle. */
  onBeforeShow?: (payload?: Sheets[Id]['payload']) => void;
  onOpen?: () => void;
  onClose?: (data?: Sheets[Id]['returnValue']) => void;
  /** Of the whole panel, as is `maxHeight`. */
  height?: number;
  maxHeight?: number;
  /** Between the children. */
  gap?: number;
  color?: string;
  /** For a list or the like, which the sheet then leaves room for. */
  scrollsItself?: boolean;
  /** Stays in sight below what scrolls. */
  footer?: ReactNode;
  children?: ReactNode;
};

/** A panel that rises from the bottom edge over the current screen. */
export const RegularSheet = <Id extends keyof Sheets>({
  id,
  label,
  keyboardHandlerEnabled = false,
  height,
  maxHeight,
  gap,
  color = Theme.palette.color.white,
  scrollsItself,
  footer,
  children,
  ...sheet
}: Props<Id>) => (
  <Sheet
    {...sheet}
    {...useSheetFrame({ id, ...sheet })}
    keyboardHandlerEnabled={keyboardHandlerEnabled}
    containerStyle={{ ...styles.panel, backgroundColor: color }}
  >
    <SheetBody
      {...{ label, height, maxHeight, scrollsItself }}
      contentStyle={[styles.content, { gap }]}
      footer={footer && <View style={[styles.footer, { paddingTop: gap }]}>{footer}</View>}
    >
      {children}
    </SheetBody>
  </Sheet>
);

const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  content: { paddingHorizontal: Theme.spacing(2.5), paddingTop: Theme.spacing(4) },
  footer: { paddingHorizontal: Theme.spacing(2.5) },
});
