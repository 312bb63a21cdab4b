import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { PdfView, type PdfViewHandle, type PdfViewProps } from '../../platform/pdfView';
import { Theme } from '../../theme';
import { Hexagon } from '../Hexagon';
import { useOpenLink } from './useOpenLink';

export type PdfViewerProps = Omit<PdfViewProps, 'ref' | 'renderActivityIndicator' | 'onPressLink'> & {
  pdfRef?: Ref<PdfViewHandle>;
  shouldHideRenderActivityIndicator?: boolean;
};

export const PdfViewer = ({ pdfRef, shouldHideRenderActivityIndicator, ...props }: PdfViewerProps) => (
  <PdfView
    {...props}
    ref={pdfRef}
    onPressLink={useOpenLink()}
    renderActivityIndicator={() =>
      shouldHideRenderActivityIndicator ? (
        <View />
      ) : (
        <View style={styles.loading}>
          <Hexagon.Spinner style={styles.spinner} />
        </View>
      )
    }
  />
);

const styles = StyleSheet.create({
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.palette.derivedColor.lightBuff(0.6),
  },
  spinner: { width: 50, height: 50 },
});
