import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { DeviceConstants } from '../../constants';
import { useIsInFront } from '../../routing';
import { shadow, Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { ModalLayer } from './ModalLayer';
import { Portal } from './Portal';

const { black, white } = Theme.palette.color;

type Props = {
  /** What a screen reader calls it. */
  label: string;
  open: boolean;
  onClose: () => void;
  /** Closing is then up to the children. */
  hideCloseButton?: boolean;
  children?: ReactNode;
};

/** Covers the whole screen, whatever its place in the tree, and waits while another screen lies over its own. */
export const LightBox = ({ label, open, onClose, hideCloseButton, children }: Props) => {
  const isInFront = useIsInFront();
  if (!open || !isInFront) return null;

  return (
    <Portal>
      <ModalLayer aria-label={label} onClose={onClose} style={styles.layer}>
        {!hideCloseButton && (
          <BaseButton.TouchableOpacity
            accessibilityLabel="Close"
            hitSlop={{ top: 20, right: 20, bottom: 20, left: 20 }}
            onPress={onClose}
            style={styles.close}
          >
            <Icons.Close width={24} height={24} stroke={black} strokeWidth={2} />
          </BaseButton.TouchableOpacity>
        )}
        {children}
      </ModalLayer>
    </Portal>
  );
};

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: DeviceConstants.SCREEN_HEIGHT,
    zIndex: 1000,
  },
  close: {
    position: 'absolute',
    top: 48,
    right: 8,
    zIndex: 1100,
    padding: 4,
    borderRadius: 40,
    backgroundColor: white,
    ...shadow(0, 5, 8, 0.25),
  },
});
