import { standIns } from '../standIns';
import type { FileViewer } from './contract';
import { NoViewerError } from './NoViewerError';

export { NoViewerError };

export const fileViewer: FileViewer = {
  open: async (uri, displayName) => {
    if (!standIns.hasFileViewer) throw new NoViewerError();
    standIns.openedFiles.push({ uri, displayName });
  },
};
