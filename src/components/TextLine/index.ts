import { HtmlText } from './HtmlText';
import { LinkText } from './LinkText';

export { useOpenLink } from './useOpenLink';

export const TextLine = { Html: HtmlText, Link: LinkText };
