import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import type { EActionSheetIds } from '../../constants';
import { Theme } from '../../theme';
import { DeviceEvents } from '../../utils';
import { BaseButton } from '../BaseButton';
import { HalfSheet, useSheetClosing, type SheetHandle } from '../HalfSheet';
import { Text } from '../Text';
import type { PickOptions } from './pickMedia';
import { usePick, type PickHandlers } from './usePick';

declare module 'react-native-actions-sheet' {
  interface Sheets {
    [EActionSheetIds.SHARE_SHEET_PHOTO_PICKER]: { payload: undefined; returnValue: undefined };
  }
}

export const PHOTO_PICKER_LISTENER = 'photo-picker-listener';

export type PhotoPickerHandle = SheetHandle;

type Props = PickOptions &
  PickHandlers & {
    ref?: Ref<PhotoPickerHandle>;
    videoEnabled?: boolean;
    /** Leaves only the camera. */
    hidePhotoLibraryOption?: boolean;
    /** Under which the sheet registry opens the sheet. */
    sheetId?: EActionSheetIds.SHARE_SHEET_PHOTO_PICKER;
    /** Opens on the event `PHOTO_PICKER_LISTENER`, while its screen is the focused one. */
    shouldUseDeviceEmitter?: boolean;
  };

const Choice = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <BaseButton.TouchableOpacity onPress={onPress} style={styles.choice}>
    <Text weight="Medium" color="lightOrange" style={styles.label}>
      {label}
    </Text>
  </BaseButton.TouchableOpacity>
);

/** The one way in which the app takes photos and videos from the camera and the library. */
export const PhotoPickerActionSheet = ({
  ref,
  videoEnabled,
  hidePhotoLibraryOption,
  sheetId,
  shouldUseDeviceEmitter,
  ...picking
}: Props) => {
  const screen = use(NavigationContext);
  const { sheet, close, onClose } = useSheetClosing(ref);
  const pick = usePick(picking, close);

  useEffect(() => {
    if (!shouldUseDeviceEmitter) return;

    // A chat that lies beneath another hears the event as well.
    return DeviceEvents.addListener(PHOTO_PICKER_LISTENER, () => {
      if (screen?.isFocused()) sheet.current?.show();
    }).remove;
  }, [screen, sheet, shouldUseDeviceEmitter]);

  return (
    <HalfSheet.Action ref={sheet} id={sheetId} onClose={onClose}>
      <View style={styles.block}>
        <Choice label="Take photo" onPress={() => pick('camera', 'photo')} />
        {videoEnabled && <Choice label="Take video" onPress={() => pick('camera', 'video')} />}
        {!hidePhotoLibraryOption && (
          <>
            <View style={styles.divider} />
            <Choice label="Choose photo from library" onPress={() => pick('photo library', 'photo')} />
            {videoEnabled && (
              <Choice label="Choose video from library" onPress={() => pick('photo library', 'video')} />
            )}
          </>
        )}
      </View>
      <View style={[styles.block, styles.cancel]}>
        <BaseButton.TouchableOpacity onPress={() => sheet.current?.hide()} style={styles.choice}>
          <Text weight="SemiBold" color="darkCoffee" style={styles.label}>
            Cancel
          </Text>
        </BaseButton.TouchableOpacity>
      </View>
    </HalfSheet.Action>
  );
};

const { quillGrey, white } = Theme.palette.color;

const styles = StyleSheet.create({
  block: { width: '100%', borderRadius: 15, backgroundColor: white },
  cancel: { marginTop: Theme.spacing(1) },
  choice: { height: 60, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 17 },
  divider: { height: 1, backgroundColor: quillGrey },
});
