/**
 * Every value that a deployment chooses. This file imports nothing, so that
 * all other code may read it. The defaults work on a fresh clone.
 */

const isInBrowser = typeof document !== 'undefined';

/**
 * The development backend. A built page came from it. A phone, and the page that shows each change at once, must know
 * its address; as Android's emulator sees it, this machine is 10.0.2.2.
 */
const developmentBackend =
  isInBrowser && !__DEV__
    ? globalThis.location.origin
    : process.env.EXPO_PUBLIC_BACKEND || (isInBrowser ? 'http://localhost:8080' : 'http://10.0.2.2:8080');

/** The pages that the app opens, as `urls` names them. Each may move elsewhere. */
const helpPages = (site: string) => ({
  PRIVACY_POLICY: `${site}/privacy-policy`,
  FAQs: `${site}/faq#privacy`,
  WHAT_IS_COMMUNITY_FYI: `${site}/faq#community-fyis`,
  AI_BUDDY_FAQ: `${site}/faq#quillet`,
  IMPORT_CALENDAR_FAQ: `${site}/faq#import-calendar`,
  USER_GUIDE: `${site}/user-guide`,
  LEARN_HOW_TO_FORWARD_EMAILS: `${site}/forward-emails`,
  AI_ASSISTANT_VIDEO: `${site}/quillet-video`,
  /** Where a Quillet buddy books a call with the team. */
  BOOK_A_CALL: `${site}/book-a-call`,
  REFER_TANDREL: `${site}/refer`,
});

export const settings = {
  developmentBackend,

  // The backend. A REST address ends in the API's version, a socket address names the user.
  restAddresses: {
    development: `${developmentBackend}/v4`,
    staging: 'https://api.staging.tandrel.example/v4',
    production: 'https://api.tandrel.example/v4',
  },
  socketAddresses: {
    development: `${developmentBackend.replace(/^http/, 'ws')}/socket/{userId}`,
    staging: 'wss://api.staging.tandrel.example/socket/{userId}',
    production: 'wss://live.tandrel.example/socket/{userId}',
  },

  // Uploaded pictures and files
  /** Part of the address of everything that the backend stores. */
  mediaBucket: 'tandrel-media',
  /** Files lie below these as "<folder>/<file name>". */
  mediaAddresses: {
    development: `${developmentBackend}/media/tandrel-media`,
    staging: 'https://media.staging.tandrel.example/tandrel-media',
    production: 'https://media.tandrel.example/tandrel-media',
  },

  // Reports to others; an empty key sends nothing
  crashReportDsn: '',
  analyticsWriteKey: '',
  remoteLogClientToken: '',
  remoteLogApplicationId: '',

  // Stores
  appStoreLinks: {
    development: `${developmentBackend}/store/ios/beta`,
    production: 'https://apps.apple.com/app/id0000000000',
    default: 'https://testflight.apple.com/join/tandrel',
  },
  playStoreLinks: {
    development: `${developmentBackend}/store/android/example.tandrel.app.staging`,
    production: 'https://play.google.com/store/apps/details?id=example.tandrel.app',
    default: 'https://play.google.com/store/apps/details?id=example.tandrel.app.staging',
  },

  // People and pages outside the app
  supportEmail: 'support@tandrel.example',
  feedbackEmail: 'feedback@tandrel.example',
  productSite: 'https://www.tandrel.example',
  /** Both are named in the invitations that parents send by e-mail. */
  explainerVideoPage: 'https://www.tandrel.example/why',
  websitePage: 'https://www.tandrel.example/go',
  helpPages: {
    development: helpPages(`${developmentBackend}/help`),
    staging: helpPages('https://www.staging.tandrel.example/help'),
    production: helpPages('https://www.tandrel.example/help'),
  },

  // Links of the attribution service
  /** Two primary domains, each with its alternate, and a short one. */
  attributionDomains: [
    'join.tandrel.example',
    'join-alternate.tandrel.example',
    'invite.tandrel.example',
    'invite-alternate.tandrel.example',
    'to.tandrel.example',
  ],
  partnerLinks: ['https://to.tandrel.example/partner', 'https://join.tandrel.example/partner'],
  /** In the text messages that invite another family. */
  downloadLink: 'https://join.tandrel.example/parenting',

  // Roles and mailboxes that the environment decides
  stagingAdminUsers: [9001, 9002],
  /** The ids of the team's own households in production, once they have signed up. */
  productionAdminUsers: [] as number[],
  /** An invitation is copied to "invites+<directory id>@" this domain. */
  stagingInvitesEmailDomain: 'invites.staging.tandrel.example',
  productionInvitesEmailDomain: 'invites.tandrel.example',

  googleCalendarHost: 'calendar.google.com',
  outlookCalendarHost: 'outlook.live.com',
};
