import { createContext, use, type RefObject } from 'react';
import type { View } from 'react-native';
import { makeMutable, type SharedValue } from 'react-native-reanimated';

import type { PhotoItem } from '../../store/model';

export type Frame = { x: number; y: number; width: number; height: number };

/** What a thumbnail asks the viewer to show. */
export type ExpandImageRequest = {
  /** The thumbnail's place in the window. */
  contentFrame: Frame;
  /** One photo, or one for each page. */
  imageUri?: string | readonly string[];
  isImageFlipped?: boolean;
  expandedComponentRef?: RefObject<View | null>;
  /** The post of each page; a page without one has no menu. */
  posts?: readonly PhotoItem[];
  /** The page that shows first. */
  imageIndex?: number;
  canDeleteImage?: boolean;
  chatId?: number;
};

type Viewer = ExpandImageRequest & {
  /** 0 closed, 1 open. */
  animatedValue: SharedValue<number>;
  isExpanded: boolean;
  /** The viewer is drawn: from the request on, and no longer than it lasts. */
  isVisible: boolean;
  expandImage: (request: ExpandImageRequest) => void;
  /** Keeps the menus true to reactions that come while the viewer is open. */
  refreshPosts: (posts: readonly PhotoItem[]) => void;
  dismissImage: () => void;
};

export const noRequest: ExpandImageRequest = { contentFrame: { x: 0, y: 0, width: 0, height: 0 } };

/** The frame fades in over the thumbnail up to this value, and grows from there. */
export const ZOOM_START = 0.25;

/** Outside a provider, thumbnails open nothing. */
export const ExpandableImageContext = createContext<Viewer>({
  ...noRequest,
  animatedValue: makeMutable(0),
  isExpanded: false,
  isVisible: false,
  expandImage: () => {},
  refreshPosts: () => {},
  dismissImage: () => {},
});

export const useExpandableImage = () => use(ExpandableImageContext);
