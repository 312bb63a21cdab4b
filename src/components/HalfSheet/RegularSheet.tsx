import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import Sheet, { type ActionSheetRef, type Sheets } from 'react-native-actions-sheet';

import { Theme } from '../../theme';
import { useSheetFrame } from './useSheetFrame';
import { useSpacerHeight } from './useSpacerHeight';

type Props<Id extends keyof Sheets> = {
  ref?: Ref<ActionSheetRef>;
  /** Under which the sheet registry opens the sheet. */
  id?: Id;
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
  children?: ReactNode;
};

/**
 * A panel that rises from the bottom edge over the current screen. On a phone the sheet library listens for
 * swipes even where they close nothing, so what scrolls in the panel must be the library's own list.
 */
export const RegularSheet = <Id extends keyof Sheets>({
  id,
  keyboardHandlerEnabled = false,
  height,
  maxHeight,
  gap,
  color = Theme.palette.color.white,
  children,
  ...sheet
}: Props<Id>) => {
  const frame = useSheetFrame({ id, ...sheet });
  const spacerHeight = useSpacerHeight();

  return (
    <Sheet
      {...sheet}
      {...frame}
      keyboardHandlerEnabled={keyboardHandlerEnabled}
      useBottomSafeAreaPadding={false}
      containerStyle={{ ...styles.panel, backgroundColor: color }}
    >
      <View
        style={[
          styles.body,
          {
            gap,
            height: height && height - spacerHeight,
            maxHeight: maxHeight && maxHeight - spacerHeight,
          },
        ]}
      >
        {children}
      </View>
      <View style={{ height: spacerHeight }} />
    </Sheet>
  );
};

const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  body: { paddingHorizontal: Theme.spacing(2.5), paddingTop: Theme.spacing(4) },
});
