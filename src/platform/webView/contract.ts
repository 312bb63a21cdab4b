import type { StyleProp, ViewStyle } from 'react-native';

/** Shows a page that nobody vouches for: it runs no script and reads no file. */
export type WebViewProps = {
  source: { uri: string } | { html: string };
  style?: StyleProp<ViewStyle>;
  cacheEnabled?: boolean;
  /** Asked before anything takes the place of the page. A frame in a browser cannot ask. */
  shouldLoad: (url: string) => boolean;
  onLoadEnd?: () => void;
};
