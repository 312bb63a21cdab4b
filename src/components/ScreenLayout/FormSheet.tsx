import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { EScreenLayoutMode } from '../../constants';
import { Theme } from '../../theme';
import { BottomSheet } from './BottomSheet';
import { EKeyboardAwareWrapperType } from './KeyboardAwareWrapper';
import { ScreenLayout } from './ScreenLayout';

type Props = { header: ReactNode; footer?: ReactNode; children: ReactNode };

/** The frame of a form that opens as a sheet: it scrolls between a header and buttons that stay in reach. */
export const FormSheet = ({ header, footer, children }: Props) => (
  <BottomSheet height="fullScreen" safeAreaEnabled style={styles.sheet}>
    <ScreenLayout
      screenLayoutMode={EScreenLayoutMode.USE_NO_VIEW}
      keyboardAwareType={EKeyboardAwareWrapperType.KeyboardAwareScrollView}
      scrollEnabled
      showKeyboardToolBar
      header={header}
      footer={footer && <View style={styles.footer}>{footer}</View>}
      contentStyle={styles.content}
      scrollViewContentStyle={styles.body}
    >
      {children}
    </ScreenLayout>
  </BottomSheet>
);

const styles = StyleSheet.create({
  sheet: { backgroundColor: Theme.palette.color.lightBuff },
  // The margins lie inside what scrolls, which would cut a card's shadow off.
  content: { paddingTop: 0, paddingHorizontal: 0 },
  body: { gap: Theme.spacing(1.5), paddingHorizontal: Theme.spacing(2.5), paddingVertical: Theme.spacing(1) },
  footer: {
    gap: Theme.spacing(1),
    paddingHorizontal: Theme.spacing(2.5),
    paddingTop: Theme.spacing(1),
    paddingBottom: Theme.spacing(2),
  },
});
