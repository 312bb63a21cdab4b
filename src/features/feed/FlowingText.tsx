import type { ComponentProps } from 'react';

import { TextLine } from '../../components';
import { inOneParagraph } from '../../utils';

/** Markup as one run of text, without its line breaks and paragraphs. */
export const FlowingText = (props: ComponentProps<typeof TextLine.Html>) => (
  <TextLine.Html anchors="addressed" ownDirection {...props} textTransformMap={inOneParagraph} />
);
