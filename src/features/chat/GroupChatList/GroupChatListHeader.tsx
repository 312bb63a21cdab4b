import { useState } from 'react';

import { FeedbackButton, FeedbackNux, TabHeader, TabsPill } from '../../../components';

export const GroupChatListHeader = () => {
  const [showFeedbackNux, setShowFeedbackNux] = useState(false);

  return (
    <>
      <TabHeader
        pill={<TabsPill.Chat />}
        right={<FeedbackButton onPress={() => setShowFeedbackNux(true)} />}
      />
      <FeedbackNux isVisible={showFeedbackNux} dismissNux={() => setShowFeedbackNux(false)} />
    </>
  );
};
