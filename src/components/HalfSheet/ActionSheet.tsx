import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import Sheet, { type ActionSheetRef, type Sheets } from 'react-native-actions-sheet';

import { Theme } from '../../theme';
import { useSheetFrame } from './useSheetFrame';
import { useSpacerHeight } from './useSpacerHeight';

type Props = { ref?: Ref<ActionSheetRef>; id?: keyof Sheets; onClose?: () => void; children?: ReactNode };

/** Buttons that float over the bottom of the screen. */
export const ActionSheet = ({ ref, id, onClose, children }: Props) => {
  const frame = useSheetFrame({ id });
  const spacerHeight = useSpacerHeight();

  return (
    <Sheet
      {...frame}
      ref={ref}
      onClose={onClose}
      disableElevation
      useBottomSafeAreaPadding={false}
      containerStyle={styles.panel}
    >
      <View style={styles.content}>{children}</View>
      <View style={{ height: spacerHeight }} />
    </Sheet>
  );
};

const styles = StyleSheet.create({
  panel: { backgroundColor: Theme.palette.color.transparent, paddingHorizontal: Theme.spacing(2.5) },
  content: { width: '100%', alignItems: 'center' },
});
