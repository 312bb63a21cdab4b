import { AppConstants } from '../../constants';
import { mediaPicker, type MediaKind, type Medium } from '../../platform/mediaPicker';
import type { AppDispatch, AppThunk } from '../../store';
import { ImageCachingAction, showAlert, type PickedMedium } from '../../store/actions';
import { getPostTypeForImageOrVideo, GlobalSpinner, isValidVideoLength } from '../../utils';

const MAX_ITEMS = 30;
const LIBRARY_SQUARE_SIDE = 500;

export type PickedMedia = Medium & PickedMedium & { uri: string };

export type PickOptions = {
  /** The library allows several items. */
  multiple?: boolean;
  /** Otherwise a photo is cut to a square. */
  enableFreeStyleCropping?: boolean;
  useFrontCamera?: boolean;
  /** The label of the cropper's confirm button. */
  chooseText?: string;
};

/** Gives nothing when the pick was refused; the parent has then been told why. */
export type Picking = (kind: MediaKind, options: PickOptions) => AppThunk<Promise<PickedMedia[]>>;

const toPicked = (medium: Medium): PickedMedia => ({
  ...medium,
  uri: medium.path,
  type: getPostTypeForImageOrVideo(medium),
});

const tell = (message: string) => showAlert({ type: 'info', duration: 4000, message });

const withinLimit = (media: Medium[], dispatch: AppDispatch) => {
  if (media.length > MAX_ITEMS) dispatch(tell(`Can't send more than ${MAX_ITEMS} photos/videos at one time`));

  return media.slice(0, MAX_ITEMS);
};

const prepareVideos =
  (videos: Medium[]): AppThunk<Promise<PickedMedia[]>> =>
  async dispatch => {
    if (videos.some(video => video.mime.includes('video') && !isValidVideoLength(video))) {
      dispatch(tell(`Videos must be less than ${AppConstants.MAX_VIDEO_DURATION_MS / 60_000} minutes long`));
      return [];
    }
    const kept = withinLimit(videos, dispatch);
    // This takes many seconds, in which nothing else would show that the videos are on their way.
    GlobalSpinner.show();
    const compressed = await Promise.all(kept.map(mediaPicker.compressVideo)).finally(GlobalSpinner.hide);

    return compressed.map(toPicked);
  };

export const pickFromCamera: Picking =
  (kind, { useFrontCamera = false, enableFreeStyleCropping, chooseText }) =>
  async dispatch => {
    const taken = await mediaPicker.capture(kind, { useFrontCamera });
    if (kind === 'video') return dispatch(prepareVideos([taken]));

    // First, so that the parent keeps the whole photo, also after backing out of the cropper.
    await dispatch(ImageCachingAction.savePhotoToCameraRoll(taken.path, 'photo', false, true));
    const side = enableFreeStyleCropping ? undefined : AppConstants.UPLOAD_IMAGE_DIMENSION;

    return [toPicked(await mediaPicker.crop(taken, { side, chooseText }))];
  };

export const pickFromLibrary: Picking =
  (kind, { multiple = false, enableFreeStyleCropping, chooseText }) =>
  async dispatch => {
    if (kind === 'photo' && !enableFreeStyleCropping) {
      return [toPicked(await mediaPicker.chooseSquare({ side: LIBRARY_SQUARE_SIDE, chooseText }))];
    }

    const chosen = await mediaPicker.choose(kind, { multiple, maxFiles: MAX_ITEMS });
    if (kind === 'video') return dispatch(prepareVideos(chosen));

    const [first] = chosen;
    if (first && !multiple) return [toPicked(await mediaPicker.crop(first, { chooseText }))];

    return withinLimit(chosen, dispatch).map(toPicked);
  };
