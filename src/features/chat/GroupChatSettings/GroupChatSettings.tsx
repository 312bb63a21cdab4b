import { CommonActions, useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet, type ListRenderItem } from 'react-native';

import { Icons, SheetScreen } from '../../../components';
import { EActionSheetIds, EDirectoryRole, RouteConstants } from '../../../constants';
import { handleError } from '../../../errors';
import { SheetRegistry, useCloseScreens, useGuard, useRouteParams } from '../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector } from '../../../store';
import type { ResolvedChat } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatType } from '../../../types';
import { FYIDetailsSheet } from '../../feed';
import { EventDetailsSheet, EventParticipantsSheet, OpenToUserRow } from '../../get-togethers';
import { EditDirectoryRolesSheet } from '../../profile';
import { ChatSheetHeader } from '../ChatSheetHeader';
import { GroupChatHeader } from './headers';
import { LeavingEntries } from './LeavingEntries';
import { ParticipantRow } from './ParticipantRow';
import { getParticipantIds } from './participants';
import { QuilletInstructions } from './QuilletInstructions';
import { SettingsEntry } from './SettingsEntry';
import { getEditRoute, getEvent, getSettingsTitle, isReviewChannel, mayChangeChat } from './settingsRules';

const { GROUP_CHAT_EDIT_PARTICIPANTS, GROUP_CHAT_SETTINGS } = RouteConstants.private;

const headers = {
  [ChatType.DEFAULT]: GroupChatHeader.Default,
  [ChatType.GCDM]: GroupChatHeader.Default,
  [ChatType.EVENT]: GroupChatHeader.Event,
  [ChatType.FYI]: GroupChatHeader.Fyi,
  [ChatType.CARE_ASK]: GroupChatHeader.CareAsk,
  [ChatType.CARE_OFFER]: GroupChatHeader.CareOffer,
  [ChatType.CARE_SWAP]: GroupChatHeader.CareSwap,
} satisfies Record<ChatType, unknown>;

const Settings = ({ chat, directoryId }: { chat: ResolvedChat; directoryId?: number }) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const close = useCloseScreens();
  const selfId = useAppSelector(select.selfUser.id);
  const Header = headers[chat.type];
  const editRoute = getEditRoute(chat, selfId, directoryId);
  const event = getEvent(chat);

  /** This screen, and the chat beneath it. */
  const closeChat = () => close(2);

  const changeRole = () => {
    SheetRegistry.show(EActionSheetIds.EDIT_DIRECTORY_ROLES, {
      directoryRole: EDirectoryRole.AI_BUDDY,
      removeRoleCB: removed => {
        if (removed.some(({ directory }) => directory === chat.directory?.id)) closeChat();
      },
    }).catch((error: unknown) => dispatch(handleError(error)));
  };

  const renderParticipant: ListRenderItem<number> = ({ item: userId }) =>
    event ? (
      <OpenToUserRow eventId={event.id} userId={userId} />
    ) : (
      <ParticipantRow
        userId={userId}
        isOrganizer={userId === chat.creator?.id}
        organizerLabel={chat.type === ChatType.FYI ? 'Added FYI' : 'Creator'}
      />
    );

  return (
    <>
      <SheetScreen
        header={
          <ChatSheetHeader
            title={getSettingsTitle(chat)}
            action={
              editRoute && {
                label: 'Edit',
                onPress: () => navigation.dispatch(CommonActions.navigate(editRoute)),
              }
            }
          />
        }
      >
        <FlatList
          data={getParticipantIds(chat, selfId)}
          keyExtractor={String}
          renderItem={renderParticipant}
          ListHeaderComponent={
            <>
              <Header groupChatId={chat.id} directoryId={directoryId} />
              {mayChangeChat(chat, selfId) && (
                <SettingsEntry
                  icon={Icons.AddParticipant}
                  label="Add participants"
                  onPress={() =>
                    navigation.navigate(GROUP_CHAT_EDIT_PARTICIPANTS, { chatId: chat.id, directoryId })
                  }
                />
              )}
            </>
          }
          ListFooterComponent={
            <>
              <LeavingEntries chat={chat} closeChat={closeChat} />
              {isReviewChannel(chat) && (
                <QuilletInstructions community={chat.directory} onChangeRole={changeRole} />
              )}
            </>
          }
          contentContainerStyle={styles.list}
        />
      </SheetScreen>
      {isReviewChannel(chat) && <EditDirectoryRolesSheet />}
      <FYIDetailsSheet id={EActionSheetIds.FYI_DETAILS_CHAT_SETTINGS} />
      <EventDetailsSheet
        id={EActionSheetIds.EVENT_DETAILS_CHAT_SETTINGS}
        eventParticipantsSheetId={EActionSheetIds.EVENT_PARTICIPANTS_CHAT_SETTINGS}
      />
      <EventParticipantsSheet id={EActionSheetIds.EVENT_PARTICIPANTS_CHAT_SETTINGS} />
    </>
  );
};

/** The settings of every chat but a direct message. Leaves by itself when the chat is gone. */
export const GroupChatSettings = () => {
  const { chatId, directoryId } = useRouteParams(GROUP_CHAT_SETTINGS);
  const chat = useParameterizedSelector(select.groupChats.byId, chatId);
  useGuard(chat);

  return chat ? <Settings chat={chat} directoryId={directoryId} /> : null;
};

const styles = StyleSheet.create({
  list: { paddingHorizontal: Theme.spacing(2.5), paddingBottom: Theme.spacing(4) },
});
