import { useEffect, useEffectEvent, useRef } from 'react';

import type { EUploadToDirectory } from '../../../constants';
import { EarlyUpload, isNewPhoto } from './EarlyUpload';

/** Uploads a form's photo as soon as it is picked, so that saving seldom has to wait for it. */
export const usePhotoUpload = (folder: EUploadToDirectory, initialPhotoUri?: string) => {
  const upload = useRef<EarlyUpload>(undefined);

  const onPhotoChange = (uri: string | undefined) => {
    upload.current = isNewPhoto(uri) ? new EarlyUpload(uri, folder) : undefined;
  };

  const sendInitialPhoto = useEffectEvent(() => onPhotoChange(initialPhotoUri));
  useEffect(() => sendInitialPhoto(), []);

  /** The stored name of the photo picked last; ask only while that one `isNewPhoto`. */
  const uploadPhoto = async () => {
    if (!upload.current) throw new Error('No new photo was picked');

    return upload.current.fileName();
  };

  return { onPhotoChange, uploadPhoto };
};
