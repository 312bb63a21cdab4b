import { addresses } from '../config';
import { settings } from '../config/settings';

/** Pages and links outside the app. */
export const urls = {
  FAQs: addresses.faq,
  USER_GUIDE: addresses.userGuide,
  LEARN_HOW_TO_FORWARD_EMAILS: addresses.forwardEmailsHelp,
  WHAT_IS_COMMUNITY_FYI: addresses.communityFyiFaq,
  AI_BUDDY_FAQ: addresses.assistantFaq,
  REFER_TANDREL: addresses.referralForm,
  /** A link that contains one of these domains belongs to the attribution service. */
  BRANCH: settings.attributionDomains,
  /** These links lead a signed-out parent straight to the phone entry. */
  PARTNER_JOINING: settings.partnerLinks,
};
