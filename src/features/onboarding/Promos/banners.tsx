import { Platform } from 'react-native';

import { useTranslate } from '../../../components';
import { EActionSheetIds, RouteConstants, urls } from '../../../constants';
import { links } from '../../../platform/links';
import { navigate, SheetRegistry } from '../../../routing';
import { PermissionService, PlatformService } from '../../../services';
import { useAppDispatch, useAppSelector } from '../../../store';
import { reportQuietly, UserFlagsAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { TextUtil } from '../../../utils';
import { getCompletion } from './choosePromo';
import { getInviteTitle } from './inviteTitle';
import { EActionDismissalType, Promo } from './Promo';
import { EIntroduceTandrel, type EPromoId } from './promoIds';

const routes = RouteConstants.private;

type Props = { id: EPromoId };
type CommunityProps = Props & { directoryId: number };

const askForNotifications = async () => {
  if (Platform.OS === 'android') return PlatformService.openSettings();

  // The system asks only once.
  const { isSet, isGranted } = await PermissionService.getPushPermission();
  return isSet && !isGranted ? PlatformService.openSettings() : PermissionService.requestPushPermission();
};

/** Goes when the app comes back to the front, which reads the permissions anew. */
export const NotificationPermissionPromo = ({ id }: Props) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();

  return (
    <Promo
      id={id}
      actionDismissalType={EActionDismissalType.NEVER}
      promoData={{
        title: translate({
          id: 'app.onboarding.gathering.nux_notification_roadblock_b',
          defaultMessage:
            'Enable notifications to know when friends are available to talk. Tandrel won’t work without this permission.',
        }),
        actionLabel: 'Enable',
        actionCallback: () => askForNotifications().catch(reportQuietly(dispatch)),
      }}
    />
  );
};

export const NewDirectoryPromo = ({ id, directoryId }: CommunityProps) => {
  const name = useAppSelector(state =>
    select.selfUser.communityName(state, select.selfUser.directoryById(state, directoryId)),
  );

  return (
    <Promo
      id={id}
      actionDismissalType={EActionDismissalType.TEMP}
      promoData={{
        title: `You have been added to ${TextUtil.escapeMarkup(name)}. Please choose which of your children belong to this community`,
        actionLabel: 'Choose',
        actionCallback: () => navigate(routes.MANAGE_CHILD_GROUP, { directoryId }),
      }}
    />
  );
};

export const VerifyEmailPromo = ({ id }: Props) => {
  const dispatch = useAppDispatch();
  const adult = useAppSelector(select.selfUser.signedInMember);

  return (
    <Promo
      id={id}
      actionDismissalType={EActionDismissalType.TEMP}
      onCloseCallback={() => dispatch(UserFlagsAction.incrementDismissedVerifyEmailBannerNumShown())}
      promoData={{
        title:
          'Check your email inbox for a verification link from Tandrel, or tap to update your email address.',
        actionLabel: 'Update',
        actionCallback: () => adult && navigate(routes.ADULT_MEMBER_FORM, { id: adult.id }),
      }}
    />
  );
};

export const UserGuide = ({ id }: Props) => {
  const dispatch = useAppDispatch();

  return (
    <Promo
      id={id}
      actionDismissalType={EActionDismissalType.PERM}
      promoData={{
        title: 'Get the most out of Tandrel! Check out our user guide and FAQs.',
        actionLabel: 'Open',
        actionCallback: () => links.open(urls.USER_GUIDE).catch(reportQuietly(dispatch)),
      }}
    />
  );
};

export const InviteToDirectoryPromo = ({ id, directoryId }: CommunityProps) => {
  const title = useAppSelector(state => {
    const community = select.selfUser.directoryById(state, directoryId);

    return community
      ? getInviteTitle(select.selfUser.communityName(state, community), getCompletion(state, community))
      : '';
  });

  return (
    <Promo
      id={id}
      actionDismissalType={EActionDismissalType.PERM}
      promoData={{
        title,
        actionLabel: 'Invite',
        actionCallback: () => navigate(routes.INVITE_FAMILIES_YOURSELF, { directoryId }),
      }}
    />
  );
};

export const IntroduceTandrel = ({ id, type }: Props & { type: EIntroduceTandrel }) => (
  <Promo
    id={id}
    actionDismissalType={EActionDismissalType.PERM}
    promoData={{
      title: `Enjoying Tandrel? Bring it to your ${type === EIntroduceTandrel.CLUB ? 'club' : 'school'}. We make it easy.`,
      actionLabel: 'Learn how',
      actionCallback: () => SheetRegistry.show(EActionSheetIds.INTRODUCE_TANDREL_LEARN_MORE_SHEET, { type }),
    }}
  />
);

export const OnlyInAlumniDirectoryPromo = ({ id }: Props) => (
  <Promo
    id={id}
    actionDismissalType={EActionDismissalType.TEMP}
    promoData={{
      title:
        'You recently left a school or club community. Create a new community to get the most out of Tandrel.',
      actionLabel: 'Create',
      actionCallback: () => navigate(routes.NEW_COMMUNITY_PREVIEW, { isClosable: true }),
    }}
  />
);
