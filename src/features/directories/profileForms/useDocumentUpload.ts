import { useState } from 'react';

import { documentPicker } from '../../../platform/documentPicker';
import { useAppDispatch, useSaving } from '../../../store';
import { DirectoryAction } from '../../../store/actions';
import { FileUtil } from '../../../utils';

/** `name` is what the card shows, `filename` what the backend stored it under. */
type FormDocument = { url: string; name: string; filename: string };

/** Uploads a document as soon as it is picked. */
export const useDocumentUpload = (profileId: number, saved?: FormDocument) => {
  const dispatch = useAppDispatch();
  const { save } = useSaving(() => 'Failed to upload file');
  const [file, setFile] = useState(saved ?? { url: '', name: '', filename: '' });
  const [isUploading, setIsUploading] = useState(false);

  const upload = async () => {
    const picked = await documentPicker.pick(FileUtil.documentTypes);
    if (!picked) return;

    setIsUploading(true);
    const filename = await dispatch(DirectoryAction.uploadProfileFile(profileId, picked.uri)).finally(() =>
      setIsUploading(false),
    );
    setFile({ url: picked.uri, name: picked.name, filename });
  };

  return { file, isUploading, pickDocument: () => save(upload) };
};
