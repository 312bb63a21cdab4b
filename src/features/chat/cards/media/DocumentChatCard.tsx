import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  BaseButton,
  DocumentIcon,
  PdfLightBox,
  PdfViewer,
  Text,
  useFileOpener,
  useOpenOverlay,
} from '../../../../components';
import { useMediaSource } from '../../../../hooks';
import type { PdfViewHandle } from '../../../../platform/pdfView';
import { useAppDispatch, useParameterizedSelector } from '../../../../store';
import { isPendingItem, type DocumentItem } from '../../../../store/model';
import { select } from '../../../../store/selectors';
import { Theme } from '../../../../theme';
import { outOfReach } from '../../../../utils';
import { sendAgain } from '../../sendMedia';
import { CardContainer } from '../CardContainer';
import { getDocumentNames } from './documentNames';
import { BusyOverlay, RetryOverlay } from './MediaOverlays';
import { mediaStyles } from './mediaStyles';

type Props = { data: DocumentItem };

const FileRow = ({ data, progress }: Props & { progress?: number }) => {
  const { extension, displayName } = getDocumentNames(data);

  return (
    <View style={[mediaStyles.box, mediaStyles.framed, styles.file, data.failedToSend && styles.besideRetry]}>
      <DocumentIcon extension={extension} />
      <Text variant="defaultEmphasized" numberOfLines={1} style={styles.name}>
        {displayName}
      </Text>
      {progress !== undefined && (
        <Text variant="extraSmall" color="lightBrown" style={styles.progress}>
          {`${progress.toFixed(1)}%`}
        </Text>
      )}
    </View>
  );
};

/** The head of the first page; the file's name when that cannot be shown. */
const PdfPreview = ({ data }: Props) => {
  const pdf = useRef<PdfViewHandle>(null);
  const { uri, fallBack } = useMediaSource(data.localFile, data.fileUrl);
  const [hasFailed, setHasFailed] = useState(false);
  if (!uri || hasFailed) return <FileRow data={data} />;

  return (
    <PdfViewer
      pdfRef={pdf}
      source={{ uri, cache: true }}
      singlePage
      fitPolicy={0}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      shouldHideRenderActivityIndicator={isPendingItem(data)}
      onLoadComplete={() => pdf.current?.setPage(1)}
      onError={() => setHasFailed(!fallBack())}
      style={styles.pdf}
    />
  );
};

/** A post of one file. A PDF opens in the app, any other in an app that knows it. */
export const DocumentChatCard = ({ data }: Props) => {
  const { id, chatId = 0, sender, senderFamilyMember, sentAt, failedToSend } = data;
  const { fileUrl: url, localFile: localUri } = data;
  const dispatch = useAppDispatch();
  const openOverlay = useOpenOverlay();
  const { openFile, progress } = useFileOpener();
  // Finds the own household's members only.
  const member = useParameterizedSelector(select.familyMembers.byId, senderFamilyMember ?? undefined);
  const { extension, displayName } = getDocumentNames(data);
  const isPdf = extension === 'pdf';
  const isPending = isPendingItem(data);

  return (
    <CardContainer sender={sender} fromFamilyMember={member} sentAt={sentAt} isPendingPost={isPending}>
      <View style={[mediaStyles.box, styles.box]}>
        <BaseButton.TouchableOpacity
          accessibilityLabel={displayName}
          // A screen reader's press would land on "Send again", which lies over it.
          disabled={failedToSend}
          onPress={() =>
            isPdf
              ? openOverlay(PdfLightBox, { label: displayName, url, localUri })
              : openFile({ url, localUri, displayName })
          }
          useThrottling={false}
          style={StyleSheet.absoluteFill}
        >
          <View {...outOfReach} pointerEvents="none" style={StyleSheet.absoluteFill}>
            {isPdf ? <PdfPreview data={data} /> : <FileRow data={data} progress={progress} />}
          </View>
        </BaseButton.TouchableOpacity>
        {failedToSend ? (
          <RetryOverlay
            label="Send again"
            onPress={() => dispatch(sendAgain(chatId, Number(id)))}
            style={styles.retry}
          />
        ) : (
          isPending && <BusyOverlay />
        )}
      </View>
    </CardContainer>
  );
};

const styles = StyleSheet.create({
  box: { height: Theme.spacing(15), marginTop: Theme.spacing(0.5) },
  pdf: { flex: 1, backgroundColor: Theme.palette.color.white },
  file: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1),
    paddingHorizontal: Theme.spacing(2),
  },
  name: { flexShrink: 1 },
  besideRetry: { paddingRight: Theme.spacing(9) },
  retry: { alignItems: 'flex-end', paddingRight: Theme.spacing(2) },
  progress: { position: 'absolute', right: Theme.spacing(1.5), bottom: Theme.spacing(1.25) },
});
