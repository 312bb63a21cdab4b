import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type PdfViewHandle = { setPage(page: number): void };

export type PdfViewProps = {
  ref?: Ref<PdfViewHandle>;
  source: { uri: string; cache?: boolean };
  style?: StyleProp<ViewStyle>;
  singlePage?: boolean;
  /** What a page is fitted to: 0 the width, 1 the height, 2 both. */
  fitPolicy?: 0 | 1 | 2;
  showsHorizontalScrollIndicator?: boolean;
  showsVerticalScrollIndicator?: boolean;
  /** Fills the view while the document is on its way. */
  renderActivityIndicator: () => ReactElement;
  onLoadComplete?: () => void;
  onError?: (error: unknown) => void;
  /** A browser follows the links of a document by itself. */
  onPressLink?: (url: string) => void;
};
