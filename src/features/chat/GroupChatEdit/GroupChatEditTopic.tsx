import { SheetScreen } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useSketch } from '../../../hooks';
import { useRouteParams } from '../../../routing';
import { sketchesBy } from '../../../utils';
import { ChatSheetHeader } from '../ChatSheetHeader';
import { TopicField } from '../TopicField';
import { getTopicError } from '../topicRule';
import { useChatEditor } from './useChatEditor';

const topicOf = sketchesBy<[chatId: number], string | undefined>();

export const GroupChatEditTopic = () => {
  const { chatId } = useRouteParams(RouteConstants.private.GROUP_CHAT_EDIT_TOPIC);
  const sketch = topicOf(chatId);
  const { storedTopic, save, isUnanswered, close } = useChatEditor(chatId, sketch);
  const [topic = storedTopic, write] = useSketch(sketch);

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
