import { useIntl } from 'react-intl';

import type { CatalogueEntry } from '../../types';

/**
 * Gives the catalogue's text for an entry, or its default. Most texts are never
 * translated, and the formatter would report each of them as missing.
 */
export const useTranslate = () => {
  const { messages, formatMessage } = useIntl();
  return (entry: CatalogueEntry) =>
    // The tags in a text are display markup; the formatter would take them for its own and refuse the text.
    entry.id in messages ? formatMessage(entry, undefined, { ignoreTag: true }) : entry.defaultMessage;
};
