import { getErrorRecord, handleError } from '../errors';
import { HalfSheetsManager } from '../routing';
import type { AppDispatch } from '../store';
import { showAlert } from '../store/actions';
import { TextUtil } from '../utils';
import type { NotificationData } from './NotificationData';

type AlertDetails = {
  profilePhoto?: string | null;
  /** Initials, for want of a photo. */
  profilePhotoAlt?: string;
  onPress?: () => unknown;
};

const ALERT_DURATION_MS = 4000;

/** Tells of an event that arrived in the open app, if the backend gave it words. */
export const showInAppAlert = (
  { userTappedOnNotification, inAppAlert, sound }: NotificationData,
  dispatch: AppDispatch,
  { profilePhoto, profilePhotoAlt, onPress }: AlertDetails,
) => {
  const words = inAppAlert?.default;

  if (userTappedOnNotification || !words) {
    return;
  }

  const press = () => {
    Promise.resolve()
      .then(onPress)
      .catch(error => dispatch(handleError(error, getErrorRecord(error)?.message)));
  };

  dispatch(
    showAlert({
      type: 'info',
      duration: ALERT_DURATION_MS,
      title: words.title,
      message: words.body && TextUtil.escapeMarkup(words.body),
      profilePhoto: profilePhoto ?? undefined,
      profilePhotoAlt,
      sound,
      onPress: onPress && press,
    }),
  );
};

/** Opens what the event is about: at once when the parent tapped its notification, else when they press the alert. */
export const lead = async (
  record: NotificationData,
  dispatch: AppDispatch,
  go: () => unknown,
  sender: Omit<AlertDetails, 'onPress'> = {},
) => {
  const open = async () => {
    // A sheet would stay over the screen that opens.
    await HalfSheetsManager.hideAll();
    await go();
  };

  if (record.userTappedOnNotification) {
    await open();
  } else {
    showInAppAlert(record, dispatch, { ...sender, onPress: open });
  }
};
