import { useEffect } from 'react';

import type { EUploadToDirectory } from '../../../constants';
import { Begun } from '../../../utils';
import { EarlyUpload, isNewPhoto } from './EarlyUpload';

/** Kept with what was begun: sent anew, the same photo would get another stored name, and so count as a change. */
const uploadOf = (begun: string, folder: EUploadToDirectory, uri: string | undefined) => {
  if (!isNewPhoto(uri)) return undefined;
  const attempt = Begun.attemptOf<{ photo: EarlyUpload }>(begun);
  if (attempt.photo?.uri !== uri) attempt.photo = new EarlyUpload(uri, folder);

  return attempt.photo;
};

/**
 * Uploads a form's photo as soon as it is picked, so that saving seldom has to wait for it. Gives a way to get its
 * stored name, which is absent while the photo is one that the backend has.
 */
export const usePhotoUpload = (begun: string, folder: EUploadToDirectory, photoUri: string | undefined) => {
  useEffect(() => void uploadOf(begun, folder, photoUri), [begun, folder, photoUri]);

  return async () => uploadOf(begun, folder, photoUri)?.fileName();
};
