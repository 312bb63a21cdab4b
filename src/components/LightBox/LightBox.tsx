import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { useIsInFront } from '../../routing';
import { shadow, Theme } from '../../theme';
import { CloseButton } from '../IconNode';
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
          <CloseButton color={black} hitSlop={20} onPress={onClose} style={styles.close} />
        )}
        {children}
      </ModalLayer>
    </Portal>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1000 },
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
