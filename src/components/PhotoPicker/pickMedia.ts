import { AppConstants } from '../../constants';
import { handleError } from '../../errors';
import { mediaPicker, type MediaKind, type Medium } from '../../platform/mediaPicker';
import type { AppDispatch, AppThunk } from '../../store';
import { ImageCachingAction, showInfo, type PickedMedium } from '../../store/actions';
import { getPostTypeForImageOrVideo, GlobalSpinner, isValidVideoLength, toastMs } from '../../utils';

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

const withinLimit = (media: Medium[], dispatch: AppDispatch) => {
  if (media.length > MAX_ITEMS)
    dispatch(showInfo(`Can't send more than ${MAX_ITEMS} photos/videos at one time`));

  return media.slice(0, MAX_ITEMS);
};

/** One after another: a phone has few video encoders, and no room for many photos at their full size. */
const compressEach = async (media: Medium[], compress: (medium: Medium) => Promise<Medium>) => {
  const compressed: PickedMedia[] = [];
  for (const medium of media) compressed.push(toPicked(await compress(medium)));

  return compressed;
};

/** For many seconds, in which nothing else would show that the media are on their way. */
const underSpinner = (work: Promise<PickedMedia[]>) => {
  GlobalSpinner.show();

  return work.finally(GlobalSpinner.hide);
};

const prepareVideos =
  (videos: Medium[]): AppThunk<Promise<PickedMedia[]>> =>
  async dispatch => {
    if (videos.some(video => video.mime.includes('video') && !isValidVideoLength(video))) {
      dispatch(
        showInfo(`Videos must be less than ${AppConstants.MAX_VIDEO_DURATION_MS / 60_000} minutes long`),
      );
      return [];
    }

    return underSpinner(compressEach(withinLimit(videos, dispatch), mediaPicker.compressVideo));
  };

/** The parent goes on with what the album cannot take, and hears of it even if the cropper covers the app by then. */
const keepInAlbum =
  ({ path }: Medium, kind: MediaKind): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      await dispatch(ImageCachingAction.savePhotoToCameraRoll(path, kind, false, true));
    } catch (error) {
      const message = `The ${kind} couldn’t be saved to your camera roll.`;
      await dispatch(
        handleError(error, message, {}, true, null, undefined, undefined, toastMs.untilDismissed),
      );
    }
  };

export const pickFromCamera: Picking =
  (kind, { useFrontCamera = false, enableFreeStyleCropping, chooseText }) =>
  async dispatch => {
    const taken = await mediaPicker.capture(kind, { useFrontCamera });
    // First, so that the parent keeps all of it, also after backing out of the cropper, or when a video is too long.
    await dispatch(keepInAlbum(taken, kind));
    if (kind === 'video') return dispatch(prepareVideos([taken]));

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

    const kept = withinLimit(chosen, dispatch);
    if (!mediaPicker.compressPhoto) return kept.map(toPicked);
    const compressing = compressEach(kept, mediaPicker.compressPhoto);

    // The spinner would outlast a single photo.
    return kept.length > 1 ? underSpinner(compressing) : compressing;
  };
