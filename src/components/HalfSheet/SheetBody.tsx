import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { ScrollView } from 'react-native-actions-sheet';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { nameDialog } from '../../platform/dialogName';
import { Theme } from '../../theme';
import { useSpacerHeight } from './useSpacerHeight';

type Props = {
  label: string;
  /** Of the whole panel, as is `maxHeight`. */
  height?: number;
  maxHeight?: number;
  scrollsItself?: boolean;
  contentStyle: StyleProp<ViewStyle>;
  footer?: ReactNode;
  children?: ReactNode;
};

/** What always stays free above a sheet, since a tap there closes it. */
const FREE_HEIGHT = Theme.spacing(6);

/** Scrolls when it is taller than the screen, as with large text on a small phone. */
export const SheetBody = ({
  label,
  height,
  maxHeight = Infinity,
  scrollsItself,
  contentStyle,
  footer,
  children,
}: Props) => {
  const spacerHeight = useSpacerHeight();
  const { top } = useSafeAreaInsets();
  const highest = Math.min(maxHeight, useWindowDimensions().height - top - FREE_HEIGHT);

  return (
    <>
      <View
        ref={view => nameDialog(view, label)}
        style={[styles.body, { height: height && height - spacerHeight, maxHeight: highest - spacerHeight }]}
      >
        {scrollsItself ? (
          <View style={[styles.list, contentStyle]}>{children}</View>
        ) : (
          // The library's own: on a phone it listens for swipes all over the panel, also where they close nothing.
          <ScrollView
            keyboardShouldPersistTaps="handled"
            style={styles.scroller}
            contentContainerStyle={contentStyle}
          >
            {children}
          </ScrollView>
        )}
        {footer}
      </View>
      <View style={{ height: spacerHeight }} />
    </>
  );
};

const styles = StyleSheet.create({
  body: { flexShrink: 1 },
  list: { flexShrink: 1 },
  scroller: { flexGrow: 0 },
});
