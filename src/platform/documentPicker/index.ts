import { getDocumentAsync } from 'expo-document-picker';

export const documentPicker = {
  /**
   * Offers the files of these media types, such as "image/*". Resolves with a copy in the app's cache, and with
   * nothing when none was chosen.
   */
  pick: async (types: readonly string[]): Promise<{ uri: string; name: string } | undefined> => {
    const { assets } = await getDocumentAsync({ type: [...types], copyToCacheDirectory: true });

    return assets?.[0];
  },
};
