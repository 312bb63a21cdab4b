/*
 * Shows a photo, or a dashed frame with a plus sign, as one large button that opens the photo
 * picker sheet. The props decide the shape of the photo and whether the label stands inside the
 * frame or below it. The chosen media go from the sheet straight to onChoosePhotos; nothing is
 * stored here, so a new picture appears when the parent passes it as photo.
 */
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useRef, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { Avatar, EAvatarMaskType } from '../Avatar';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { PhotoPickerActionSheet, type PhotoPickerHandle, type PickedMedia } from '../PhotoPicker';
import { Text } from '../Text';

const { camel, darkBrown, lightCamel, red } = Theme.palette.color;
const { black } = Theme.palette.derivedColor;

/**
 * ADD shows the photo uncut. EDIT gives the same result as no mode at all.
 */
export enum EPhotoMode {
  EDIT = 'Edit',
  ADD = 'Add',
}

type Props = {
  photo?: string;
  onChoosePhotos: (media: PickedMedia[]) => void;
  onChangeMode?: () => void;
  mode?: EPhotoMode;
  /** Not cut to a hexagon. */
  isOriginalPhoto?: boolean;
  /**
   * Sets the width of the button and of the hexagon. The area around the photo keeps its own fixed
   * side.
   */
  width?: number;
  cornerRadius?: number;
  /**
   * Affects only a photo that is cut to a hexagon.
   */
  hasMask?: boolean;
  error?: boolean;
  /** While there is no photo, the label stands inside the frame. */
  hasTitle?: boolean;
  /**
   * Used when there is a photo or an error, and labelInActive otherwise. An empty string counts as
   * missing and gives the default text.
   */
  labelActive?: string;
  labelInActive?: string;
  /** Takes the place of the label while there is no photo. */
  labelComponent?: ReactNode;
  /** Stands at the top of the photo. */
  name?: string;
  style?: StyleProp<ViewStyle>;
};

/** A large photo, or its empty frame, which opens the photo picker. */
export const PhotoPickerButton = memo(function PhotoPickerButton(props: Props) {
  // Because of memo, a render is skipped when all props are identical by reference. Callbacks or
  // styles created anew by the parent defeat that.
  const { photo, mode, width = 180, cornerRadius = 20, error, hasTitle, labelComponent, name } = props;
  const sheet = useRef<PhotoPickerHandle>(null);
  const label =
    error || photo ? props.labelActive || 'Change profile photo' : props.labelInActive || 'Add profile photo';
  const isHexagon = mode !== EPhotoMode.ADD && !props.isOriginalPhoto;

  // The keyboard goes first, so that it does not compete with the sheet for the lower part of the
  // screen.
  const open = () => {
    Keyboard.dismiss();
    sheet.current?.show();
  };

  // The gradient follows the photo and so lies over it, fading from 60 percent black to clear,
  // which keeps the name readable on a bright picture.
  const picture = photo ? (
    <View style={styles.area}>
      {isHexagon ? (
        <Avatar
          photo={photo}
          width={width}
          cornerRadius={cornerRadius}
          borderVisible={error}
          borderColor={red}
          maskType={props.hasMask ? EAvatarMaskType.DARK_GRADIENT : undefined}
        />
      ) : (
        <Image accessibilityLabel="" source={photo} style={styles.square} />
      )}
      <LinearGradient colors={[black(0.6), black(0)]} style={styles.shade}>
        <Text variant="extraSmall" color="camel">
          {name}
        </Text>
      </LinearGradient>
    </View>
  ) : (
    <View style={[styles.area, styles.empty]}>
      <Icons.Plus width={24} height={24} stroke={darkBrown} strokeWidth={2} />
      {labelComponent ??
        (hasTitle && (
          <Text weight="SemiBold" color="darkBrown" style={styles.label}>
            {label}
          </Text>
        ))}
    </View>
  );

  // Takes its colour from error, while the label inside the empty frame stays dark brown. It is
  // left out when hasTitle is set and there is no photo, since the frame then holds the label
  // already.
  const caption = (!photo && labelComponent) || (
    <Text weight="SemiBold" color={error ? 'red' : 'lightOrange'} style={styles.label}>
      {label}
    </Text>
  );

  return (
    <>
      <BaseButton.TouchableOpacity
        accessibilityLabel={label}
        onPress={open}
        style={[styles.button, { width }, props.style]}
      >
        {picture}
        {(!hasTitle || !!photo) && caption}
      </BaseButton.TouchableOpacity>
      <PhotoPickerActionSheet
        ref={sheet}
        onChoosePhotos={props.onChoosePhotos}
        onChangeMode={props.onChangeMode}
      />
    </>
  );
});

const SIDE = Theme.spacing(24);
/**
 * Fills the whole area with the same corner radius as the empty frame. The uncut photo and the
 * gradient share it, so their corners coincide.
 */
const rounded = { ...StyleSheet.absoluteFill, borderRadius: 16 };

const styles = StyleSheet.create({
  button: { alignItems: 'center' },
  area: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center' },
  empty: { borderWidth: 3, borderStyle: 'dashed', borderColor: camel, borderRadius: 16 },
  square: { ...rounded, backgroundColor: lightCamel },
  shade: { ...rounded, alignItems: 'center', paddingTop: Theme.spacing(2) },
  label: { marginTop: Theme.spacing(1), fontSize: 16, textAlign: 'center' },
});
