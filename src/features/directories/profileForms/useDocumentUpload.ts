import { useState } from 'react';
import type { UseFormReturn } from 'react-hook-form';

import { asChange } from '../../../hooks';
import { documentPicker } from '../../../platform/documentPicker';
import { useAppDispatch, useSaving } from '../../../store';
import { DirectoryAction } from '../../../store/actions';
import { FileUtil } from '../../../utils';
import type { EntryValues } from './useEntryForm';

/** Uploads a document as soon as it is picked. */
export const useDocumentUpload = (profileId: number, { setValue }: UseFormReturn<EntryValues>) => {
  const dispatch = useAppDispatch();
  const { save } = useSaving(() => 'Failed to upload file');
  const [isUploading, setIsUploading] = useState(false);

  const upload = async () => {
    const picked = await documentPicker.pick(FileUtil.documentTypes);
    if (!picked) return;

    setIsUploading(true);
    const filename = await dispatch(DirectoryAction.uploadProfileFile(profileId, picked.uri)).finally(() =>
      setIsUploading(false),
    );
    setValue('filename', filename, asChange);
    setValue('name', picked.name, asChange);
    setValue('url', picked.uri, asChange);
  };

  return { isUploading, pickDocument: () => save(upload) };
};
