import { useState } from 'react';

import { useMediaSource } from '../../../../hooks';
import { DownloadService } from '../../../../services';
import { ChatItemType } from '../../../../types';
import { UrlUtil } from '../../../../utils';
import { getServerUrl, type MediaPost } from './mediaPost';

type LoadState = 'loading' | 'loaded' | 'failed' | 'deleted';

/** How far a post's photo or video has come. Whatever shows it takes `attempt` as its key. */
export const useMediaLoad = (post: MediaPost) => {
  const { uri, isLocal, fallBack } = useMediaSource(post.localPhoto, getServerUrl(post));
  // The device's own copy is there at once.
  const [state, setState] = useState<LoadState>(isLocal ? 'loaded' : 'loading');
  const [tries, setTries] = useState(0);

  const onError = async () => {
    if (fallBack()) return setState('loading');

    // Image libraries do not tell what the server answered.
    const mayBeGone = post.type === ChatItemType.PHOTO && !!uri && UrlUtil.isValidImageUrl(uri);
    setState(mayBeGone && (await DownloadService.isGone(uri)) ? 'deleted' : 'failed');
  };

  const retry = () => {
    setState('loading');
    setTries(tries + 1);
  };

  return { uri, state, attempt: `${tries}-${uri}`, onLoad: () => setState('loaded'), onError, retry };
};
