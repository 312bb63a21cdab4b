import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

import { Theme } from '../../theme';
import { ContextMenuProvider } from '../ContextMenu';
import { CloseButton } from '../IconNode';
import { ModalLayer, useCloseOnNavigation } from '../LightBox';
import { OverlayHost } from '../Overlays';
import { openNoEarlierFile } from '../Viewers';
import { useExpandableImage, ZOOM_START } from './ExpandableImageContext';
import { PhotoPages } from './PhotoPages';
import { getZoomStart } from './zoomStart';

const { black, white } = Theme.palette.color;

const CLOSE_INSET = Theme.spacing(3.25);

const useZoom = () => {
  const { animatedValue, contentFrame, isImageFlipped } = useExpandableImage();
  const start = getZoomStart(contentFrame, useSafeAreaFrame());
  const flip = isImageFlipped ? -1 : 1;

  return useAnimatedStyle(() => {
    if (!start) return {};
    const value = animatedValue.get();
    const zoom = (from: number, to: number) =>
      interpolate(value, [ZOOM_START, 1], [from, to], Extrapolation.CLAMP);

    return {
      opacity: interpolate(value, [0, ZOOM_START], [0, 1], Extrapolation.CLAMP),
      transform: [
        { translateX: zoom(start.x, 0) },
        { translateY: zoom(start.y, 0) },
        { scaleX: flip * zoom(start.scaleX, 1) },
        { scaleY: zoom(start.scaleY, 1) },
      ],
    };
  });
};

const Viewer = () => {
  const { animatedValue, dismissImage } = useExpandableImage();
  const { top } = useSafeAreaInsets();
  const darkening = useAnimatedStyle(() => ({ opacity: animatedValue.get() }));
  const zooming = useZoom();
  useCloseOnNavigation(dismissImage);
  useEffect(openNoEarlierFile, []);

  return (
    <ModalLayer aria-label="Photo viewer" onClose={dismissImage} style={styles.layer}>
      <OverlayHost>
        <ContextMenuProvider>
          <Animated.View style={[styles.backdrop, darkening]} />
          <Animated.View style={[StyleSheet.absoluteFill, zooming]}>
            <PhotoPages />
            <CloseButton
              accessibilityLabel="Close photo"
              color={black}
              hitSlop={20}
              onPress={dismissImage}
              style={[styles.close, { top: top + CLOSE_INSET }]}
            />
          </Animated.View>
        </ContextMenuProvider>
      </OverlayHost>
    </ModalLayer>
  );
};

/** The app's one full-screen viewer of photos. */
export const ExpandableImageContainer = () => (useExpandableImage().isVisible ? <Viewer /> : null);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(27, 18, 8, 0.95)' },
  close: { position: 'absolute', right: CLOSE_INSET, borderRadius: 12, backgroundColor: white },
});
