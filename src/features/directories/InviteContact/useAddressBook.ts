import { useState } from 'react';

import { useMonitoredEffect } from '../../../hooks';
import { PermissionService } from '../../../services';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { ContactAction, PermissionAction, reportQuietly } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { PermissionStatus } from '../../../types';

/** The contacts of the phone, and the way to the permission for them. */
export const useAddressBook = () => {
  const dispatch = useAppDispatch();
  const { save, saveUnderSpinner } = useSaving();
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
      const run = contacts.length > 0 ? save : saveUnderSpinner;
      run(load).catch(reportQuietly(dispatch));
    },
    [isGranted],
  );

  const enable = async () => {
    setIsHintShown(false);
    if (isSet) return;

    setIsAsking(true);
    await save(async () => {
      const answer = await PermissionService.requestContactsPermission();
      dispatch(PermissionAction.updateSomePermissions({ contacts: answer }));
    });
    setIsAsking(false);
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
