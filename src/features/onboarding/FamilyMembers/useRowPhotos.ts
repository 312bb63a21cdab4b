import { useState } from 'react';

import { EUploadToDirectory } from '../../../constants';
import { useAppDispatch } from '../../../store';
import { EarlyUpload } from '../../profile';
import { patchRow } from './memberRows';

/** One early upload for each row that has got a photo. */
export const useRowPhotos = () => {
  const dispatch = useAppDispatch();
  const [uploads] = useState(() => new Map<string, EarlyUpload>());

  const start = (key: string, uri: string) => {
    // The row outlives this screen, and may have another photo by then.
    const keepFileName = (photoFilename: string) =>
      dispatch(patchRow(key, ({ photoUrl }) => (photoUrl === uri ? { photoFilename } : undefined)));
    const upload = new EarlyUpload(uri, EUploadToDirectory.FAMILY_MEMBER, keepFileName);
    uploads.set(key, upload);

    return upload;
  };

  const setPhoto = (key: string, uri: string) => {
    dispatch(patchRow(key, () => ({ photoUrl: uri, photoFilename: undefined, isDirty: true })));
    start(key, uri);
    for (const upload of uploads.values()) upload.resume();
  };

  /** A photo from an earlier visit has no upload here yet. */
  const fileNameOf = (key: string, uri: string) => (uploads.get(key) ?? start(key, uri)).fileName();

  return { setPhoto, fileNameOf };
};
