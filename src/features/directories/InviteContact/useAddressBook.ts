import { useState } from 'react';

import { handleError } from '../../../errors';
import { useMonitoredEffect } from '../../../hooks';
import { PermissionService } from '../../../services';
import { useAppDispatch, useAppSelector } from '../../../store';
import { ContactAction, PermissionAction, reportQuietly } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { PermissionStatus } from '../../../types';
import { GlobalSpinner } from '../../../utils';

/** The contacts of the phone, and the way to the permission for them. */
export const useAddressBook = () => {
  const dispatch = useAppDispatch();
  const { status, isGranted, isSet } = useAppSelector(state => select.permissions.data(state).contacts);
  const contacts = useAppSelector(select.contacts.plainContacts);
  const [isHintShown, setIsHintShown] = useState(status === PermissionStatus.NotDetermined);
  const [isAsking, setIsAsking] = useState(false);

  useMonitoredEffect(
    'InviteContact.LoadAddressBook',
    () => {
      if (!isGranted) return;

      const load = async () => {
        const found = await dispatch(ContactAction.fetchAllContactsFromAddressBook());
        const numbers = found.flatMap(({ phoneNumbers }) =>
          phoneNumbers.map(each => each.formattedPhoneNumber),
        );
        dispatch(ContactAction.fetchRegisteredContacts(numbers)).catch(reportQuietly(dispatch));
      };
      (contacts.length > 0 ? load() : GlobalSpinner.wrap(load)).catch(error => dispatch(handleError(error)));
    },
    [isGranted],
  );

  const enable = () => {
    setIsHintShown(false);
    if (isSet) return;

    setIsAsking(true);
    PermissionService.requestContactsPermission()
      .then(answer => dispatch(PermissionAction.updateSomePermissions({ contacts: answer })))
      .catch(error => dispatch(handleError(error)))
      .finally(() => setIsAsking(false));
  };

  return {
    contacts,
    isGranted,
    isDecided: isSet,
    isAsking,
    isHintShown,
    hideHint: () => setIsHintShown(false),
    enable,
  };
};
