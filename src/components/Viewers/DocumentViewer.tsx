import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { PdfViewer, type PdfViewerProps } from './PdfViewer';
import { WebViewer, type WebViewerProps } from './WebViewer';

type Props = PdfViewerProps &
  Partial<Omit<WebViewerProps, 'source'>> & {
    /** A media type, or "html". */
    fileType: string;
  };

/** Shows a file in the viewer for its type; nothing when there is none. */
export const DocumentViewer = ({ fileType, rootUrl, cacheEnabled, onLoadEnd, ...props }: Props) => {
  const { style, onError } = props;
  const source = { uri: props.source.uri };

  if (fileType === 'application/pdf') return <PdfViewer {...props} />;
  if (fileType === 'html') {
    return <WebViewer {...{ source, style, cacheEnabled, onLoadEnd }} rootUrl={rootUrl ?? source.uri} />;
  }
  if (!fileType.startsWith('image/')) return null;

  return (
    <View style={style}>
      <Image
        accessibilityLabel=""
        {...{ source, onError, onLoadEnd }}
        contentFit="contain"
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
};
