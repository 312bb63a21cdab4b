import { useNavigation } from '@react-navigation/native';
import { Keyboard } from 'react-native';

import { RouteConstants } from '../../../constants';
import { handleError } from '../../../errors';
import { useRouteParams } from '../../../routing';
import { createOnce } from '../../../services';
import { useAppDispatch, useSaving } from '../../../store';
import { ContactAction, FriendAction, showAlert } from '../../../store/actions';
import type { Contact, Directory, User } from '../../../types';
import { sketchesBy } from '../../../utils';
import { useInvitationFlow } from '../invitations/useInvitationFlow';

const { INVITE_CONTACT, INVITE_CONTACT_FORM } = RouteConstants.private;

const only = (number: string) => [{ number, formattedPhoneNumber: number }];

export type ContactActions = ReturnType<typeof useContactActions>;

/** By the family and the community that it is added to. */
export const additionOf = sketchesBy<[userId: number, directoryId: number]>();

/** What the rows' buttons do. */
export const useContactActions = (directory: Directory) => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const navigation = useNavigation();
  const { hasAppScreenshots } = useRouteParams(INVITE_CONTACT);
  const { params, leave, announce } = useInvitationFlow();

  const run = (work: () => Promise<void>) => {
    Keyboard.dismiss();

    return saveUnderSpinner(work);
  };

  const addToGroup = ({ id }: User, name: string) => {
    const sketch = additionOf(id, directory.id);

    return run(async () => {
      await createOnce(sketch, undefined, {
        create: (_, key) => dispatch(FriendAction.addExistingUserToDirectory(id, directory.id, key)),
      });
      sketch.end();
      params.onInviteCallback?.(id, true);
      leave();
      announce(name, directory);
    });
  };

  /** Asks first, since the number may have got an account after the list was loaded. */
  const inviteContact = (contact: Contact, number: string, hasName: boolean) =>
    run(async () => {
      const account = await dispatch(ContactAction.fetchRegisteredContact(number)).catch(error =>
        dispatch(handleError(error)),
      );
      if (account) {
        dispatch(
          showAlert({ type: 'info', message: 'Phone number you are trying you use is already registered' }),
        );
        return;
      }

      navigation.navigate(INVITE_CONTACT_FORM, {
        ...params,
        directory,
        hasAppScreenshots,
        isManuallyEnteredPhoneNumber: !hasName,
        contact: { ...contact, givenName: hasName ? contact.givenName : '', phoneNumbers: only(number) },
      });
    });

  const inviteNumber = (number: string) => {
    Keyboard.dismiss();
    navigation.navigate(INVITE_CONTACT_FORM, {
      ...params,
      directory,
      isManuallyEnteredPhoneNumber: true,
      contact: { fullName: '', phoneNumbers: only(number) },
    });
  };

  return {
    addToGroup,
    inviteContact,
    inviteNumber,
  };
};
