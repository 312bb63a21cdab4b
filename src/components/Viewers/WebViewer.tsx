import { WebView, type WebViewProps } from '../../platform/webView';
import { useOpenLink } from '../TextLine';

export type WebViewerProps = Omit<WebViewProps, 'shouldLoad'> & {
  /** The one address that loads in place; "about:blank" for a source that is given as text. */
  rootUrl: string;
};

/**
 * Shows what strangers wrote. Its links open as those in a message do, and only for a press:
 * a preview, which no touch reaches, opens nothing.
 */
export const WebViewer = ({ rootUrl, ...props }: WebViewerProps) => {
  const openLink = useOpenLink();

  const shouldLoad = (url: string, isPressed: boolean) => {
    if (isPressed && url !== rootUrl) openLink(url);

    return url === rootUrl;
  };

  return <WebView {...props} shouldLoad={shouldLoad} />;
};
