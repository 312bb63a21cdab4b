import { useEffect, useState, type ReactNode } from 'react';
import { Modal, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { BannerSheetManager } from './BannerSheetManager';

type Props = { style?: StyleProp<ViewStyle>; children?: ReactNode };

/** Blocks the app until a button of its content closes it: neither a tap outside nor the system's back does. */
export const BannerSheet = ({ style, children }: Props) => {
  const [isShown, setIsShown] = useState(false);

  useEffect(() => BannerSheetManager.subscribe(setIsShown), []);

  return (
    <Modal testID="Roadblock" visible={isShown} transparent statusBarTranslucent navigationBarTranslucent>
      <View style={styles.window}>
        <View style={[styles.panel, style]}>
          <ScrollView style={styles.scroller}>{children}</ScrollView>
        </View>
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  window: {
    flex: 1,
    justifyContent: 'flex-end',
    backgroundColor: Theme.palette.derivedColor.black(0.5),
  },
  panel: { width: '100%', flexShrink: 1, backgroundColor: Theme.palette.color.white },
  scroller: { flexGrow: 0 },
});
