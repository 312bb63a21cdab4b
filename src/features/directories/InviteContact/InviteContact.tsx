import { FlatList, Keyboard, Pressable, StyleSheet } from 'react-native';

import { BottomSheet, EIRLHeaderMode, IRLHeader, inputStyles, SearchInput } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useKeyboard, useListSearch } from '../../../hooks';
import { useRouteParams } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { Contact, Directory } from '../../../types';
import { PhoneUtil } from '../../../utils';
import { useInvitationFlow } from '../invitations/useInvitationFlow';
import { filterContacts, readNumbers } from './contactSearch';
import { EnableContactsNux } from './EnableContactsNux';
import { InviteContactRow } from './InviteContactRow';
import { InviteTypedNumberRow } from './InviteTypedNumberRow';
import { PermissionPanel } from './PermissionPanel';
import { useAddressBook } from './useAddressBook';
import { useContactActions } from './useContactActions';

const ContactPicker = ({ community }: { community: Directory }) => {
  const { isComingFromGroupChatCreation: isForChat } = useInvitationFlow().params;
  const name = useParameterizedSelector(select.selfUser.communityName, community);
  const { keyboardHeight } = useKeyboard();
  const book = useAddressBook();
  const accounts = useAppSelector(select.contacts.registeredContactsMap);
  const actions = useContactActions(community);
  const { list, query, setQuery, searched } = useListSearch<Contact>();

  const typedNumbers = readNumbers(searched, useAppSelector(select.contacts.countryCodes));
  const [typedNumber] = typedNumbers;
  const shared = { community, actions };
  const needsPanel = !book.isGranted && !book.isHintShown && !book.isAsking && !typedNumber;

  return (
    <>
      <SearchInput
        value={query}
        placeholder={book.isGranted ? 'Add by name or phone number' : 'Add by phone number'}
        keyboardType={book.isGranted ? 'default' : 'phone-pad'}
        autoCorrect={false}
        onChangeText={setQuery}
        containerStyle={styles.search}
        inputStyle={inputStyles.longPlaceholder}
      />
      <FlatList
        ref={list}
        data={book.isGranted ? filterContacts(book.contacts, searched, typedNumbers, accounts) : []}
        keyExtractor={({ id }, index) => String(id ?? index)}
        renderItem={({ item }) => (
          <InviteContactRow
            {...shared}
            contact={item}
            typedNumbers={typedNumbers}
            addToGroupEnabled={!isForChat}
          />
        )}
        ListFooterComponent={
          needsPanel ? (
            <PermissionPanel
              communityName={name}
              isForChat={isForChat}
              isDecided={book.isDecided}
              onEnable={book.enable}
            />
          ) : (
            <InviteTypedNumberRow
              {...shared}
              typedNumber={typedNumber}
              fault={PhoneUtil.explainFault('Not a valid phone number', searched)}
              areContactsListed={book.isGranted}
            />
          )
        }
        initialNumToRender={16}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: keyboardHeight }}
      />
      <EnableContactsNux
        directoryName={name}
        isVisible={book.isHintShown}
        onEnableContacts={book.enable}
        onNotNow={book.hideHint}
      />
    </>
  );
};

const InviteContactScreen = ({ headerMode }: { headerMode?: EIRLHeaderMode }) => {
  const { directoryId } = useRouteParams(RouteConstants.private.INVITE_CONTACT);
  const community = useParameterizedSelector(select.selfUser.directoryById, directoryId);
  const { leave } = useInvitationFlow();

  return (
    <BottomSheet height="fullScreen" safeAreaEnabled style={styles.sheet}>
      <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss}>
        <IRLHeader title="Invite a family" mode={headerMode} rightOnPress={leave} />
      </Pressable>
      {community && <ContactPicker community={community} />}
    </BottomSheet>
  );
};

/** Brings a family from the address book, or by its number, into one community. */
export const InviteContact = () => <InviteContactScreen headerMode={EIRLHeaderMode.EDIT} />;

export const InviteContactSlideFromRight = () => <InviteContactScreen />;

const styles = StyleSheet.create({
  sheet: { backgroundColor: Theme.palette.color.lightBuff },
  search: { marginHorizontal: Theme.spacing(2.5), marginBottom: Theme.spacing(1) },
});
