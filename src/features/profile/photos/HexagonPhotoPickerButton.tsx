import { Image } from 'expo-image';
import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Images } from '../../../assets';
import {
  Avatar,
  BaseButton,
  EAvatarMaskType,
  Icons,
  PhotoPickerActionSheet,
  Text,
  TextLine,
  type PhotoPickerHandle,
  type PickedMedia,
} from '../../../components';
import { Theme } from '../../../theme';
import { HexagonUtil } from '../../../utils';

export enum EHexagonPhotoMode {
  EDIT = 'Edit',
  ADD = 'Add',
}

type Props = {
  /** Lets the parent open the picker itself. */
  ref?: Ref<PhotoPickerHandle>;
  photo?: string | null;
  onChoosePhotos: (photos: PickedMedia[]) => void;
  width?: number;
  cornerRadius?: number;
  hideMask?: boolean;
  /** Also hides the mask. */
  hideLabel?: boolean;
  /** Lies over the top of the photo. */
  photoTitle?: string;
  /** Stands in the empty slot; a text may carry the display markup. */
  inAvatarLabel?: ReactNode;
  isRequired?: boolean;
  useFrontCamera?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

const EmptySlot = ({ inAvatarLabel, isRequired }: Pick<Props, 'inAvatarLabel' | 'isRequired'>) => (
  <>
    <Image
      source={Images.DashedBorderAvatar}
      contentFit="contain"
      accessibilityLabel=""
      style={StyleSheet.absoluteFill}
    />
    <Icons.Plus width={24} height={24} strokeWidth={2} stroke={Theme.palette.color.lightOrange} />
    {typeof inAvatarLabel === 'string' ? (
      <TextLine.Html
        text={inAvatarLabel}
        selectable={false}
        baseStyle={Theme.typography.defaultEmphasized}
        containerTextStyle={styles.label}
      />
    ) : (
      inAvatarLabel
    )}
    {isRequired && <Text variant="smallMedium" color="lightBrown" text="(required)" />}
  </>
);

/** The slot for the photo of a family or of one of its members. It only picks; the parent uploads. */
export const HexagonPhotoPickerButton = ({
  ref,
  photo,
  onChoosePhotos,
  width = Theme.spacing(30),
  cornerRadius = 20,
  hideMask,
  hideLabel,
  photoTitle,
  inAvatarLabel,
  isRequired,
  useFrontCamera: isSelfie,
  disabled,
  style,
}: Props) => {
  const picker = useRef<PhotoPickerHandle>(null);
  useImperativeHandle(ref, () => picker.current as PhotoPickerHandle);

  const openPicker = () => {
    Keyboard.dismiss();
    picker.current?.show();
  };

  const height = HexagonUtil.heightFromWidth(width);

  return (
    <View style={[styles.box, style]}>
      <BaseButton.TouchableOpacity
        accessibilityLabel={photo ? 'Change profile photo' : undefined}
        disabled={disabled}
        onPress={openPicker}
        style={styles.box}
      >
        <View style={[styles.slot, { width, minHeight: height }]}>
          {photo ? (
            <Avatar
              photo={photo}
              width={width}
              cornerRadius={cornerRadius}
              maskType={hideMask || hideLabel ? undefined : EAvatarMaskType.DARK_GRADIENT}
              overrideAndroidImplementation
            />
          ) : (
            <EmptySlot inAvatarLabel={inAvatarLabel} isRequired={isRequired} />
          )}
          {!!photo && !!photoTitle && (
            <Text variant="defaultBold" color="white" numberOfLines={1} style={styles.title}>
              {photoTitle}
            </Text>
          )}
        </View>
        {!!photo && !hideLabel && (
          <Text variant="defaultEmphasized" color="lightOrange" style={styles.caption}>
            Change profile photo
          </Text>
        )}
      </BaseButton.TouchableOpacity>
      <PhotoPickerActionSheet ref={picker} onChoosePhotos={onChoosePhotos} useFrontCamera={isSelfie} />
    </View>
  );
};

const styles = StyleSheet.create({
  box: { alignItems: 'center' },
  slot: { alignItems: 'center', justifyContent: 'center', gap: Theme.spacing(0.75) },
  label: { textAlign: 'center' },
  title: { position: 'absolute', top: '8%', width: '54%', textAlign: 'center' },
  caption: { marginTop: Theme.spacing(1) },
});
