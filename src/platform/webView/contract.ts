import type { StyleProp, ViewStyle } from 'react-native';

/** Shows a page that nobody vouches for: it runs no script and reads no file. */
export type WebViewProps = {
  source: { uri: string } | { html: string };
  style?: StyleProp<ViewStyle>;
  cacheEnabled?: boolean;
  /**
   * Asked before anything takes the place of the page, be it that somebody has pressed a link, or that the page
   * itself leads on. A frame in a browser cannot ask: there a link loads in place, and no page leads on.
   */
  shouldLoad: (url: string, isPressed: boolean) => boolean;
  onLoadEnd?: () => void;
};
