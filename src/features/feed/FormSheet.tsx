/*
 * Lays out a form as a full-screen bottom sheet, with a title bar above, scrolling fields in the
 * middle and an optional footer below. The caller supplies the fields and the buttons; the frame
 * itself only knows how to close.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  BottomSheet,
  EIRLHeaderMode,
  EKeyboardAwareWrapperType,
  IRLHeader,
  ScreenLayout,
} from '../../components';
import { EScreenLayoutMode } from '../../constants';
import { useCloseScreens } from '../../routing';
import { Theme } from '../../theme';

type Props = {
  title: string;
  subtitle?: string;
  /** Stays at the bottom while the fields scroll. */
  footer?: ReactNode;
  /**
   * The fields sit directly in the scrolling content, whose gap spaces them, so they need no
   * margins between them.
   */
  children: ReactNode;
};

/** The frame of the forms that open over the feed. */
export const FormSheet = ({ title, subtitle, footer, children }: Props) => {
  // Called below without arguments, so that the event of the press doesn't reach it as one.
  const close = useCloseScreens();

  // Without a footer no view is made for it, or its padding would leave an empty strip at the
  // bottom.
  return (
    <BottomSheet height="fullScreen" safeAreaEnabled style={styles.sheet}>
      <ScreenLayout
        screenLayoutMode={EScreenLayoutMode.USE_NO_VIEW}
        keyboardAwareType={EKeyboardAwareWrapperType.KeyboardAwareScrollView}
        scrollEnabled
        showKeyboardToolBar
        contentStyle={styles.content}
        scrollViewContentStyle={styles.fields}
        header={
          <IRLHeader
            mode={EIRLHeaderMode.EDIT}
            title={title}
            subtitle={subtitle}
            subtitleStyle={styles.subtitle}
            rightOnPress={() => close()}
          />
        }
        footer={footer && <View style={styles.footer}>{footer}</View>}
      >
        {children}
      </ScreenLayout>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { backgroundColor: Theme.palette.color.lightBuff },
  subtitle: { textAlign: 'center' },
  content: { paddingTop: 0 },
  fields: { gap: Theme.spacing(1.5), paddingBottom: Theme.spacing(2) },
  footer: {
    gap: Theme.spacing(1),
    paddingTop: Theme.spacing(1),
    paddingBottom: Theme.spacing(2),
    paddingHorizontal: Theme.spacing(2.5),
  },
});
