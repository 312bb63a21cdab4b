import { EUploadToDirectory } from '../../../constants';
import { useAppDispatch } from '../../../store';
import { Sketch } from '../../../utils';
import { EarlyUpload } from '../../profile';
import { patchRow } from './memberRows';

/** One for each photo that was picked. Like the rows, they outlive this screen. */
const sketch = new Sketch();
const uploads = () => sketch.getAttempt().uploads;

export const useRowPhotos = () => {
  const dispatch = useAppDispatch();

  const setPhoto = (key: string, uri: string) => {
    // The row may have another photo by then.
    const keepFileName = (photoFilename: string) =>
      dispatch(patchRow(key, ({ photoUrl }) => (photoUrl === uri ? { photoFilename } : undefined)));

    dispatch(patchRow(key, () => ({ photoUrl: uri, photoFilename: undefined })));
    uploads()[uri] = new EarlyUpload(uri, EUploadToDirectory.FAMILY_MEMBER, keepFileName);
    for (const upload of Object.values(uploads())) upload?.resume();
  };

  return { setPhoto, fileNameOf: (uri: string) => uploads()[uri]?.fileName() };
};
