import { getDocumentAsync } from 'expo-document-picker';

import type { DocumentPicker } from './contract';

export type * from './contract';

export const documentPicker: DocumentPicker = {
  pick: async types => {
    const { assets } = await getDocumentAsync({ type: [...types], copyToCacheDirectory: true });

    return assets?.[0];
  },
};
