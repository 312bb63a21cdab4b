import { useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { PdfView, type PdfViewHandle, type PdfViewProps } from '../../platform/pdfView';
import { LoadingVeil } from '../Hexagon';
import { Text } from '../Text';
import { useOpenLink } from '../TextLine';

export type PdfViewerProps = Omit<PdfViewProps, 'ref' | 'renderActivityIndicator' | 'onPressLink'> & {
  pdfRef?: Ref<PdfViewHandle>;
  shouldHideRenderActivityIndicator?: boolean;
};

export const PdfViewer = ({
  pdfRef,
  shouldHideRenderActivityIndicator,
  onError,
  ...props
}: PdfViewerProps) => {
  const onPressLink = useOpenLink();
  const [failedUri, setFailedUri] = useState<string>();

  if (failedUri === props.source.uri) {
    return (
      <View style={[props.style, styles.failure]}>
        {!shouldHideRenderActivityIndicator && (
          <Text variant="smallMedium" color="lightBrown" text="Couldn't load this file" />
        )}
      </View>
    );
  }

  return (
    <PdfView
      {...props}
      ref={pdfRef}
      onPressLink={onPressLink}
      onError={error => {
        setFailedUri(props.source.uri);
        onError?.(error);
      }}
      renderActivityIndicator={() => (shouldHideRenderActivityIndicator ? <View /> : <LoadingVeil />)}
    />
  );
};

const styles = StyleSheet.create({ failure: { alignItems: 'center', justifyContent: 'center' } });
