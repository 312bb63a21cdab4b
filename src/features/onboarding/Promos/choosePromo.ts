import dayjs from 'dayjs';
import { weakMapMemoize } from 'reselect';

import { EDirectoryType } from '../../../constants';
import type { RootState } from '../../../store';
import { isInvitationsAllowedForDirectory, isSchoolDirectory } from '../../../store/model';
import { select } from '../../../store/selectors';
import { PermissionStatus, type Directory } from '../../../types';
import { EIntroduceTandrel, EPromoId, type EPromoManagerScreen } from './promoIds';
import { promoTabs } from './promoTabs';

/** A promo with what its banner needs. */
export type PromoChoice =
  | { id: EPromoId.NEW_DIRECTORY | EPromoId.INVITE_FAMILIES; directoryId: number }
  | { id: EPromoId.INTRODUCE_TANDREL; type: EIntroduceTandrel }
  | {
      id:
        | EPromoId.NOTIFICATION_PERMISSION
        | EPromoId.VERIFY_EMAIL
        | EPromoId.USER_GUIDE
        | EPromoId.ONLY_IN_ALUMNI;
    };

type Rule = (state: RootState, selected: Directory | null) => PromoChoice | false;

/** The same list each time, by which the selector of friends knows its answer. */
const listOf = weakMapMemoize((id: number) => [id]);

/** The share of a community's families that are here: negative where no size was given, infinite for a size of 0. */
export const getCompletion = (state: RootState, { id, directoryOpportunitySize }: Directory) =>
  (select.friends.byDirectory(state, listOf(id)).length + 1) / (directoryOpportunitySize ?? 1);

const notificationPermission: Rule = state =>
  !select.device.isEmulator(state) &&
  select.permissions.notifications(state)?.status !== PermissionStatus.Granted && {
    id: EPromoId.NOTIFICATION_PERMISSION,
  };

const newDirectory: Rule = state => {
  const [newest] = select.selfUser.joinedDirectoriesWithNoAssociatedChildren(state);
  if (!newest?.joinedTs) return false;
  const { id, joinedTs } = newest;
  // Many a family is added long before its first sign-in.
  const onboardedTs = select.userFlags.onboardedTs(state) ?? joinedTs;
  const seenTs = onboardedTs > joinedTs ? onboardedTs : joinedTs;

  return (
    dayjs().diff(joinedTs, 'hour') > 4 &&
    // Whoever has not answered by then has no child in it, or has taken it out again.
    dayjs().diff(seenTs, 'week') < 4 && { id: EPromoId.NEW_DIRECTORY, directoryId: id }
  );
};

const verifyEmail: Rule = state => {
  const address = select.selfUser.signedInMember(state)?.profileEmail;
  const onboardedTs = select.userFlags.onboardedTs(state);

  return (
    !!select.appState.enableEmailVerification(state) &&
    !!address?.email &&
    !address.isVerified &&
    !!onboardedTs &&
    !dayjs(onboardedTs).add(1, 'week').isAfter(dayjs()) &&
    select.userFlags.shouldShowVerifyEmailBanner(state) && { id: EPromoId.VERIFY_EMAIL }
  );
};

const userGuide: Rule = state =>
  dayjs().diff(select.appState.appOpenTsForUserGuidePromo(state), 'week') < 3 && { id: EPromoId.USER_GUIDE };

const inviteFamilies: Rule = (state, selected) => {
  if (!selected) return false;
  const [user, map] = [select.selfUser.data(state), select.selfUser.directoryMap(state)];
  const completion = getCompletion(state, selected);

  return (
    isInvitationsAllowedForDirectory(user, selected, map, true) &&
    completion > 0 &&
    completion < 0.8 && { id: EPromoId.INVITE_FAMILIES, directoryId: selected.id }
  );
};

const introduceTandrel: Rule = (state, selected) => {
  const joined = select.selfUser.directories(state);
  const hasSchool = joined.some(isSchoolDirectory);
  const hasTeam = joined.some(({ directoryType }) => directoryType === EDirectoryType.TEAM);

  return (
    !!selected &&
    hasSchool !== hasTeam &&
    getCompletion(state, selected) > 0.65 && {
      id: EPromoId.INTRODUCE_TANDREL,
      type: hasSchool ? EIntroduceTandrel.CLUB : EIntroduceTandrel.SCHOOL,
    }
  );
};

const onlyInAlumni: Rule = state =>
  select.selfUser
    .directories(state)
    .every(({ directoryType }) => directoryType === EDirectoryType.ALUMNI) && {
    id: EPromoId.ONLY_IN_ALUMNI,
  };

/** The most urgent first. */
const rules = [
  notificationPermission,
  newDirectory,
  verifyEmail,
  userGuide,
  inviteFamilies,
  introduceTandrel,
  onlyInAlumni,
];

export const choosePromo = (
  state: RootState,
  screen: EPromoManagerScreen,
  directoryId?: number,
): PromoChoice | undefined => {
  const { eligible, isDismissed } = promoTabs[screen];
  if (select.appState[isDismissed](state)) return undefined;
  const dismissed = select.appState.permDismissedPromos(state);
  const selected = select.selfUser.directoryById(state, directoryId);

  for (const rule of rules) {
    const choice = rule(state, selected);
    if (choice && eligible.includes(choice.id) && !dismissed?.includes(choice.id)) return choice;
  }

  return undefined;
};
