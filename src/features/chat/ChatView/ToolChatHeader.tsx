import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BaseButton, CloseButton, Text } from '../../../components';
import { Theme } from '../../../theme';

type Props = {
  icon: ReactNode;
  title: ReactNode;
  /** Tells what a press does, or why it does nothing yet. */
  hint?: string;
  onPress?: () => void;
  onClose: () => void;
  /** Stands under the title's row. */
  children?: ReactNode;
  /** Hangs from the lower edge, as wide as the panel. */
  strip?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The panel above the chat of a tool. */
export const ToolChatHeader = ({ icon, title, hint, onPress, onClose, children, strip, style }: Props) => {
  const { top } = useSafeAreaInsets();
  const press = onPress && (() => requestAnimationFrame(onPress));

  return (
    <View style={[styles.panel, { paddingTop: top }, style]}>
      <ScrollView bounces={false} scrollsToTop={false} keyboardShouldPersistTaps="handled">
        {/*
          A finger may land anywhere. A screen reader cannot reach a control within a button, so it gets the hint.
          Around the scroller, the button would hold it still on iOS.
        */}
        <BaseButton.Pressable accessible={false} tabIndex={-1} role="none" onPress={press}>
          <View style={styles.body}>
            <View style={styles.row}>
              {icon}
              <View style={styles.texts}>
                <View accessible role="heading">
                  {title}
                </View>
                {!!hint && (
                  <BaseButton.Pressable disabled={!press} onPress={press}>
                    <Text
                      variant="smallMedium"
                      color="lightOrange"
                      style={!press && styles.idle}
                      text={hint}
                    />
                  </BaseButton.Pressable>
                )}
              </View>
              <CloseButton color={Theme.palette.color.lightBrown} onPress={onClose} />
            </View>
            {children}
          </View>
          {strip}
        </BaseButton.Pressable>
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: {
    // In large type, or above a keyboard, the chat and its field would have no room.
    maxHeight: '66%',
    overflow: 'hidden',
    borderBottomLeftRadius: Theme.spacing(2),
    borderBottomRightRadius: Theme.spacing(2),
    backgroundColor: Theme.palette.color.white,
  },
  body: { paddingHorizontal: Theme.spacing(2.5), paddingVertical: Theme.spacing(1.5) },
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1.5) },
  texts: { flex: 1, gap: Theme.spacing(0.25) },
  idle: { opacity: 0.5 },
});
