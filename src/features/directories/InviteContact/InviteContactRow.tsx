import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import type { Contact, Directory } from '../../../types';
import { describeContact } from './contactSearch';
import { AccountAction, InviteButton, PersonRow } from './PersonRow';
import type { ContactActions } from './useContactActions';

type Props = {
  contact: Contact;
  community: Directory;
  typedNumbers: readonly string[];
  addToGroupEnabled: boolean;
  actions: ContactActions;
};

export const InviteContactRow = ({ contact, community, typedNumbers, addToGroupEnabled, actions }: Props) => {
  const accounts = useAppSelector(select.contacts.registeredContactsMap);
  const { account, number, name } = describeContact(contact, typedNumbers, accounts);
  const title = account?.familyName || name || number;

  return account ? (
    <PersonRow
      account={account}
      title={title}
      subtitle={[name, number].filter(part => part && part !== title).join(' | ')}
    >
      <AccountAction
        account={account}
        name={title}
        community={community}
        canAdd={addToGroupEnabled}
        onAdd={actions.addToGroup}
      />
    </PersonRow>
  ) : (
    <PersonRow title={name ?? '<BLANK NAME>'} subtitle={number}>
      <InviteButton name={name ?? number} onPress={() => actions.inviteContact(contact, number, !!name)} />
    </PersonRow>
  );
};
