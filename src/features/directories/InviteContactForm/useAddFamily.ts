import { RouteConstants } from '../../../constants';
import { messageComposer, type MessageComposerError } from '../../../platform/messageComposer';
import { useRouteParams } from '../../../routing';
import { AnalyticsService, createOnce, MessageService, PlatformService } from '../../../services';
import { useAppDispatch, useAppSelector } from '../../../store';
import { ContactAction } from '../../../store/actions';
import { getInviteTextMessage } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { Sketch } from '../../../utils';
import { useCommunityWithRoot } from '../invitations/useCommunityWithRoot';
import { useInvitationFlow } from '../invitations/useInvitationFlow';

const { INVITE_CONTACT_FORM, MESSAGING_APP } = RouteConstants.private;

export type Names = { firstName: string; lastName: string; familyName: string };

/** Whoever cancels the message has still added the family. */
const compose = async (phoneNumber: string, messageBody: string) => {
  if (!(await messageComposer.isAvailable())) {
    return PlatformService.openMessagingApp({ phoneNumber, messageBody });
  }

  await MessageService.send(phoneNumber, messageBody).catch((error: MessageComposerError) => {
    if (error.code !== 'Cancelled') throw error;
  });
};

/** Makes the family's account and opens the text message to it. */
export const useAddFamily = (sketch: Sketch) => {
  const dispatch = useAppDispatch();
  const { contact, directory, isManuallyEnteredPhoneNumber, hasAppScreenshots } =
    useRouteParams(INVITE_CONTACT_FORM);
  const { params, leave, announce } = useInvitationFlow();
  const { root } = useCommunityWithRoot(directory.id);
  const familyMemberId = useAppSelector(select.selfUser.signedInMember)?.id;

  return async (names: Names) => {
    const phone = contact.phoneNumbers[0]?.formattedPhoneNumber ?? '';
    const person = {
      firstName: names.firstName.trim(),
      lastName: names.lastName.trim(),
      ...(isManuallyEnteredPhoneNumber ? undefined : { familyName: names.familyName.trim() }),
      phone,
      directory: directory.id,
    };
    const family = await createOnce(sketch, person, {
      create: (first, key) => dispatch(ContactAction.addNewUserToDirectory(first, key)),
      // Nobody can rename another family: the alert tells the name under which this one was stored.
      correct: async () => {},
    });
    sketch.end();
    params.onInviteCallback?.(family.id);

    AnalyticsService.screen(MESSAGING_APP, { familyMemberId, previousScreen: INVITE_CONTACT_FORM });
    // The account exists by now, so the form has nothing more to offer, whatever becomes of the message.
    await compose(phone, getInviteTextMessage(directory, root, !!hasAppScreenshots)).finally(leave);
    announce(family.familyName || family.lastName || family.firstName || '', directory);
  };
};
