import type { UserFlags } from '../../types';
import type { RootState } from '../types';

const flag =
  <Key extends keyof UserFlags>(key: Key) =>
  (state: RootState) =>
    state.userFlags[key];

const isSet = (key: keyof UserFlags) => (state: RootState) => !!state.userFlags[key];

type Counted<Key> = Key extends `${infer Hint}NumShown` ? Hint : never;

/** A first-use hint shows until it was seen as often as the backend wants; without both numbers it never does. */
const isHintDue =
  (hint: Counted<keyof UserFlags>) =>
  ({ userFlags }: RootState) => {
    const [shown, limit] = [userFlags[`${hint}NumShown`], userFlags[`${hint}Limit`]];

    return typeof shown === 'number' && typeof limit === 'number' && shown < limit;
  };

export const userFlags = {
  data: (state: RootState) => state.userFlags,
  onboarded: isSet('hasOnboarded'),
  onboardedTs: flag('onboardedTs'),
  enablePhotoPosts: isSet('enablePhotoPosts'),
  historyEnabled: isSet('enableA10yHistory'),
  reviewNagsEnabled: isSet('enableReviewNags'),
  reviewNagMinuteInterval: flag('reviewNagMinuteInterval'),
  hasSeenReviewPrompt: flag('hasSeenReviewPrompt'),
  dismissedProfileCompletionWizard: flag('dismissedProfileCompletionWizard'),
  enableNewsletterFyis: isSet('enableNewsletterFyis'),
  enableNewsletterSummaries: isSet('enableNewsletterSummaries'),

  forDirectoryChatOnboarding: isHintDue('directoryChatOnboarding'),
  forEventCreationOnboarding: isHintDue('eventCreationOnboarding'),
  shouldShowCareAskReviewNux: isHintDue('careAskOnboarding'),
  shouldShowCareOfferReviewNux: isHintDue('careOfferOnboarding'),
  shouldShowCareSwapReviewNux: isHintDue('careSwapOnboarding'),
  shouldShowCommunityFyiFaqNux: isHintDue('communityFyiFaq'),
  shouldShowVerifyEmailBanner: isHintDue('dismissedVerifyEmailBanner'),
  shouldShowFullPublishConfirmation: isHintDue('finalReviewConfirmation'),
};
