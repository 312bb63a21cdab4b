import { WebView as NativeWebView } from 'react-native-webview';

import type { WebViewProps } from './contract';

export type * from './contract';

export const WebView = ({ shouldLoad, ...props }: WebViewProps) => (
  <NativeWebView
    {...props}
    // An address that is not listed here would go to the system without the question below.
    originWhitelist={['*']}
    // iOS also asks about frames within the page, which nobody has pressed.
    onShouldStartLoadWithRequest={({ url, isTopFrame }) => isTopFrame !== false && shouldLoad(url)}
    // Android would open a link that asks for a window of its own without the question, too.
    setSupportMultipleWindows={false}
    javaScriptEnabled={false}
    allowFileAccess={false}
    allowFileAccessFromFileURLs={false}
    allowUniversalAccessFromFileURLs={false}
  />
);
