import { settings } from '../config/settings';

/** Pages and links outside the app. */
export const urls = {
  FAQs: settings.faq,
  USER_GUIDE: settings.userGuide,
  LEARN_HOW_TO_FORWARD_EMAILS: settings.forwardEmailsHelp,
  WHAT_IS_COMMUNITY_FYI: settings.communityFyiFaq,
  AI_BUDDY_FAQ: settings.assistantFaq,
  REFER_TANDREL: settings.referralForm,
  /** A link that contains one of these domains belongs to the attribution service. */
  BRANCH: settings.attributionDomains,
  /** These links lead a signed-out parent straight to the phone entry. */
  PARTNER_JOINING: settings.partnerLinks,
};
