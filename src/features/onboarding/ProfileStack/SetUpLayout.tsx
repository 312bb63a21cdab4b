import { useNavigation } from '@react-navigation/native';
import type { ComponentProps, ReactNode } from 'react';
import { Platform, StyleSheet, useWindowDimensions } from 'react-native';

import {
  Background,
  Button,
  EKeyboardAwareWrapperType,
  Icons,
  Layout,
  ScreenLayout,
  useTranslate,
} from '../../../components';
import { useKeyboard } from '../../../hooks';
import { Theme } from '../../../theme';

const { lightBuff, lightOrange } = Theme.palette.color;

/** From here on, a note beside the button could push it off the screen. */
const LARGE_TYPE = 1.4;

/** With the room that the scroll view keeps anyway, a field and its error stay clear of the lifted button. */
const ABOVE_BUTTON = Theme.spacing(7);

const background = <Background.Base style={{ backgroundColor: lightBuff }} />;

type Props = {
  title?: string;
  subtitle?: string;
  hideBackButton?: boolean;
  /** Absent goes back one screen. */
  onBack?: () => void;
  /** Adds a close button. */
  onClose?: () => void;
  /** The way on; a step whose choices lie in its body has none. */
  button?: Omit<ComponentProps<typeof Button.Primary>, 'onPress'> & { onPress: () => void };
  aboveButton?: ReactNode;
  belowButton?: ReactNode;
  /** Leaves the footer behind the keyboard, where the fields need the room. */
  disableKeyboardAdjust?: boolean;
  /** Dialogs and sheets, which take no room in the body. */
  overlays?: ReactNode;
  children: ReactNode;
};

/** The frame of each step in which a profile or a community is set up. */
export const SetUpLayout = ({
  title,
  subtitle,
  hideBackButton,
  onBack,
  onClose,
  button,
  aboveButton,
  belowButton,
  disableKeyboardAdjust,
  overlays,
  children,
}: Props) => {
  const navigation = useNavigation();
  const translate = useTranslate();
  const { keyboardHeight } = useKeyboard();
  const isLargeType = useWindowDimensions().fontScale > LARGE_TYPE;
  const footerNote = isLargeType ? undefined : aboveButton;
  const liftsFooter = !!button && !disableKeyboardAdjust;

  const header = (
    <Layout.Header
      leftIcon={hideBackButton ? undefined : Icons.Arrow}
      leftIconColor={lightOrange}
      leftOnPress={onBack ?? (() => navigation.goBack())}
      rightIcon={onClose && Icons.Close}
      rightIconColor={lightOrange}
      rightOnPress={onClose}
      subtitle={subtitle}
      title={
        title ??
        translate({
          id: 'app.onboarding.create_profile.header',
          defaultMessage: 'Create your family profile',
        })
      }
    />
  );

  const footer = (button ?? footerNote) && (
    <Layout.Footer
      // The scroll view makes room for the keyboard; a screen that ended above it would do so once more.
      style={[styles.footer, liftsFooter && Platform.OS === 'android' && { bottom: keyboardHeight }]}
      disableKeyboardAdjust={disableKeyboardAdjust}
      centerStyle={styles.footerContent}
      centerComponent={
        <>
          {footerNote}
          {button && <Button.Primary {...button} label={button.label ?? 'Next'} />}
          {belowButton}
        </>
      }
    />
  );

  return (
    <>
      <ScreenLayout
        background={background}
        header={header}
        footer={footer}
        keyboardAwareType={EKeyboardAwareWrapperType.KeyboardAwareScrollView}
        extraScrollHeight={liftsFooter ? ABOVE_BUTTON : 0}
        scrollEnabled
        contentStyle={styles.content}
        scrollViewContentStyle={styles.body}
      >
        <Layout.Column style={styles.sections}>
          {children}
          {isLargeType && aboveButton}
        </Layout.Column>
      </ScreenLayout>
      {overlays}
    </>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1, paddingTop: 0, paddingHorizontal: 0 },
  body: { paddingHorizontal: Theme.spacing(2.5), paddingVertical: Theme.spacing(1.5) },
  sections: { gap: Theme.spacing(2.5) },
  // Takes its room from the body, however many lines its note has.
  footer: { position: 'relative', paddingHorizontal: Theme.spacing(2.5) },
  footerContent: { gap: Theme.spacing(1.5) },
});
