import { openLink } from '../../routing';
import { useAppDispatch } from '../../store';

/** For the links in a text or a document. */
export const useOpenLink = () => {
  const dispatch = useAppDispatch();

  return (url: string) => openLink(url, dispatch);
};
