import dayjs from 'dayjs';

import { EDirectoryType } from '../../../constants';
import type { RootState } from '../../../store';
import { AppStateAction } from '../../../store/actions';
import type { PermVars } from '../../../store/slices';
import {
  makeChild,
  makeDirectory,
  makeFamilyMember,
  makeFriendship,
  makeUser,
} from '../../../store/testing/factories';
import { makeStore } from '../../../store/testing/store';
import { Permission, PermissionStatus, type Directory } from '../../../types';
import { TextUtil } from '../../../utils';
import { choosePromo } from './choosePromo';
import { getInviteTitle } from './inviteTitle';
import { EIntroduceTandrel, EPromoId, EPromoManagerScreen } from './promoIds';
import { silenceTabsShowing } from './promoTabs';

const { DIRECTORY, FEED } = EPromoManagerScreen;
const { ALUMNI, FRIEND, TEAM } = EDirectoryType;
const { INTRODUCE_TANDREL, INVITE_FAMILIES, NEW_DIRECTORY, USER_GUIDE, VERIFY_EMAIL } = EPromoId;

const ago = (count: number, unit: 'minute' | 'day') => dayjs().subtract(count, unit).toISOString();

type Situation = {
  room?: Partial<Directory>;
  also?: Partial<Directory>;
  friends?: number;
  notifications?: PermissionStatus;
  isVerified?: boolean;
  flags?: Partial<RootState['userFlags']>;
  perm?: Partial<PermVars>;
};

/** Unless told otherwise: a settled family of a class whose size was not given. */
const storeOf = ({ friends = 0, notifications = PermissionStatus.Granted, ...situation }: Situation) => {
  const room = makeDirectory({
    id: 1,
    directoryOpportunitySize: -1,
    allowsInvitations: true,
    directoryInviteLink: 'link',
    ...situation.room,
  });
  const profileEmail = {
    email: 'a@example.com',
    isVisibleOnProfile: false,
    isVerified: situation.isVerified ?? true,
  };
  const user = makeUser({
    directories: situation.also ? [room, makeDirectory({ id: 2, ...situation.also })] : [room],
    familyMembers: [
      makeFamilyMember({ matchesAccessToken: true, profileEmail }),
      makeChild({ directories: [1] }),
    ],
  });
  const start = makeStore().getState();

  return makeStore({
    user: { ...start.user, ...user },
    friends: Array.from({ length: friends }, () => makeFriendship({ directories: [room] })),
    permissions: { ...start.permissions, notifications: new Permission(notifications) },
    userFlags: {
      onboardedTs: ago(28, 'day'),
      dismissedVerifyEmailBannerNumShown: 2,
      dismissedVerifyEmailBannerLimit: 3,
      ...situation.flags,
    },
    appState: {
      ...start.appState,
      enableEmailVerification: true,
      appOpenTsForUserGuidePromo: ago(21, 'day'),
      ...situation.perm,
    },
  });
};

const sized = (directoryOpportunitySize: number | undefined, friends: number) => ({
  room: { directoryOpportunitySize },
  friends,
});

it.each<[string, Situation, EPromoId | undefined]>([
  ['a settled family', {}, undefined],
  ['added 4 hours 59 minutes ago', { also: { joinedTs: ago(299, 'minute') } }, undefined],
  ['added 5 hours ago', { also: { joinedTs: ago(300, 'minute') } }, NEW_DIRECTORY],
  ['added 27 days ago', { also: { joinedTs: ago(27, 'day') } }, NEW_DIRECTORY],
  ['added 28 days ago', { also: { joinedTs: ago(28, 'day') } }, undefined],
  [
    'added before its first sign-in 27 days ago',
    { also: { joinedTs: ago(60, 'day') }, flags: { onboardedTs: ago(27, 'day') } },
    NEW_DIRECTORY,
  ],
  [
    'an unverified address after a week',
    { isVerified: false, flags: { onboardedTs: ago(7, 'day') } },
    VERIFY_EMAIL,
  ],
  ['the same after 6 days', { isVerified: false, flags: { onboardedTs: ago(6, 'day') } }, undefined],
  [
    'the same at the limit',
    { isVerified: false, flags: { dismissedVerifyEmailBannerNumShown: 3 } },
    undefined,
  ],
  ['the same while switched off', { isVerified: false, perm: { enableEmailVerification: false } }, undefined],
  ['20 days on this device', { perm: { appOpenTsForUserGuidePromo: ago(20, 'day') } }, USER_GUIDE],
  ['15 of 20 families', sized(20, 14), INVITE_FAMILIES],
  ['16 of 20', sized(20, 15), INTRODUCE_TANDREL],
  [
    '13 of 20 and no link',
    { friends: 12, room: { directoryOpportunitySize: 20, directoryInviteLink: null } },
    undefined,
  ],
  ['a size of 0', sized(0, 1), INTRODUCE_TANDREL],
  ['no size', sized(undefined, 0), INTRODUCE_TANDREL],
  ['a school and a club', { ...sized(1, 0), also: { directoryType: TEAM } }, undefined],
  ['neither', { room: { directoryOpportunitySize: 1, directoryType: FRIEND } }, undefined],
  ['only alumni', { room: { directoryType: ALUMNI } }, EPromoId.ONLY_IN_ALUMNI],
])('chooses for %s', (_, situation, id) => {
  expect(choosePromo(storeOf(situation).getState(), DIRECTORY, 1)?.id).toBe(id);
});

it.each([
  [DIRECTORY, [INVITE_FAMILIES, INTRODUCE_TANDREL]],
  [FEED, []],
])('keeps the order on tab %s, as one promo after the other is dismissed for good', (screen, last) => {
  const order = [
    EPromoId.NOTIFICATION_PERMISSION,
    NEW_DIRECTORY,
    VERIFY_EMAIL,
    USER_GUIDE,
    ...last,
    undefined,
  ];
  const chosen = order.map((_, index) => {
    const store = storeOf({
      ...sized(20, 14),
      also: { joinedTs: ago(1, 'day') },
      notifications: PermissionStatus.Denied,
      isVerified: false,
      perm: {
        appOpenTsForUserGuidePromo: undefined,
        permanentlyDismissedPromos: order.slice(0, index).map(String),
      },
    });

    return choosePromo(store.getState(), screen, 1)?.id;
  });

  expect(chosen).toEqual(order);
});

it('asks a family that is only in a club to bring the app to its school', () => {
  const store = storeOf({ room: { directoryType: TEAM, directoryOpportunitySize: 1 } });

  expect(choosePromo(store.getState(), DIRECTORY, 1)).toMatchObject({ type: EIntroduceTandrel.SCHOOL });
});

it('silences only the tab that showed the dismissed promo', () => {
  const store = storeOf({ isVerified: false });
  store.dispatch(AppStateAction.setTempVars({ directoryTabPromo: USER_GUIDE, feedTabPromo: VERIFY_EMAIL }));
  store.dispatch(silenceTabsShowing(USER_GUIDE));

  expect([DIRECTORY, FEED].map(screen => choosePromo(store.getState(), screen)?.id)).toEqual([
    undefined,
    VERIFY_EMAIL,
  ]);
});

it.each([
  [0.25, 'Let’s get <b>Bees</b> going!'],
  [0.3, '<b>Bees</b> has almost 50% of its member families.'],
  [0.45, '<b>Bees</b> is almost complete.'],
])('words the invitation at %s, with the name as it was typed', (completion, start) => {
  const runs = TextUtil.parseHtml(getInviteTitle('<b>Bees</b>', completion));

  expect(runs.map(({ text }) => text).join('')).toBe(`${start} Invite missing families now.`);
});
