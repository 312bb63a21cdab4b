import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, Keyboard, StyleSheet } from 'react-native';

import { Button, BUTTON_ROOM, IRLHeader, Separator, SheetScreen, Text } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useCloseScreens, useRouteParams } from '../../../routing';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { FriendRadio } from '../ParticipantPicker';
import { TopicField } from '../TopicField';
import { getTopicError } from '../topicRule';

const { GROUP_CHAT_CREATION_ADD_TOPIC, GROUP_CHAT_MESSAGES } = RouteConstants.private;

const Participants = ({ userIds }: { userIds: readonly number[] }) => {
  const friends = useAppSelector(select.friends.map);

  return (
    <FlatList
      data={userIds.flatMap(id => friends[id] ?? [])}
      renderItem={({ item }) => <FriendRadio item={item} showToggle={false} />}
      keyboardDismissMode="on-drag"
      ListHeaderComponent={
        <>
          <Separator style={styles.separator} />
          <Text variant="defaultEmphasized" accessibilityRole="header">
            {`Participants (${userIds.length})`}
          </Text>
        </>
      }
      contentContainerStyle={styles.list}
    />
  );
};

/** The second step to a new chat: what it is about. */
export const GroupChatCreationAddTopic = () => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const navigation = useNavigation();
  const close = useCloseScreens();
  const { participantsWithoutCreator } = useRouteParams(GROUP_CHAT_CREATION_ADD_TOPIC);
  const selfId = useAppSelector(select.selfUser.id);
  const [topic, setTopic] = useState('');

  const create = () => {
    Keyboard.dismiss();

    return saveUnderSpinner(async () => {
      const memberships = [...participantsWithoutCreator, selfId].map(user => ({ user }));
      const chat = await dispatch(
        GroupChatAction.createChat({ creator: selfId, memberships, topic: topic.trim() }),
      );
      close(2);
      navigation.navigate(GROUP_CHAT_MESSAGES, { chatId: chat.id, autoFocusInput: true });
    });
  };

  return (
    <SheetScreen
      header={
        <IRLHeader title="Add topic" rightOnPress={() => navigation.dispatch(StackActions.popToTop())} />
      }
      button={<Button.Primary label="Create" disabled={!!getTopicError(topic)} onPress={create} />}
    >
      <TopicField topic={topic} onChange={setTopic} shouldShowErrorAfterDelay />
      <Participants userIds={participantsWithoutCreator} />
    </SheetScreen>
  );
};

const styles = StyleSheet.create({
  separator: { marginVertical: Theme.spacing(2.5) },
  list: { paddingHorizontal: Theme.spacing(2.5), paddingBottom: BUTTON_ROOM },
});
