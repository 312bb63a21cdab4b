import { memo, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { EHTMLTag } from '../../constants';
import { Theme } from '../../theme';
import { Button, EPrimaryButtonType, EPrimaryButtonVariant } from '../Button';
import { CloseButton } from '../IconNode';
import { BannerSheetManager } from '../Sheets';
import { TextLine } from '../TextLine';

const { darkBrown } = Theme.palette.color;

type Props = {
  /** A text may carry the display markup; an element is shown as it is. The same holds for `info`. */
  title?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  info?: ReactNode;
  /** The main button needs both its label and `onPress`. */
  actionLabel?: string;
  onPress?: () => void;
  /** Without it there is no dismiss button. */
  onClose?: () => void;
  closeLabel?: string;
  /** Gives the dismiss button the weight of an answer. */
  confirm?: boolean;
  showCloseBtn?: boolean;
  closeBtnAction?: () => void;
  style?: StyleProp<ViewStyle>;
  footerStyle?: StyleProp<ViewStyle>;
  actionBtnStyle?: StyleProp<ViewStyle>;
  closeButtonStyles?: StyleProp<ViewStyle>;
  closeLabelStyle?: StyleProp<TextStyle>;
};

export const Base = memo(function Banner({
  title,
  titleStyle,
  info,
  actionLabel,
  onPress,
  onClose,
  confirm = false,
  closeLabel = confirm ? 'Got it' : 'Dismiss',
  showCloseBtn,
  closeBtnAction,
  style,
  footerStyle,
  actionBtnStyle,
  closeButtonStyles,
  closeLabelStyle,
}: Props) {
  const heading =
    title && typeof title === 'string' ? (
      <TextLine.Html
        text={title}
        baseStyle={styles.title}
        containerTextStyle={styles.heading}
        styleMap={{ [EHTMLTag.PLAIN]: titleStyle }}
      />
    ) : (
      title
    );

  const answer = (action: () => void) => () => {
    BannerSheetManager.hide();
    action();
  };

  return (
    <View style={style}>
      {showCloseBtn ? (
        <View style={styles.titleRow}>
          <View style={styles.side} />
          <View style={styles.middle}>{heading}</View>
          <CloseButton strokeWidth={Theme.spacing(0.3)} onPress={closeBtnAction} style={styles.side} />
        </View>
      ) : (
        heading
      )}
      {!!title && <View style={styles.gap} />}
      {typeof info === 'string' ? (
        <TextLine.Html text={info} baseStyle={styles.info} containerTextStyle={styles.paragraph} />
      ) : (
        info
      )}
      <View style={[styles.footer, footerStyle]}>
        {!!actionLabel && onPress && (
          <Button.Primary
            type={EPrimaryButtonType.FLAT}
            label={actionLabel}
            labelStyle={styles.label}
            onPress={answer(onPress)}
            style={[styles.button, styles.action, actionBtnStyle]}
          />
        )}
        {onClose && (
          <Button.Primary
            type={confirm ? EPrimaryButtonType.FLAT : EPrimaryButtonType.LABEL}
            variant={confirm ? EPrimaryButtonVariant.TRANSPARENT : undefined}
            label={closeLabel}
            labelStyle={[styles.label, closeLabelStyle]}
            onPress={answer(onClose)}
            style={[styles.button, closeButtonStyles]}
          />
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  titleRow: { flexDirection: 'row', justifyContent: 'space-between' },
  side: { width: 24, height: 24 },
  middle: { width: '84%' },
  title: { ...Theme.typography.header2, color: darkBrown },
  heading: { textAlign: 'center', marginBottom: 11 },
  gap: { height: 15 },
  info: { fontSize: 17, color: darkBrown },
  paragraph: { textAlign: 'left', marginBottom: 15 },
  footer: { width: '100%', alignItems: 'center', marginTop: 10 },
  button: { width: '100%', alignItems: 'center', marginTop: 20 },
  action: { borderRadius: 44 },
  label: { fontSize: 17, lineHeight: 22 },
});
