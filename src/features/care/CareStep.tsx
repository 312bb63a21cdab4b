import { useEffect, useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  EKeyboardAwareWrapperType,
  IconNode,
  Icons,
  IRLHeader,
  ScreenLayout,
  type IconComponent,
} from '../../components';
import { useCloseScreens } from '../../routing';
import { Theme } from '../../theme';

/** Without the icon there is no way back. */
export type WayBack = { backIcon?: IconComponent; onBackPressed?: () => void };

/** The arrow of a step that follows another. */
export const useWayBack = (): WayBack => {
  const close = useCloseScreens();

  return { backIcon: Icons.Arrow, onBackPressed: () => close() };
};

const DOUBLE_TAP_MS = 500;

/** Its buttons stand where those of the step before did: the second half of a double tap must not skip, accept or share. */
const Footer = ({ children }: { children: ReactNode }) => {
  const [isNew, setIsNew] = useState(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsNew(false), DOUBLE_TAP_MS);

    return () => clearTimeout(timer);
  }, []);

  return <View style={[styles.footer, isNew && styles.untouchable]}>{children}</View>;
};

type Props = WayBack & {
  title: string;
  onClose: () => void;
  /** Stays at the bottom, also behind the keyboard. */
  footer: ReactNode;
  scrollRef?: ComponentProps<typeof ScreenLayout>['scrollRef'];
  children: ReactNode;
};

/** The frame of every screen on which a care tool is written or accepted. */
export const CareStep = ({ title, backIcon, onBackPressed, onClose, footer, scrollRef, children }: Props) => (
  <ScreenLayout
    header={
      <IRLHeader
        title={title}
        hideBackButton={!backIcon}
        renderLeft={() =>
          backIcon && (
            <IconNode.Touchable
              icon={backIcon}
              width={Theme.spacing(3)}
              color={Theme.palette.color.lightOrange}
              accessibilityLabel="Back"
              onPress={onBackPressed}
            />
          )
        }
        rightOnPress={onClose}
      />
    }
    footer={<Footer>{footer}</Footer>}
    keyboardAwareType={EKeyboardAwareWrapperType.KeyboardAwareScrollView}
    scrollEnabled
    scrollRef={scrollRef}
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
  untouchable: { pointerEvents: 'none' },
});
