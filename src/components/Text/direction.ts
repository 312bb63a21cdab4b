import { Children, type ReactNode } from 'react';

import { keepInPlace } from '../../utils';

/** In all texts of a sentence. */
export const keepNamesInPlace = (content: ReactNode): ReactNode => {
  if (typeof content === 'string') return keepInPlace(content);
  if (!Array.isArray(content)) return content;
  return Children.map(content, part => (typeof part === 'string' ? keepInPlace(part) : part));
};
