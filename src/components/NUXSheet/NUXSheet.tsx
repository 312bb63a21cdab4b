import { useRef, type ComponentProps } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { Sheets } from 'react-native-actions-sheet';

import { Theme } from '../../theme';
import { TextUtil } from '../../utils';
import { Banner } from '../Banner';
import { HalfSheet } from '../HalfSheet';
import { useOverlaySheet } from '../Overlays';

type Props<Id extends keyof Sheets> = Pick<
  ComponentProps<typeof Banner.Base>,
  | 'title'
  | 'titleStyle'
  | 'info'
  | 'actionLabel'
  | 'onPress'
  | 'actionBtnStyle'
  | 'closeLabel'
  | 'footerStyle'
> & {
  isVisible: boolean;
  /** What a screen reader calls the sheet: its title, unless that is an element. */
  label?: string;
  /** Under which the sheet registry can open the sheet too. */
  id?: Id;
  /** Gets what such an opening brings. */
  onBeforeShow?: (payload?: Sheets[Id]['payload']) => void;
  /** Without it there is no close button. Runs once the sheet is gone. */
  onDismiss?: () => void;
  /** Shows a cross beside the title. */
  showCloseBtn?: boolean;
  /** The sheet has closed by itself; the host should forget that it was visible. */
  onTabOutside?: () => void;
  closesBySwipe?: boolean;
  /** The sheet is gone, whoever closed it. */
  onHidden?: () => void;
  closeButtonStyle?: StyleProp<ViewStyle>;
  closeLabelStyle?: StyleProp<TextStyle>;
};

/** Explains something new from the bottom of the screen. */
export const NUXSheet = <Id extends keyof Sheets>({
  isVisible,
  label,
  id,
  onBeforeShow,
  onDismiss,
  onTabOutside,
  onHidden,
  closesBySwipe,
  closeButtonStyle,
  closeLabelStyle,
  ...banner
}: Props<Id>) => {
  const isDismissed = useRef(false);

  const handleClose = () => {
    // A host may pass one function as both, and hears of one closing once.
    const listeners = new Set([
      isVisible ? onTabOutside : undefined,
      isDismissed.current ? onDismiss : undefined,
      onHidden,
    ]);
    isDismissed.current = false;
    listeners.forEach(listener => listener?.());
  };

  const sheet = useOverlaySheet({ showDialog: isVisible, dismissDialog: handleClose });

  const dismiss = () => {
    isDismissed.current = true;
    sheet.ref.current?.hide();
  };

  return (
    <HalfSheet.Regular
      {...sheet}
      id={id}
      label={label ?? TextUtil.toPlainText(String(banner.title))}
      onBeforeShow={onBeforeShow}
      gestureEnabled={closesBySwipe}
    >
      <Banner.Base
        {...banner}
        confirm
        onClose={onDismiss && dismiss}
        closeBtnAction={dismiss}
        closeButtonStyles={[styles.button, closeButtonStyle]}
        closeLabelStyle={[styles.label, closeLabelStyle]}
      />
    </HalfSheet.Regular>
  );
};

const styles = StyleSheet.create({
  button: { borderRadius: 44, backgroundColor: Theme.palette.color.lightOrange },
  label: { fontSize: 17, color: Theme.palette.color.white },
});
