import { Platform } from 'react-native';

import { Environment } from '../../config';
import { settings } from '../../config/settings';
import { links } from '../../platform/links';
import { storeReview } from '../../platform/storeReview';
import { BackendService } from '../../services';
import type { AppThunk } from '../types';
import { reportQuietly } from './reportQuietly';
import { UserFlagsAction } from './UserFlagsAction';

/** What a feedback record is about; the backend knows the numbers. */
export enum FEEDBACK_TYPE {
  /** Written by the user. */
  USER_CUSTOM = 1,
  SYSTEM = 2,
  INCORRECT_ADDITIONAL_PHONE = 4,
  PARENT_IN_DIFFERENT_HOUSEHOLD = 5,
  REPORT_OFFENSIVE_USER = 6,
  REPORT_OFFENSIVE_POST = 7,
  ONBOARDING_SURVEY = 8,
  JOIN_EXISTING_COMMUNITY = 9,
}

export const SOURCE = { USER: 1, SYSTEM: 2, SURVEY: 3 } as const;

const sendFeedback =
  (feedback: string, type = FEEDBACK_TYPE.USER_CUSTOM, key?: string): AppThunk<Promise<unknown>> =>
  () =>
    BackendService.sendFeedback(feedback, type, key);

const noteReviewPrompt = (): AppThunk => dispatch => {
  dispatch(UserFlagsAction.updateUserFlags({ hasSeenReviewPrompt: true })).catch(reportQuietly(dispatch));
};

export const FeedbackAction = {
  sendFeedback,

  reportUserContent: (postId: number | string, key?: string) =>
    sendFeedback(`${postId} got reported`, FEEDBACK_TYPE.REPORT_OFFENSIVE_POST, key),

  /** Android asks inside the app and does not tell when; an iPhone opens the store's page. */
  maybePromptAppStoreReview: (): AppThunk<Promise<void>> => async dispatch => {
    if (Platform.OS === 'android') {
      storeReview
        .request()
        .then(() => dispatch(noteReviewPrompt()))
        .catch(reportQuietly(dispatch));
      return;
    }

    const storePage = Platform.OS === 'ios' && Environment.select(settings.appStoreLinks);
    if (!storePage) return;
    await links.open(`${storePage}?action=write-review`);
    dispatch(noteReviewPrompt());
  },
};
