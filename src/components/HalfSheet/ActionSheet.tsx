import type { ReactNode, Ref } from 'react';
import { StyleSheet } from 'react-native';
import Sheet, { type ActionSheetRef, type Sheets } from 'react-native-actions-sheet';

import { Theme } from '../../theme';
import { SheetBody } from './SheetBody';
import { useSheetFrame } from './useSheetFrame';

type Props = {
  ref?: Ref<ActionSheetRef>;
  id?: keyof Sheets;
  /** What a screen reader calls the sheet. */
  label: string;
  onClose?: () => void;
  children?: ReactNode;
};

/** Buttons that float over the bottom of the screen. */
export const ActionSheet = ({ ref, id, label, onClose, children }: Props) => (
  <Sheet {...useSheetFrame({ id })} ref={ref} onClose={onClose} containerStyle={styles.panel}>
    <SheetBody label={label} contentStyle={styles.content}>
      {children}
    </SheetBody>
  </Sheet>
);

const styles = StyleSheet.create({
  panel: { backgroundColor: Theme.palette.color.transparent, paddingHorizontal: Theme.spacing(2.5) },
  content: { alignItems: 'center' },
});
