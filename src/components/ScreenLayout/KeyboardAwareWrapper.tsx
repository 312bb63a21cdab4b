import type { ReactNode, Ref } from 'react';
import { ScrollView, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

import { useKeyboard } from '../../hooks';
import { Theme } from '../../theme';

export enum EKeyboardAwareWrapperType {
  KeyboardAwareScrollView,
  KeyboardAvoidingScrollView,
  KeyboardControllerAwareScrollView,
}

/** Between the keyboard and the field being typed in. */
const BOTTOM_OFFSET = Theme.spacing(8.75);

export type KeyboardAwareWrapperProps = {
  /** Absent for content that does not scroll. */
  type?: EKeyboardAwareWrapperType;
  /** Only of the type `KeyboardAwareScrollView`. */
  scrollRef?: Ref<KeyboardAwareScrollViewRef>;
  scrollViewContentStyle?: StyleProp<ViewStyle>;
  extraScrollHeight?: number;
  /** Without it, the content scrolls only while the keyboard is up. */
  scrollEnabled?: boolean;
  /** Any but 0 counts as a keyboard that is up. */
  keyboardHeight?: number;
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps'];
  keyboardDismissMode?: ScrollViewProps['keyboardDismissMode'];
  children?: ReactNode;
};

export const KeyboardAwareWrapper = ({
  type,
  scrollRef,
  scrollViewContentStyle,
  extraScrollHeight = 0,
  scrollEnabled = false,
  keyboardHeight = 0,
  keyboardShouldPersistTaps = 'handled',
  keyboardDismissMode,
  children,
}: KeyboardAwareWrapperProps) => {
  const { isKeyboardUp } = useKeyboard();
  const canScroll = isKeyboardUp || keyboardHeight !== 0 || scrollEnabled;

  switch (type) {
    case EKeyboardAwareWrapperType.KeyboardAwareScrollView:
      return (
        <KeyboardAwareScrollView
          ref={scrollRef}
          scrollEnabled={canScroll}
          alwaysBounceVertical={false}
          showsVerticalScrollIndicator={false}
          showsHorizontalScrollIndicator={false}
          bottomOffset={BOTTOM_OFFSET + extraScrollHeight}
          keyboardShouldPersistTaps={keyboardShouldPersistTaps}
          keyboardDismissMode={keyboardDismissMode}
          contentContainerStyle={scrollViewContentStyle}
        >
          {children}
        </KeyboardAwareScrollView>
      );
    case EKeyboardAwareWrapperType.KeyboardAvoidingScrollView:
      return (
        <ScrollView automaticallyAdjustKeyboardInsets style={scrollViewContentStyle}>
          {children}
        </ScrollView>
      );
    case EKeyboardAwareWrapperType.KeyboardControllerAwareScrollView:
      return (
        <KeyboardAwareScrollView
          scrollEnabled={canScroll}
          showsVerticalScrollIndicator={false}
          showsHorizontalScrollIndicator={false}
          bottomOffset={BOTTOM_OFFSET}
          style={scrollViewContentStyle}
        >
          {children}
        </KeyboardAwareScrollView>
      );
    default:
      return children;
  }
};
