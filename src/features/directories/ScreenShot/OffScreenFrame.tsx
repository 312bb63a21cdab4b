import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { DeviceConstants } from '../../../constants';
import { viewCapture } from '../../../platform/viewCapture';
import { Theme } from '../../../theme';
import { CommonUtil, outOfReach } from '../../../utils';

const { SCREEN_HEIGHT, SCREEN_WIDTH } = DeviceConstants;

/** Long enough for the first layout, and for most pictures. */
const FIRST_LAYOUT_MS = 1000;

export type ShotHandle = {
  /** Resolves with the address of a freshly drawn local picture. */
  capture(): Promise<string>;
};

type Props = { ref?: Ref<ShotHandle>; style?: StyleProp<ViewStyle>; children: ReactNode };

/** A screen's worth of content that nobody sees or reaches, there to be pictured. */
export const OffScreenFrame = ({ ref, style, children }: Props) => {
  const area = useRef<View>(null);
  const isLaidOut = useRef(false);

  useImperativeHandle(ref, () => ({
    capture: async () => {
      if (!isLaidOut.current) await CommonUtil.sleep(FIRST_LAYOUT_MS);
      if (!area.current) throw new Error('The view to capture is gone');

      return viewCapture.capture(area.current);
    },
  }));

  const noteLayout = () => {
    isLaidOut.current = true;
  };

  return (
    <View {...outOfReach} collapsable={false} style={styles.away}>
      <View ref={area} collapsable={false} onLayout={noteLayout} style={[styles.area, style]}>
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  away: { position: 'absolute', top: -2 * SCREEN_HEIGHT, left: 0, opacity: 0, pointerEvents: 'none' },
  area: {
    width: SCREEN_WIDTH,
    height: SCREEN_HEIGHT,
    overflow: 'hidden',
    backgroundColor: Theme.palette.color.lightBuff,
  },
});
