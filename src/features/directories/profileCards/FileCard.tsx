import { useNavigation } from '@react-navigation/native';
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Icons, PdfLightBox, PdfViewer, Text, useFileOpener, useOpenOverlay } from '../../../components';
import { RouteConstants } from '../../../constants';
import { Theme } from '../../../theme';
import { FileUtil } from '../../../utils';
import { DocumentPreview } from './DocumentPreview';
import { EntryCard, type EntryCardProps } from './EntryCard';

type Props = EntryCardProps & {
  /** Of the stored document or, in the form, of the picked copy. */
  url: string;
  filename: string;
  fileId?: number;
};

/** The address of a copy that was just picked may tell nothing of the document. */
const getStoredName = (url: string, filename: string) => {
  const name = FileUtil.getNameOfAddress(url);

  return name.includes('.') ? name : filename;
};

export const FileCard = memo(function FileCard({ url, filename, fileId, ...entry }: Props) {
  const navigation = useNavigation();
  const openOverlay = useOpenOverlay();
  const { openFile, progress } = useFileOpener();
  const [hasPageFailed, setHasPageFailed] = useState(false);
  const storedName = getStoredName(url, filename);
  const extension = FileUtil.getExtension(storedName);
  const isPdf = extension === 'pdf';
  const isStored = /^https?:/.test(url);

  return (
    <EntryCard
      {...entry}
      onEdit={place =>
        navigation.navigate(RouteConstants.private.DIRECTORY_PROFILE_FILE_FORM, { ...place, fileId })
      }
      preview={
        isPdf && !hasPageFailed ? (
          <PdfViewer
            source={{ uri: url, cache: true }}
            singlePage
            fitPolicy={0}
            showsHorizontalScrollIndicator={false}
            showsVerticalScrollIndicator={false}
            onError={() => setHasPageFailed(true)}
            style={styles.page}
          />
        ) : (
          <DocumentPreview fileType={extension} />
        )
      }
      footer={
        <>
          <Text variant="smallBold" numberOfLines={1}>
            {filename}
          </Text>
          {progress !== undefined && (
            <Text variant="extraSmall" color="lightBrown">
              {`${progress.toFixed(1)}%`}
            </Text>
          )}
        </>
      }
      openLabel={`Open ${filename}`}
      openIcon={Icons.Folder}
      onOpen={() =>
        isPdf
          ? openOverlay(PdfLightBox, { label: filename, url, singlePage: true })
          : openFile({ url, localUri: isStored ? undefined : url, displayName: storedName })
      }
    />
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Theme.palette.color.white } });
