import { useState, type ReactNode } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

import { AppConstants } from '../../constants';
import { useDidUpdate } from '../../hooks';
import type { PhotoItem } from '../../store/model';
import { ExpandableImageContext, noRequest, type ExpandImageRequest } from './ExpandableImageContext';

/** Connects the thumbnails inside it with the one viewer. */
export const ExpandableImageProvider = ({ children }: { children?: ReactNode }) => {
  const [request, setRequest] = useState(noRequest);
  const [isExpanded, setIsExpanded] = useState(false);
  const animatedValue = useSharedValue(0);

  // The way back draws nothing; it readies the value for the next opening.
  useDidUpdate(() => {
    const duration = AppConstants.IMAGE_EXPAND_ANIMATION_DURATION;
    animatedValue.set(withTiming(isExpanded ? 1 : 0, { duration }));
  }, [isExpanded]);

  const expandImage = (asked: ExpandImageRequest) => {
    setRequest(asked);
    setIsExpanded(true);
  };

  const refreshPosts = (posts: readonly PhotoItem[]) =>
    setRequest(shown => (shown.posts === posts ? shown : { ...shown, posts }));

  const dismissImage = () => setIsExpanded(false);

  return (
    <ExpandableImageContext
      value={{
        ...request,
        animatedValue,
        isExpanded,
        isVisible: isExpanded,
        expandImage,
        refreshPosts,
        dismissImage,
      }}
    >
      {children}
    </ExpandableImageContext>
  );
};
