import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { EKeyboardAwareWrapperType, IRLHeader, ScreenLayout } from '../../components';
import { Theme } from '../../theme';

type Props = {
  title: string;
  canGoBack?: boolean;
  onClose: () => void;
  /** Stays at the bottom, also behind the keyboard. */
  footer: ReactNode;
  children: ReactNode;
};

/** The frame of every screen on which a care tool is written or accepted. */
export const CareStep = ({ title, canGoBack, onClose, footer, children }: Props) => (
  <ScreenLayout
    header={<IRLHeader title={title} hideBackButton={!canGoBack} rightOnPress={onClose} />}
    footer={<View style={styles.footer}>{footer}</View>}
    keyboardAwareType={EKeyboardAwareWrapperType.KeyboardAwareScrollView}
    scrollEnabled
    layoutStyle={styles.screen}
    contentStyle={styles.frame}
    scrollViewContentStyle={styles.content}
  >
    {children}
  </ScreenLayout>
);

export const STEP_MARGIN = Theme.spacing(2.5);

const styles = StyleSheet.create({
  screen: { backgroundColor: Theme.palette.color.lightBuff },
  // The margin lies inside what scrolls, or it would cut off the shadows of the cards.
  frame: { flexBasis: 0, paddingTop: 0, paddingHorizontal: 0 },
  content: {
    flexGrow: 1,
    gap: Theme.spacing(2),
    paddingVertical: Theme.spacing(1),
    paddingHorizontal: STEP_MARGIN,
  },
  footer: { gap: Theme.spacing(1.5), paddingVertical: Theme.spacing(2), paddingHorizontal: STEP_MARGIN },
});
