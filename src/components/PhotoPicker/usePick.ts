import { useRef } from 'react';
import { Keyboard } from 'react-native';

import { handleError } from '../../errors';
import { mediaPicker, type MediaKind } from '../../platform/mediaPicker';
import { PermissionService, PlatformService } from '../../services';
import { useAppDispatch } from '../../store';
import { reportQuietly, showAlert } from '../../store/actions';
import { CommonUtil, Sketch } from '../../utils';
import { pickFromCamera, pickFromLibrary, type PickedMedia, type PickOptions } from './pickMedia';

/** iOS drops a camera or library that comes up while the sheet is still going. */
const PAUSE_AFTER_SHEET_MS = 300;

const sources = {
  camera: { requestPermission: () => PermissionService.requestCameraPermission(), pick: pickFromCamera },
  'photo library': {
    requestPermission: () => PermissionService.requestPhotoLibraryPermission(),
    pick: pickFromLibrary,
  },
};

export type MediaSource = keyof typeof sources;

export type PickHandlers = {
  /** Not called when the pick is abandoned or refused. */
  onChoosePhotos?: (media: PickedMedia[]) => void;
  /** Follows `onChoosePhotos`, unless several items were picked. */
  onChangeMode?: () => void;
};

/** Gives the function that leads from a choice in the sheet to the picked media. */
export const usePick = (
  { onChoosePhotos, onChangeMode, ...options }: PickOptions & PickHandlers,
  hideSheet: () => Promise<void>,
) => {
  const dispatch = useAppDispatch();
  // The choices can be pressed until the sheet is gone.
  const isLeaving = useRef(false);

  const askForAccess = (source: MediaSource) =>
    dispatch(
      showAlert({
        type: 'error',
        title: `To pick a photo, you must enable access to your ${source}.`,
        message: `Tap here to go to Settings, and then allow Tandrel to access your ${source}.`,
        onPress: () => {
          PlatformService.openSettings().catch(reportQuietly(dispatch));
        },
      }),
    );

  const leaveSheet = async (source: MediaSource) => {
    const { isGranted } = await sources[source].requestPermission();
    await hideSheet();
    Keyboard.dismiss();

    return isGranted;
  };

  const pick = async (source: MediaSource, kind: MediaKind) => {
    isLeaving.current = true;
    const isGranted = await leaveSheet(source).finally(() => (isLeaving.current = false));
    if (!isGranted) return askForAccess(source);

    await CommonUtil.sleep(PAUSE_AFTER_SHEET_MS);
    const media = await dispatch(sources[source].pick(kind, options));
    if (media.length > 0) onChoosePhotos?.(media);
    if (media.length === 1) onChangeMode?.();
  };

  return (source: MediaSource, kind: MediaKind) => {
    if (isLeaving.current) return;
    // Android's camera and library are apps of their own, and on the return from them this one may want to start anew.
    const begun = new Sketch<{ kind: MediaKind }>();
    begun.write({ kind });
    pick(source, kind)
      .catch((error: unknown) =>
        mediaPicker.isCancellation(error)
          ? console.warn('ImagePickerError', error)
          : dispatch(handleError(error)),
      )
      .finally(() => begun.end());
  };
};
