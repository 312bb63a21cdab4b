import type { Ref } from 'react';
import { View } from 'react-native';

import { PdfView, type PdfViewHandle, type PdfViewProps } from '../../platform/pdfView';
import { LoadingVeil } from '../Hexagon';
import { useOpenLink } from '../TextLine';

export type PdfViewerProps = Omit<PdfViewProps, 'ref' | 'renderActivityIndicator' | 'onPressLink'> & {
  pdfRef?: Ref<PdfViewHandle>;
  shouldHideRenderActivityIndicator?: boolean;
};

export const PdfViewer = ({ pdfRef, shouldHideRenderActivityIndicator, ...props }: PdfViewerProps) => (
  <PdfView
    {...props}
    ref={pdfRef}
    onPressLink={useOpenLink()}
    renderActivityIndicator={() => (shouldHideRenderActivityIndicator ? <View /> : <LoadingVeil />)}
  />
);
