import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';

import { useKeyboard } from '../../hooks';

const DEFAULT_OFFSET = -300;

type Props = { isKeyboardAvoidEnabled?: boolean; keyboardVerticalOffset?: number; children?: ReactNode };

/**
 * An app drawn edge to edge is not shrunk by Android any more, so the screen ends itself above the keyboard.
 * The keyboard's height leaves out the navigation bar: the screen keeps its bottom inset meanwhile.
 */
const ShrinkingView = ({ children }: { children?: ReactNode }) => {
  const { keyboardHeight } = useKeyboard();
  return <View style={[styles.fill, { paddingBottom: keyboardHeight }]}>{children}</View>;
};

export const ContentWrapper = ({ isKeyboardAvoidEnabled, keyboardVerticalOffset, children }: Props) => {
  if (!isKeyboardAvoidEnabled) return children;
  if (Platform.OS === 'android') return <ShrinkingView>{children}</ShrinkingView>;
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={keyboardVerticalOffset || DEFAULT_OFFSET}
      style={styles.fill}
    >
      {children}
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
