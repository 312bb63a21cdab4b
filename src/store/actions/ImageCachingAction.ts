import { withErrorRecord } from '../../errors';
import { files } from '../../platform/files';
import { photoAlbum } from '../../platform/photoAlbum';
import { PermissionService, PlatformService } from '../../services';
import type { ActionErrorRecord } from '../../types';
import { FileUtil, GlobalSpinner } from '../../utils';
import type { AppThunk } from '../types';
import { reportQuietly } from './reportQuietly';
import { showAlert, showInfo } from './showAlert';

export const ImageCachingActionError = {
  INVALID_DATA: { message: "Couldn't save change.  Please try again." },
} satisfies Record<string, ActionErrorRecord>;

type MediaType = 'photo' | 'video';

const extensions: Record<MediaType, string> = { photo: 'png', video: 'mp4' };

/** The photo's own where its address tells it: iOS takes no picture whose name belies its format. */
const getExtension = (url: string, type: MediaType) => {
  const own = FileUtil.getExtension(FileUtil.getNameOfAddress(url));

  return type === 'photo' && /^(jpe?g|heic|gif|webp)$/i.test(own) ? own : extensions[type];
};

/** Pickers hand over plain paths as well as addresses. */
const toFileUri = (path: string) => (/^[a-z]+:/i.test(path) ? path : `file://${path}`);

const askForAccess = (): AppThunk => dispatch => {
  dispatch(
    showAlert({
      type: 'error',
      title: 'To save a photo, you must enable access to your photos.',
      message: 'Tap here to go to Settings, and then allow Tandrel to access your photos.',
      onPress: () => {
        PlatformService.openSettings().catch(reportQuietly(dispatch));
      },
    }),
  );
};

export const ImageCachingAction = {
  /** Puts a photo or video into the device's album. Without access to it, only tells how to give it. */
  savePhotoToCameraRoll:
    (url: string, type: MediaType, showConfirmation = true, isLocal = false): AppThunk<Promise<void>> =>
    async dispatch => {
      const permission = await PermissionService.requestPhotoLibraryPermission();
      if (!permission.isGranted) {
        dispatch(askForAccess());
        return;
      }

      try {
        await GlobalSpinner.wrap(async () => {
          const path = isLocal ? url : await files.downloadToCache(url, getExtension(url, type));
          await photoAlbum.save(toFileUri(path), type);
        });
      } catch (error) {
        throw withErrorRecord(error, ImageCachingActionError.INVALID_DATA);
      }

      if (showConfirmation) {
        const name = type === 'photo' ? 'Photo' : 'Video';
        dispatch(showInfo(undefined, `${name} saved to camera roll.`));
      }
    },
};
