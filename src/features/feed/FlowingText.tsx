import type { ComponentProps } from 'react';

import { TextLine } from '../../components';
import { EHTMLSelClosingFormatTag, EHTMLTag } from '../../constants';
import type { TextTransformMap } from '../../utils';

// A blank in their place, or the words on either side would run together.
const withoutBreaks: TextTransformMap = {
  [EHTMLSelClosingFormatTag.LINE_BREAK]: () => ' ',
  [EHTMLTag.PARAGRAPH]: text => `${text} `,
};

/** Markup as one run of text, without its line breaks and paragraphs. */
export const FlowingText = (props: ComponentProps<typeof TextLine.Html>) => (
  <TextLine.Html anchors="addressed" ownDirection {...props} textTransformMap={withoutBreaks} />
);
