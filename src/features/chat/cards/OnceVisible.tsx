import { useState, type ReactNode } from 'react';

type Props = { isVisible: boolean; children: ReactNode };

/**
 * Mounts an overlay when it first shows, and leaves it there, so that it can
 * close in its own way. A chat has thousands of posts, each with several.
 */
export const OnceVisible = ({ isVisible, children }: Props) => {
  const [wasVisible, setWasVisible] = useState(isVisible);
  if (isVisible && !wasVisible) setWasVisible(true);

  return wasVisible || isVisible ? children : null;
};
