import type { ReactNode } from 'react';

import { Covered } from '../Reach';
import { useExpandableImage } from './ExpandableImageContext';

/** Lies around the screens, which a screen reader must not reach through an open viewer. */
export const BeneathImageViewer = ({ children }: { children: ReactNode }) => (
  <Covered isCovered={useExpandableImage().isExpanded}>{children}</Covered>
);
