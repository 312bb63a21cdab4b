import { useEffect, useRef } from 'react';

import type { EUploadToDirectory } from '../../../constants';
import { EarlyUpload, isNewPhoto } from './EarlyUpload';

/**
 * Uploads a form's photo as soon as it is picked, so that saving seldom has to wait for it. Gives a way to get its
 * stored name, which is absent while the photo is one that the backend has.
 */
export const usePhotoUpload = (folder: EUploadToDirectory, photoUri: string | undefined) => {
  const upload = useRef<EarlyUpload>(undefined);

  useEffect(() => {
    upload.current = isNewPhoto(photoUri) ? new EarlyUpload(photoUri, folder) : undefined;
  }, [folder, photoUri]);

  return async () => upload.current?.fileName();
};
