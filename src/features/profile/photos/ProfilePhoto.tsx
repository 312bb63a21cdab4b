import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Avatar, ExpandableImageView, type PhotoPickerHandle, type PickedMedia } from '../../../components';
import { EUploadToDirectory } from '../../../constants';
import { BackendService } from '../../../services';
import { useSaving } from '../../../store';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { HexagonPhotoPickerButton } from './HexagonPhotoPickerButton';
import { ECarouselFamilyItemType, slotLabels } from './photoKinds';

const hexagon = { width: Theme.spacing(30), cornerRadius: 20 };

type Props = {
  photoUri?: string | null;
  /** The photo before it was cut to a hexagon. */
  originalPhotoUri?: string | null;
  name: string;
  type: ECarouselFamilyItemType;
  isSelfUser: boolean;
  /** Opens the picker by itself when it turns true and the photo is missing. */
  shouldShowPhotoPicker?: boolean;
  /** Saves the stored name of a new photo. */
  onPhotoChange: (fileName: string) => Promise<unknown>;
  style?: StyleProp<ViewStyle>;
};

/** The large photo of a profile's page. The own family can add a missing one, which is saved at once. */
export const ProfilePhoto = ({
  photoUri,
  originalPhotoUri,
  name,
  type,
  isSelfUser,
  shouldShowPhotoPicker,
  onPhotoChange,
  style,
}: Props) => {
  const { saveUnderSpinner } = useSaving();
  const picker = useRef<PhotoPickerHandle>(null);
  const [pickedUri, setPickedUri] = useState<string>();

  // The picker is there only while the slot is.
  const showPicker = useEffectEvent(() => picker.current?.show());
  useEffect(() => {
    if (!shouldShowPhotoPicker) return;
    const frame = requestAnimationFrame(() => showPicker());

    return () => cancelAnimationFrame(frame);
  }, [shouldShowPhotoPicker]);

  const savePhoto = async ([picked]: PickedMedia[]) => {
    if (!picked) return;
    const { CORVANE_USER, FAMILY_MEMBER } = EUploadToDirectory;
    const folder = type === ECarouselFamilyItemType.FAMILY ? CORVANE_USER : FAMILY_MEMBER;

    setPickedUri(picked.uri);
    await saveUnderSpinner(async () => onPhotoChange(await BackendService.uploadPhoto(picked.uri, folder)));
    setPickedUri(undefined);
  };

  const photo = pickedUri || photoUri || undefined;

  return (
    <View style={[styles.box, style]}>
      {isSelfUser && !photo ? (
        <HexagonPhotoPickerButton
          {...hexagon}
          ref={picker}
          inAvatarLabel={slotLabels[type]}
          useFrontCamera={type !== ECarouselFamilyItemType.CHILD}
          onChoosePhotos={savePhoto}
        />
      ) : (
        <ExpandableImageView imageUri={photo && (originalPhotoUri || photo)}>
          <Avatar
            {...hexagon}
            photo={photo}
            text={TextUtil.formatNonUserName(name)}
            textStyle={styles.initials}
            overrideAndroidImplementation
          />
        </ExpandableImageView>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { alignItems: 'center' },
  initials: { fontSize: 80 },
});
