import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BottomSheet, EKeyboardAwareWrapperType, ScreenLayout } from '../../../components';
import { EScreenLayoutMode } from '../../../constants';
import { Theme } from '../../../theme';

type Props = { header: ReactNode; footer: ReactNode; children: ReactNode };

/** Scrolls between a header and buttons that stay in reach. */
export const EventFormLayout = ({ header, footer, children }: Props) => (
  <BottomSheet height="fullScreen" safeAreaEnabled style={styles.sheet}>
    <ScreenLayout
      screenLayoutMode={EScreenLayoutMode.USE_NO_VIEW}
      keyboardAwareType={EKeyboardAwareWrapperType.KeyboardAwareScrollView}
      scrollEnabled
      header={header}
      footer={<View style={styles.footer}>{footer}</View>}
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
    paddingHorizontal: Theme.spacing(2.5),
    paddingTop: Theme.spacing(1),
    paddingBottom: Theme.spacing(2),
  },
});
