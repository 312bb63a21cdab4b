import { useEffect } from 'react';

import type { EUploadToDirectory } from '../../../constants';
import type { Sketch } from '../../../utils';
import { EarlyUpload, isNewPhoto } from './EarlyUpload';

/** Kept with what was begun: sent anew, the same photo would get another stored name, and so count as a change. */
const uploadOf = (sketch: Sketch, folder: EUploadToDirectory, uri: string | undefined) => {
  if (!isNewPhoto(uri)) return undefined;
  const { uploads } = sketch.getAttempt();

  return (uploads[uri] ??= new EarlyUpload(uri, folder));
};

/**
 * Uploads a form's photo as soon as it is picked, so that saving seldom has to wait for it. Gives a way to get its
 * stored name, which is absent while the photo is one that the backend has.
 */
export const usePhotoUpload = (sketch: Sketch, folder: EUploadToDirectory, photoUri: string | undefined) => {
  useEffect(() => void uploadOf(sketch, folder, photoUri), [sketch, folder, photoUri]);

  return async () => uploadOf(sketch, folder, photoUri)?.fileName();
};
