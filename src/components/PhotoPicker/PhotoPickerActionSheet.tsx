import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, type Ref } from 'react';

import type { EActionSheetIds } from '../../constants';
import { DeviceEvents } from '../../utils';
import { HalfSheet, useSheetClosing, type SheetHandle } from '../HalfSheet';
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

  const choice = (label: string, ...what: Parameters<typeof pick>) => ({
    label,
    onPress: () => pick(...what),
  });
  const camera = [
    choice('Take photo', 'camera', 'photo'),
    ...(videoEnabled ? [choice('Take video', 'camera', 'video')] : []),
  ];
  const library = [
    choice('Choose photo from library', 'photo library', 'photo'),
    ...(videoEnabled ? [choice('Choose video from library', 'photo library', 'video')] : []),
  ];

  return (
    <HalfSheet.Action ref={sheet} id={sheetId} label="Add a photo" onClose={onClose}>
      <HalfSheet.Choices
        groups={[hidePhotoLibraryOption ? camera : [...camera, ...library]]}
        onCancel={() => sheet.current?.hide()}
      />
    </HalfSheet.Action>
  );
};
