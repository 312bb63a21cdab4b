import { FlatList, Keyboard, StyleSheet } from 'react-native';

import { Button, BUTTON_ROOM, IRLHeader, Separator, SheetScreen, Text } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useSketch } from '../../../hooks';
import { chatScreen, openChat, useCloseScreens, useRouteParams } from '../../../routing';
import { createOnce } from '../../../services';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatType, type Friend } from '../../../types';
import { FriendRadio } from '../ParticipantPicker';
import { TopicField } from '../TopicField';
import { getTopicError } from '../topicRule';
import { newChat } from './newChat';

const { GROUP_CHAT_CREATION_ADD_TOPIC } = RouteConstants.private;

const Participants = ({ families }: { families: Friend[] }) => (
  <FlatList
    data={families}
    renderItem={({ item }) => <FriendRadio item={item} showToggle={false} />}
    keyboardDismissMode="on-drag"
    ListHeaderComponent={
      <>
        <Separator style={styles.separator} />
        <Text variant="defaultEmphasized" accessibilityRole="header">
          {`Participants (${families.length})`}
        </Text>
      </>
    }
    contentContainerStyle={styles.list}
  />
);

/** The second step to a new chat: what it is about. */
export const GroupChatCreationAddTopic = () => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const close = useCloseScreens(newChat);
  const { participantsWithoutCreator } = useRouteParams(GROUP_CHAT_CREATION_ADD_TOPIC);
  const selfId = useAppSelector(select.selfUser.id);
  const friends = useAppSelector(select.friends.map);
  const participants = participantsWithoutCreator.flatMap(id => friends[id] ?? []);
  const [{ topic = '', ...others } = {}, write] = useSketch(newChat);

  const create = () => {
    Keyboard.dismiss();

    return saveUnderSpinner(async () => {
      const memberships = [...participants.map(({ id }) => id), selfId].map(user => ({ user }));
      const values = { memberships, topic: topic.trim() };
      const chat = await createOnce(newChat, values, {
        create: (first, key) => dispatch(GroupChatAction.createChat({ creator: selfId, ...first }, key)),
        correct: ({ id }, changed) => dispatch(GroupChatAction.updateChat(id, () => changed)),
      });
      close(2);
      openChat(chatScreen[ChatType.DEFAULT](chat.id), { autoFocusInput: true });
    });
  };

  return (
    <SheetScreen
      header={<IRLHeader title="Add topic" rightOnPress={() => close(2)} />}
      button={
        <Button.Primary
          label="Create"
          disabled={!!getTopicError(topic) || participants.length === 0}
          onPress={create}
        />
      }
    >
      <TopicField
        topic={topic}
        onChange={text => write({ ...others, topic: text })}
        shouldShowErrorAfterDelay
      />
      <Participants families={participants} />
    </SheetScreen>
  );
};

const styles = StyleSheet.create({
  separator: { marginVertical: Theme.spacing(2.5) },
  list: { paddingHorizontal: Theme.spacing(2.5), paddingBottom: BUTTON_ROOM },
});
