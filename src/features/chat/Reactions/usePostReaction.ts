import { useState } from 'react';

/** Whether the sheet with a post's reactions is open. */
export const usePostReaction = () => {
  const [isVisible, setIsVisible] = useState(false);

  return {
    isVisible,
    openReactionSheet: () => setIsVisible(true),
    closeReactionSheet: () => setIsVisible(false),
  };
};
