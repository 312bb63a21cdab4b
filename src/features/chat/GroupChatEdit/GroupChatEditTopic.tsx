import { SheetScreen } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useSketch } from '../../../hooks';
import { useRouteParams } from '../../../routing';
import { changesOf, sketchesBy } from '../../../utils';
import { ChatSheetHeader } from '../ChatSheetHeader';
import type { ChatChanges } from '../ParticipantPicker';
import { TopicField } from '../TopicField';
import { getTopicError } from '../topicRule';
import { useChatEditor } from './useChatEditor';

const topicOf = sketchesBy<[chatId: number], ChatChanges>();

export const GroupChatEditTopic = () => {
  const { chatId } = useRouteParams(RouteConstants.private.GROUP_CHAT_EDIT_TOPIC);
  const sketch = topicOf(chatId);
  const { storedTopic, save, isUnanswered, close } = useChatEditor(chatId, sketch);
  const [{ topic = storedTopic } = {}, write] = useSketch(sketch);

  // What is stored already is none of her own, and follows what others call the chat.
  const change = (text: string) =>
    write(changesOf({ topic: text }, sketch.versionsOf({ topic: storedTopic })));

  return (
    <SheetScreen
      header={
        <ChatSheetHeader
          title="Edit chat topic"
          onBack={close}
          action={{
            label: 'Save',
            isDisabled: (topic === storedTopic && !isUnanswered) || !!getTopicError(topic),
            onPress: () => save({ topic }),
          }}
        />
      }
    >
      <TopicField topic={topic} onChange={change} autoFocus />
    </SheetScreen>
  );
};
