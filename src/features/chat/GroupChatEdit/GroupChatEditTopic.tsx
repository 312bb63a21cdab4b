import { useState } from 'react';

import { SheetScreen } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
import { ChatSheetHeader } from '../ChatSheetHeader';
import { TopicField } from '../TopicField';
import { getTopicError } from '../topicRule';
import { useChatEditor } from './useChatEditor';

export const GroupChatEditTopic = () => {
  const { chatId } = useRouteParams(RouteConstants.private.GROUP_CHAT_EDIT_TOPIC);
  const { storedTopic, save } = useChatEditor(chatId);
  const [topic, setTopic] = useState(storedTopic);

  return (
    <SheetScreen
      header={
        <ChatSheetHeader
          title="Edit chat topic"
          action={{
            label: 'Save',
            isDisabled: topic === storedTopic || !!getTopicError(topic),
            onPress: () => save({ topic: topic.trim() }),
          }}
        />
      }
    >
      <TopicField topic={topic} onChange={setTopic} autoFocus />
    </SheetScreen>
  );
};
