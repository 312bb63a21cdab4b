import { appConfig } from '../config';
import { settings } from '../config/settings';

/** Pages and links outside the app. */
export const urls = {
  ...settings.helpPages[appConfig.AppInfo.environment],
  /** A link that contains one of these domains belongs to the attribution service. */
  BRANCH: settings.attributionDomains,
  /** These links lead a signed-out parent straight to the phone entry. */
  PARTNER_JOINING: settings.partnerLinks,
};
