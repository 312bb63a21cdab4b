/*
 * Shows a live camera in a square or a hexagon, takes a photo and holds it over the live view
 * until it is discarded. The live view is mounted only while the screen has focus and access is
 * granted. Taking and discarding both go through hold, which keeps the displayed photo and the
 * parent in step, and errors from the buttons go to the shared handler.
 */
import { useIsFocused } from '@react-navigation/native';
import { CameraView, type CameraCapturedPicture } from 'expo-camera';
import { Image } from 'expo-image';
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { handleError } from '../../errors';
import { PlatformService } from '../../services';
import { useAppDispatch } from '../../store';
import { Theme } from '../../theme';
import { cropIntoSquare, HexagonUtil } from '../../utils';
import { BaseButton } from '../BaseButton';
import { Button } from '../Button';
import { Hexagon } from '../Hexagon';
import { Icons } from '../Icons';
import { useCameraAccess } from './useCameraAccess';

export enum ECameraMode {
  HEXAGON = 0,
  SQUARE = 1,
}

/**
 * Only the uri is certain. A hexagon photo carries all that the camera returned, while a square
 * one has been cropped into a new file and has nothing but its uri.
 */
type CapturedPhoto = Partial<CameraCapturedPicture> & { uri: string };

type Props = {
  mode: ECameraMode;
  width: number;
  /** Of the hexagon. */
  cornerRadius?: number;
  /** Shown until it is discarded. */
  image?: { uri: string };
  /** Gets nothing when the photo is discarded. */
  onCapture: (photo?: CapturedPhoto) => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * Largest side of the square frame. With a width of 300 the content is still 300 wide, but only
 * 280 of it shows.
 */
const SQUARE_MASK = 280;

type ControlProps = { label: string; onPress: () => void; children: ReactNode };

const Control = ({ label, ...props }: ControlProps) => (
  <BaseButton.TouchableOpacity accessibilityLabel={label} {...props} />
);

/** A live camera within a screen, which holds the photo that it took. */
export const Camera = ({ mode, width, cornerRadius, image, onCapture, style }: Props) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  // The settings button asks for exactly false, so an undefined value shows neither that button
  // nor the live view.
  const hasAccess = useCameraAccess();
  const camera = useRef<CameraView>(null);
  /** The one that said so: a camera that is released and taken again must get ready anew. */
  const readyCamera = useRef<CameraView>(null);
  // Chooses the lens and also mirrors the held photo, so that a front photo looks like the preview
  // did.
  const [isFront, setIsFront] = useState(true);
  // The image prop is read on the first render only; after that hold alone changes this value.
  const [heldUri, setHeldUri] = useState(image?.uri);
  const isSquare = mode === ECameraMode.SQUARE;

  const fail = (error: unknown) => dispatch(handleError(error));

  // Called without a photo, it clears the held one and tells the parent so.
  const hold = (photo?: CapturedPhoto) => {
    setHeldUri(photo?.uri);
    onCapture(photo);
  };

  const capture = async () => {
    // Without focus or access there is no camera, and a newly mounted one differs from the one
    // that last reported ready. In both cases the press does nothing.
    if (!camera.current || camera.current !== readyCamera.current) return;
    const picture = await camera.current.takePictureAsync({ quality: 0.8, base64: true, exif: true });
    // Cropping finishes before hold is called, so a failure there leaves the parent and the
    // display untouched.
    hold(isSquare ? { uri: await cropIntoSquare(picture) } : picture);
  };

  // Later children are drawn on top, so the order counts: live view, held photo, then the
  // controls. The live view stays mounted beneath the held photo and is there at once after
  // discarding.
  const content = (
    <View style={[styles.view, { width, height: isSquare ? width : HexagonUtil.heightFromWidth(width) }]}>
      {isFocused && hasAccess && (
        <CameraView
          ref={camera}
          facing={isFront ? 'front' : 'back'}
          mute
          onCameraReady={() => (readyCamera.current = camera.current)}
          style={StyleSheet.absoluteFill}
        />
      )}
      {heldUri && (
        <Image
          source={heldUri}
          accessibilityLabel="Your photo"
          style={[styles.held, isFront && styles.mirrored]}
        />
      )}
      <Control label="Flip camera" onPress={() => setIsFront(!isFront)}>
        <Icons.Flip />
      </Control>
      {hasAccess === false && !heldUri && (
        <Button.Primary
          label="Enable camera access"
          onPress={() => PlatformService.openSettings().catch(fail)}
        />
      )}
      {heldUri ? (
        <Control label="Discard photo" onPress={() => hold()}>
          <Icons.CameraDiscard />
        </Control>
      ) : (
        <Control label="Take photo" onPress={() => capture().catch(fail)}>
          <Icons.Capture width={56} height={56} />
        </Control>
      )}
    </View>
  );

  return isSquare ? (
    <View style={[styles.square, style]}>{content}</View>
  ) : (
    <Hexagon.View width={width} cornerRadius={cornerRadius} style={style}>
      {content}
    </Hexagon.View>
  );
};

const { black, white } = Theme.palette.color;

const styles = StyleSheet.create({
  square: {
    alignSelf: 'flex-start',
    maxWidth: SQUARE_MASK,
    maxHeight: SQUARE_MASK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    overflow: 'hidden',
  },
  view: {
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: Theme.spacing(1),
    backgroundColor: black,
  },
  held: { ...StyleSheet.absoluteFill, borderRadius: 10, backgroundColor: white },
  mirrored: { transform: [{ scaleX: -1 }] },
});
