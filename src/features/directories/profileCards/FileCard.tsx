import { useNavigation } from '@react-navigation/native';
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Icons, PdfLightBox, PdfViewer, Text, useOpenOverlay } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useAppDispatch } from '../../../store';
import { reportQuietly } from '../../../store/actions';
import { Theme } from '../../../theme';
import { FileUtil } from '../../../utils';
import { DocumentPreview } from './DocumentPreview';
import { getStoredName, openDocument } from './documents';
import { EntryCard, type EntryCardProps } from './EntryCard';

type Props = EntryCardProps & {
  /** Of the stored document or, in the form, of the picked copy. */
  url: string;
  filename: string;
  fileId?: number;
};

export const FileCard = memo(function FileCard({ url, filename, fileId, ...entry }: Props) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const openOverlay = useOpenOverlay();
  const [hasPageFailed, setHasPageFailed] = useState(false);
  const storedName = getStoredName(url, filename);
  const extension = FileUtil.getExtension(storedName);
  const isPdf = extension === 'pdf';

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
        <Text variant="smallBold" numberOfLines={1}>
          {filename}
        </Text>
      }
      openLabel={`Open ${filename}`}
      openIcon={Icons.Folder}
      onOpen={() =>
        isPdf
          ? openOverlay(PdfLightBox, { label: filename, url, singlePage: true })
          : openDocument(url, storedName).catch(reportQuietly(dispatch))
      }
    />
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Theme.palette.color.white } });
