import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

import type { PdfViewProps } from './contract';

export type * from './contract';

export const PdfView = (props: PdfViewProps) => (
  // Unless told otherwise, the library accepts any certificate.
  <Pdf {...props} trustAllCerts={false} progressContainerStyle={StyleSheet.absoluteFill} />
);
