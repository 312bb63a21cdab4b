import { handleError } from '../errors';
import { HalfSheetsManager, latestTap } from '../routing';
import type { AppDispatch } from '../store';
import { showAlert } from '../store/actions';
import { type News, quoted, TextUtil, toastMs } from '../utils';
import type { NotificationData } from './NotificationData';

export type Sender = {
  profilePhoto?: string | null;
  /** Initials, for want of a photo. */
  profilePhotoAlt?: string;
};

type AlertDetails = Sender &
  News & {
    onPress?: () => unknown;
    /** A direct message has the family's name for a title, others what a chat or a get-together is called. */
    isDirect?: boolean;
  };

/** What staff write may carry markup, of which an alert shows the words. Parents' texts are as they typed them. */
const wordsOfStaff = (body: string) =>
  TextUtil.parseHtml(body)
    .map(({ text }) => text)
    .join('');

const getWords = ({ actionType }: NotificationData, body: string, isDirect?: boolean) => {
  switch (actionType) {
    case 'group-chat-posted-admin-message':
    case 'group-chat-posted-message':
    case 'fyi-created': {
      const words = actionType === 'group-chat-posted-admin-message' ? wordsOfStaff(body) : body;
      // Behind the name of their family, unless the title tells that.
      return isDirect ? quoted(words) : words.replace(/(?<=: ).+/s, quoted);
    }
    default:
      return body;
  }
};

/** A sheet would stay over the screen that opens, and iOS shows no other sheet beside it. */
const followTap = async (record: NotificationData, go?: () => unknown) => {
  if (latestTap.is(record)) await HalfSheetsManager.hideAll();
  if (latestTap.is(record)) await go?.();
};

/** Tells of an event that arrived in the open app, if the backend gave it words. */
export const showInAppAlert = (
  record: NotificationData,
  dispatch: AppDispatch,
  { profilePhoto, profilePhotoAlt, onPress, isDirect, ...news }: AlertDetails,
) => {
  const words = record.inAppAlert?.default;

  if (record.userTappedOnNotification || !words) return;

  const press = () => {
    latestTap.set(record);
    followTap(record, onPress).catch(error => dispatch(handleError(error)));
  };

  // What is about no chat has a title in the app's own words, or a name.
  const isTitleWritten = !!news.about && !isDirect;

  dispatch(
    showAlert({
      type: 'info',
      duration: toastMs.short,
      title: words.title && isTitleWritten ? quoted(words.title) : words.title,
      message: words.body && TextUtil.escapeMarkup(getWords(record, words.body, isDirect)),
      profilePhoto: profilePhoto ?? undefined,
      profilePhotoAlt,
      sound: record.sound,
      onPress: onPress && press,
      news,
    }),
  );
};

/** Opens what the event is about: at once when the parent tapped its notification, else when they press the alert. */
export const lead = async (
  record: NotificationData,
  dispatch: AppDispatch,
  go: () => unknown,
  details: Omit<AlertDetails, 'onPress'> = {},
) => {
  if (record.userTappedOnNotification) await followTap(record, go);
  else showInAppAlert(record, dispatch, { ...details, onPress: go });
};
