import type { ComponentProps, ReactNode } from 'react';
import {
  Modal,
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { useIsInFront } from '../../routing';
import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Button, EPrimaryButtonType } from '../Button';
import { CloseButton } from '../IconNode';
import { StillOpening } from '../Reach';
import { Text } from '../Text';
import { TextLine } from '../TextLine';
import { useOpenDialog } from './openDialogs';

const { darkBrown, lightBuff, lightOrange } = Theme.palette.color;

/** The host screen keeps whether a dialog shows; the dialog only asks it to end that. */
export type DialogControl = { showDialog: boolean; dismissDialog: () => void };

type Props = DialogControl & {
  onProceed: () => void;
  proceedButtonText: string;
  onCancel?: () => void;
  /** Without it there is no cancel button. */
  cancelButtonText?: string;
  /** An element must be a text, too. */
  title?: ReactNode;
  /** What a screen reader calls the dialog: its title, unless that is an element. */
  label?: string;
  /** A text may carry the display markup and links; an element is shown as it is. */
  dialogueText?: ReactNode;
  shouldShowCloseButton?: boolean;
  /** Then only the controls close the dialog. */
  shouldNotDismissOnTabOnBody?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  dialogueTextStyle?: StyleProp<TextStyle>;
  proceedButtonStyle?: StyleProp<ViewStyle>;
  cancelButtonStyle?: StyleProp<ViewStyle>;
};

/** Takes the taps beside the controls. Lying around them, it is none itself: a screen reader would hear one button. */
const Surface = (props: ComponentProps<typeof BaseButton.Pressable>) => (
  <BaseButton.Pressable accessible={false} accessibilityRole="none" tabIndex={-1} {...props} />
);

/**
 * Asks for a decision in the middle of the screen, and waits while another screen lies over its own. It takes no
 * second decision while it fades out.
 */
export const Dialog = ({
  showDialog,
  dismissDialog,
  onProceed,
  proceedButtonText,
  onCancel = dismissDialog,
  cancelButtonText,
  title,
  label = typeof title === 'string' ? title : undefined,
  dialogueText,
  shouldShowCloseButton = false,
  shouldNotDismissOnTabOnBody = false,
  style,
  titleStyle,
  dialogueTextStyle,
  proceedButtonStyle,
  cancelButtonStyle,
}: Props) => {
  const isOpen = useIsInFront() && showDialog;
  useOpenDialog(isOpen);
  const tapBeside = showDialog && !shouldNotDismissOnTabOnBody ? dismissDialog : undefined;

  return (
    <Modal
      visible={isOpen}
      aria-label={label}
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={dismissDialog}
    >
      <Surface onPress={tapBeside} style={styles.backdrop}>
        <View style={[styles.card, style]}>
          {shouldShowCloseButton && (
            <CloseButton strokeWidth={1.5} onPress={dismissDialog} style={styles.close} />
          )}
          <ScrollView style={styles.scroller}>
            {/* Where a surface around the scroller takes the touches, iOS does not scroll. */}
            <Surface onPress={tapBeside} style={styles.content}>
              {!!title && (
                <Text accessibilityRole="header" style={[styles.title, titleStyle]}>
                  {title}
                </Text>
              )}
              {typeof dialogueText === 'string' ? (
                <TextLine.Html
                  text={dialogueText}
                  linkTextEnabled
                  baseStyle={[styles.text, dialogueTextStyle]}
                  containerTextStyle={styles.paragraph}
                />
              ) : (
                dialogueText
              )}
            </Surface>
          </ScrollView>
          <Button.Primary
            type={EPrimaryButtonType.FLAT}
            label={proceedButtonText}
            onPress={showDialog ? onProceed : undefined}
            style={[styles.proceed, proceedButtonStyle]}
          />
          {!!cancelButtonText && (
            <BaseButton.TouchableOpacity
              onPress={showDialog ? onCancel : undefined}
              style={[styles.cancel, cancelButtonStyle]}
            >
              <Text style={styles.cancelLabel}>{cancelButtonText}</Text>
            </BaseButton.TouchableOpacity>
          )}
        </View>
      </Surface>
      <StillOpening />
    </Modal>
  );
};

const { Medium, SemiBold } = Theme.fontsPresets;

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.palette.derivedColor.black(0.5),
  },
  card: {
    width: '90%',
    maxHeight: '90%',
    alignItems: 'center',
    padding: Theme.spacing(2.5),
    borderRadius: 15,
    backgroundColor: lightBuff,
  },
  close: { alignSelf: 'flex-end' },
  scroller: { flexGrow: 0, width: '100%' },
  content: { alignItems: 'center' },
  title: {
    ...SemiBold,
    fontSize: 20,
    lineHeight: 24,
    marginBottom: Theme.spacing(1.5),
    color: darkBrown,
    textAlign: 'center',
  },
  text: { ...Medium, fontSize: 17.6, lineHeight: 23, color: darkBrown },
  paragraph: { textAlign: 'center' },
  proceed: { width: '70%', minHeight: 44, paddingVertical: 0, marginTop: Theme.spacing(2.5) },
  cancel: { padding: Theme.spacing(1.5) },
  cancelLabel: { ...Medium, fontSize: 16, lineHeight: 20, color: lightOrange, textAlign: 'center' },
});
