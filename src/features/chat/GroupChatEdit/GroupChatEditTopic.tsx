import { SheetScreen } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useBegun } from '../../../hooks';
import { useRouteParams } from '../../../routing';
import { ChatSheetHeader } from '../ChatSheetHeader';
import { TopicField } from '../TopicField';
import { getTopicError } from '../topicRule';
import { useChatEditor } from './useChatEditor';

export const GroupChatEditTopic = () => {
  const { chatId } = useRouteParams(RouteConstants.private.GROUP_CHAT_EDIT_TOPIC);
  const begun = `topic of chat ${chatId}`;
  const { storedTopic, save, isUnanswered, close } = useChatEditor(chatId, begun);
  const [topic = storedTopic, write] = useBegun<string | undefined>(begun);

  return (
    <SheetScreen
      header={
        <ChatSheetHeader
          title="Edit chat topic"
          onBack={close}
          action={{
            label: 'Save',
            isDisabled: (topic === storedTopic && !isUnanswered) || !!getTopicError(topic),
            onPress: () => save({ topic: topic.trim() }),
          }}
        />
      }
    >
      {/* The stored topic is none of her own, and follows what others call the chat. */}
      <TopicField topic={topic} onChange={text => write(text === storedTopic ? undefined : text)} autoFocus />
    </SheetScreen>
  );
};
