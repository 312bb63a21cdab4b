import { View } from 'react-native';

import type { WebViewProps } from './contract';

export const WebView = ({ source, style, onLoadEnd }: WebViewProps) => (
  <View style={[{ flex: 1 }, style]}>
    <iframe
      title="Web page"
      sandbox=""
      referrerPolicy="no-referrer"
      {...('uri' in source ? { src: source.uri } : { srcDoc: source.html })}
      onLoad={onLoadEnd}
      style={{ position: 'absolute', width: '100%', height: '100%', border: 0 }}
    />
  </View>
);
