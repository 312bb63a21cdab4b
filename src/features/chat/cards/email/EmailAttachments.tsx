import { StyleSheet, View } from 'react-native';

import { BaseButton, DocumentViewer, MaxFontScale, Text } from '../../../../components';
import { Theme } from '../../../../theme';
import type { EmailContent } from '../../../../types';
import { outOfReach, TextUtil } from '../../../../utils';

const THUMBNAILS = 3;

type Props = { attachments: readonly EmailContent[]; onPress: () => void };

export const EmailAttachments = ({ attachments, onPress }: Props) => (
  <BaseButton.TouchableOpacity onPress={onPress} style={styles.block}>
    <Text variant="smallMedium" color="lightBrown" text={TextUtil.count(attachments.length, 'attachment')} />
    <View {...outOfReach} pointerEvents="none" style={styles.thumbnails}>
      {attachments.slice(0, THUMBNAILS).map(({ id, fileType, fileUrl }, index) => (
        <View key={id} style={styles.thumbnail}>
          <DocumentViewer
            fileType={fileType}
            source={{ uri: fileUrl, cache: true }}
            singlePage
            shouldHideRenderActivityIndicator
            style={styles.document}
          />
          {index === THUMBNAILS - 1 && attachments.length > THUMBNAILS && (
            <View style={styles.mask}>
              <MaxFontScale value={1.1}>
                <Text variant="smallBold" color="white" text={`+${attachments.length - THUMBNAILS}`} />
              </MaxFontScale>
            </View>
          )}
        </View>
      ))}
    </View>
  </BaseButton.TouchableOpacity>
);

const styles = StyleSheet.create({
  block: { gap: Theme.spacing(0.5) },
  thumbnails: { flexDirection: 'row', gap: Theme.spacing(0.5) },
  thumbnail: {
    width: 32,
    height: 52,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: Theme.palette.color.buff,
  },
  document: { flex: 1 },
  mask: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.palette.derivedColor.black(0.6),
  },
});
