import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { Button, EIRLHeaderMode, IRLHeader, SheetScreen } from '../../../components';
import { allDirectories, RouteConstants } from '../../../constants';
import { chatScreen, openChat, useCloseScreens, useRouteParams } from '../../../routing';
import { useParameterizedSelector, useStaffMembersCount } from '../../../store';
import { canMessage } from '../../../store/model';
import { select } from '../../../store/selectors';
import { ChatType, type Directory, type PseudoDirectory } from '../../../types';
import { ParticipantPicker, useChosenFamilies } from '../ParticipantPicker';
import { DmOrGroupChatDialog } from './DmOrGroupChatDialog';
import { newChat } from './newChat';

const { GROUP_CHAT_CREATION, GROUP_CHAT_CREATION_ADD_TOPIC } = RouteConstants.private;

/** The first step to a new chat: who is in it. */
export const GroupChatCreation = () => {
  const navigation = useNavigation();
  const close = useCloseScreens(newChat);
  const params = useRouteParams(GROUP_CHAT_CREATION);
  const [directory, setDirectory] = useState<Directory | PseudoDirectory>(
    params?.directory ?? allDirectories,
  );
  const [chosenIds, changeChosenIds] = useChosenFamilies(newChat);
  const [isAsking, setIsAsking] = useState(false);
  const { staffMembersCountRepr } = useStaffMembersCount(chosenIds);
  const onlyId = chosenIds.length === 1 ? chosenIds[0] : undefined;
  const only = useParameterizedSelector(select.friends.byId, onlyId);

  // It lies beneath the second step, and so goes only with both.
  useEffect(() => () => newChat.leave(), []);

  const addTopic = () =>
    navigation.navigate(GROUP_CHAT_CREATION_ADD_TOPIC, { participantsWithoutCreator: chosenIds, directory });

  const continueWithGroupChat = () => {
    setIsAsking(false);
    requestAnimationFrame(addTopic);
  };

  const writeTo = (otherUser: number) => {
    setIsAsking(false);
    close();
    requestAnimationFrame(() => openChat(chatScreen[ChatType.GCDM](otherUser), { autoFocusInput: true }));
  };

  return (
    <SheetScreen
      header={
        <IRLHeader
          mode={EIRLHeaderMode.EDIT}
          title="Add participants to chat"
          subtitle={`${chosenIds.length || 'None'} selected${staffMembersCountRepr}`}
          rightOnPress={() => close()}
        />
      }
      button={
        <Button.Primary
          label="Next"
          disabled={chosenIds.length === 0}
          onPress={() => (only && canMessage(only) ? setIsAsking(true) : addTopic())}
        />
      }
    >
      <ParticipantPicker
        community={directory}
        setCommunity={setDirectory}
        chosenIds={chosenIds}
        changeChosenIds={changeChosenIds}
      />
      {only && (
        <DmOrGroupChatDialog
          isVisible={isAsking}
          familyName={only.familyName}
          onClose={() => setIsAsking(false)}
          onGroupChat={continueWithGroupChat}
          onDm={() => writeTo(only.id)}
        />
      )}
    </SheetScreen>
  );
};
