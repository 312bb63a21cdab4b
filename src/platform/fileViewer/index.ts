import { File } from 'expo-file-system';
import { Platform } from 'react-native';
import { open } from 'react-native-file-viewer-turbo';

import type { FileViewer } from './contract';
import { NoViewerError } from './NoViewerError';

export { NoViewerError };

/** Android's words and those of iOS: the library has no code for it. */
const noViewer = /No app associated|File not supported/;

export const fileViewer: FileViewer = {
  open: async (uri, displayName) => {
    try {
      // The library's own file provider is displaced by the photo picker's, which does not reach the app's folders.
      await open(Platform.OS === 'android' ? new File(uri).contentUri : uri, { displayName });
    } catch (error) {
      throw noViewer.test(String(error)) ? new NoViewerError() : error;
    }
  },
};
