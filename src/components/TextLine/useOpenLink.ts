import { useIntl } from 'react-intl';

import { openLink } from '../../routing';
import { useAppDispatch } from '../../store';

/** For the links in a text or a document. */
export const useOpenLink = () => {
  const dispatch = useAppDispatch();
  const intl = useIntl();

  return (url: string) => openLink(url, dispatch, intl);
};
