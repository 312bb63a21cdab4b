/** Devices store these values. */
export enum EPromoId {
  INVITE_FAMILIES = 'invite-families',
  USER_GUIDE = 'user-guide',
  NEW_DIRECTORY = 'new-directory',
  INTRODUCE_TANDREL = 'introduce-tandrel',
  VERIFY_EMAIL = 'verify-email',
  NOTIFICATION_PERMISSION = 'notification-permission',
  ONLY_IN_ALUMNI = 'only-in-alumni',
  // No rule chooses these.
  AI_BUDDY_INSTRUCTIONS = 'ai-buddy-instructions',
  EMPTY_CALENDAR = 'empty-calendar',
  AI_BUDDY_SIGN_UP = 'ai-buddy-sign-up',
}

export enum EPromoManagerScreen {
  DIRECTORY,
  FEED,
}

/** Where a family is asked to bring the app. */
export enum EIntroduceTandrel {
  CLUB,
  SCHOOL,
}

export const DIRECTORY_SCREEN_ELIGIBLE_PROMOS: readonly EPromoId[] = [
  EPromoId.INVITE_FAMILIES,
  EPromoId.USER_GUIDE,
  EPromoId.NEW_DIRECTORY,
  EPromoId.VERIFY_EMAIL,
  EPromoId.NOTIFICATION_PERMISSION,
  EPromoId.AI_BUDDY_INSTRUCTIONS,
  EPromoId.INTRODUCE_TANDREL,
  EPromoId.ONLY_IN_ALUMNI,
  EPromoId.AI_BUDDY_SIGN_UP,
];

export const FEED_SCREEN_ELIGIBLE_PROMOS: readonly EPromoId[] = [
  EPromoId.USER_GUIDE,
  EPromoId.NEW_DIRECTORY,
  EPromoId.VERIFY_EMAIL,
  EPromoId.NOTIFICATION_PERMISSION,
  EPromoId.AI_BUDDY_INSTRUCTIONS,
  EPromoId.EMPTY_CALENDAR,
];
