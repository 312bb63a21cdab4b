import { EUploadToDirectory } from '../../../constants';
import { useAppDispatch } from '../../../store';
import { Begun } from '../../../utils';
import { EarlyUpload } from '../../profile';
import { patchRow } from './memberRows';

/** One for each photo that was picked. Like the rows, they outlive this screen. */
const uploads = () => Begun.attemptOf<Record<string, EarlyUpload>>('photos of the family members');

export const useRowPhotos = () => {
  const dispatch = useAppDispatch();

  const setPhoto = (key: string, uri: string) => {
    // The row may have another photo by then.
    const keepFileName = (photoFilename: string) =>
      dispatch(patchRow(key, ({ photoUrl }) => (photoUrl === uri ? { photoFilename } : undefined)));

    dispatch(patchRow(key, () => ({ photoUrl: uri, photoFilename: undefined, isDirty: true })));
    uploads()[uri] = new EarlyUpload(uri, EUploadToDirectory.FAMILY_MEMBER, keepFileName);
    for (const upload of Object.values(uploads())) upload?.resume();
  };

  return { setPhoto, fileNameOf: (uri: string) => uploads()[uri]?.fileName() };
};
