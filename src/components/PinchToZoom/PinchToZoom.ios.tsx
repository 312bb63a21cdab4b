import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { ResumableZoom, type ResumableZoomRefType } from 'react-native-zoom-toolkit';

import { FittedPhoto, type PinchToZoomProps } from './FittedPhoto';

const MAX_SCALE = 4;
const CLOSING_DISTANCE = 80;
/** The library always listens for a long press, which would take it from the menu around the photo. */
const NEVER_MS = 3_600_000;

/** A photo that zooms with two fingers or a double tap. Unzoomed, a swipe up or down asks to close it. */
export const PinchToZoom = ({ imageSrc, onError, onRequestClose }: PinchToZoomProps) => {
  const { width, height } = useSafeAreaFrame();
  const zoom = useRef<ResumableZoomRefType>(null);
  const [isZoomed, setIsZoomed] = useState(false);

  const swipe = Gesture.Pan()
    .enabled(!isZoomed)
    .maxPointers(1)
    .activeOffsetY([-20, 20])
    .failOffsetX([-20, 20])
    .runOnJS(true)
    .onEnd(({ translationY }) => {
      if (Math.abs(translationY) > CLOSING_DISTANCE) onRequestClose();
    });

  return (
    <GestureDetector gesture={swipe}>
      <View collapsable={false} style={{ width, height }}>
        <ResumableZoom
          ref={zoom}
          maxScale={MAX_SCALE}
          // Unzoomed, a drag belongs to the pages around the photo.
          panEnabled={isZoomed}
          longPressDuration={NEVER_MS}
          onGestureEnd={() => setIsZoomed((zoom.current?.getState().scale ?? 1) > 1.01)}
        >
          {/* Shrunk to the screen, the small print on a photo stays unreadable at any zoom. */}
          <FittedPhoto imageSrc={imageSrc} allowDownscaling={!isZoomed} onError={onError} />
        </ResumableZoom>
      </View>
    </GestureDetector>
  );
};
