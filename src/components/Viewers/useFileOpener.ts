import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef, useState } from 'react';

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

/** Of all cards, the press that still opens its file. */
let latestPress: object | undefined;

/** For whoever shows something over the whole screen: no file that was pressed before may open over it. */
export const openNoEarlierFile = () => {
  latestPress = undefined;
};

/**
 * Opens files in an app that knows their type, after downloading each once. One that comes only after another press, or
 * when its card is out of sight, stays closed.
 */
export const useFileOpener = () => {
  const dispatch = useAppDispatch();
  const screen = use(NavigationContext);
  const isMounted = useRef(false);
  /** In percent; absent unless a download is running. */
  const [progress, setProgress] = useState<number>();

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  const getCopy = async ({ url, localUri }: OpenedFile) => {
    if (localUri && (await files.exists(localUri).catch(() => false))) return localUri;
    if (!url) throw new Error('The file is neither on this device nor on the server');

    return DownloadService.getCopy(url, setProgress);
  };

  const openFile = async (file: OpenedFile) => {
    const press = {};
    latestPress = press;
    const isWanted = () => latestPress === press && isMounted.current && (screen?.isFocused() ?? true);

    try {
      const copy = await getCopy(file).finally(() => setProgress(undefined));
      if (isWanted()) await fileViewer.open(copy, file.displayName);
    } catch (error) {
      const message =
        error instanceof NoViewerError
          ? "Can't open this file type"
          : 'The file could not be opened. Please try again.';

      await dispatch(handleError(error, message, {}, isWanted()));
    }
  };

  return { openFile, progress };
};
