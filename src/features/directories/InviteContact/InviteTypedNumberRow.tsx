import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Hexagon } from '../../../components';
import { useAppDispatch, useAppSelector } from '../../../store';
import { ContactAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import type { Directory, User } from '../../../types';
import { PhoneUtil } from '../../../utils';
import { formatTypedNumber } from './contactSearch';
import { AccountAction, InviteButton, PersonRow } from './PersonRow';
import type { ContactActions } from './useContactActions';

enum ERegistrationStatus {
  UNKNOWN,
  NOT_REGISTERED,
  REGISTERED,
}

/** A failed lookup counts as no account: the backend refuses a taken number anyway. */
const useRegistration = (number: string, isValid: boolean) => {
  const dispatch = useAppDispatch();
  const [answer, setAnswer] = useState<{ account?: User }>();

  useEffect(() => {
    if (!isValid) return;
    dispatch(ContactAction.fetchRegisteredContact(number)).then(
      account => setAnswer({ account }),
      () => setAnswer({}),
    );
  }, [dispatch, isValid, number]);

  if (!answer) return { status: ERegistrationStatus.UNKNOWN, isLookingUp: isValid };

  const { account } = answer;

  return { status: account ? ERegistrationStatus.REGISTERED : ERegistrationStatus.NOT_REGISTERED, account };
};

type Shared = {
  community: Directory;
  actions: ContactActions;
  /** Shows while the number is none. */
  fault: string;
};

const NumberRow = ({
  number,
  shown,
  fault,
  community,
  actions,
}: Shared & { number: string; shown: string }) => {
  const isValid = PhoneUtil.isValid(number);
  const { status, account, isLookingUp } = useRegistration(number, isValid);
  const isFriend = useAppSelector(state => !!select.friends.byId(state, account?.id));
  const title = account?.familyName || shown;

  return (
    <PersonRow account={account} title={title} subtitle={isValid ? account?.familyName && shown : fault}>
      {isLookingUp && <Hexagon.Spinner style={styles.spinner} />}
      {status === ERegistrationStatus.NOT_REGISTERED && (
        <InviteButton name={shown} onPress={() => actions.inviteNumber(number)} />
      )}
      {account && (
        <AccountAction
          account={account}
          name={title}
          community={community}
          canAdd={!isFriend}
          onAdd={actions.addToGroup}
        />
      )}
    </PersonRow>
  );
};

/** The number in the search field, unless a listed contact has it and so has a row already. */
export const InviteTypedNumberRow = ({
  typedNumber: number = '',
  areContactsListed,
  ...shared
}: Shared & { typedNumber: string | undefined; areContactsListed: boolean }) => {
  const shown = formatTypedNumber(number);
  const hasOwnRow = useAppSelector(
    state => areContactsListed && !!select.contacts.plainContact(state, number),
  );

  // Each number gets a row of its own, so no answer ever meets another number.
  return shown && !hasOwnRow ? <NumberRow key={number} number={number} shown={shown} {...shared} /> : null;
};

const styles = StyleSheet.create({ spinner: { transform: [{ scale: 0.5 }] } });
