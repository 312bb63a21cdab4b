import { useState } from 'react';

import { handleError } from '../../errors';
import { files } from '../../platform/files';
import { fileViewer, NoViewerError } from '../../platform/fileViewer';
import { DownloadService } from '../../services';
import { useAppDispatch } from '../../store';

type OpenedFile = {
  url?: string | null;
  /** The copy that this device sent; it may be gone by now. */
  localUri?: string;
  displayName: string;
};

/** Opens files in an app that knows their type, after downloading each once. */
export const useFileOpener = () => {
  const dispatch = useAppDispatch();
  /** In percent; absent unless a download is running. */
  const [progress, setProgress] = useState<number>();

  const getCopy = async ({ url, localUri }: OpenedFile) => {
    if (localUri && (await files.exists(localUri).catch(() => false))) return localUri;
    if (!url) throw new Error('The file is neither on this device nor on the server');

    return DownloadService.getCopy(url, setProgress);
  };

  const open = async (file: OpenedFile) => {
    const copy = await getCopy(file);
    // An earlier press is downloading it, and will open it.
    if (!copy) return;
    setProgress(undefined);
    await fileViewer.open(copy, file.displayName);
  };

  const openFile = (file: OpenedFile) =>
    open(file).catch((error: unknown) => {
      setProgress(undefined);
      const message =
        error instanceof NoViewerError
          ? "Can't open this file type"
          : 'The file could not be opened. Please try again.';

      return dispatch(handleError(error, message));
    });

  return { openFile, progress };
};
