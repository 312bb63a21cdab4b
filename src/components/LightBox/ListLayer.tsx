import type { ReactNode } from 'react';
import { Modal, StyleSheet } from 'react-native';

import { BaseButton } from '../BaseButton';
import { useCloseOnNavigation } from './useCloseOnNavigation';

/** Holds the open list of a pill above the screen. A touch beside the list closes it. */
export const ListLayer = ({ close, children }: { close: () => void; children: ReactNode }) => {
  useCloseOnNavigation(close);

  return (
    <Modal
      aria-label="Choices"
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={close}
    >
      <BaseButton.Pressable
        accessibilityLabel="Hide list"
        onPress={close}
        onAccessibilityTap={close}
        style={StyleSheet.absoluteFill}
      />
      {children}
    </Modal>
  );
};
