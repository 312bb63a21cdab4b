import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Video } from '../../../../components';
import { DeviceConstants } from '../../../../constants';
import { Theme } from '../../../../theme';
import { ChatItemType } from '../../../../types';
import { getSendingMember } from '../getSendingMember';
import { SenderLine } from '../SenderLine';
import { getDisplaySize, getServerUrl, type MediaPost } from './mediaPost';
import { mediaStyles } from './mediaStyles';

/** What the reactions, the menu and their margins leave. */
const MAX_HEIGHT = DeviceConstants.SCREEN_HEIGHT - Theme.spacing(44);

/** A photo or video at a glance, above its menu. */
export const ContextMenuPhotoChatCardPreview = ({ data }: { data: MediaPost }) => {
  const uri = getServerUrl(data);
  const { width, height } = getDisplaySize(data);
  const scale = Math.min(1, MAX_HEIGHT / height);
  const size = { width: width * scale, height: height * scale };

  return (
    <View pointerEvents="none" style={styles.box}>
      <SenderLine sender={data.sender} familyMember={getSendingMember(data)} sentAt={data.sentAt} />
      <View style={[mediaStyles.box, styles.media, size]}>
        {data.type === ChatItemType.VIDEO && uri ? (
          <Video videoSource={{ uri }} videoDimensions={size} hidePlayButton />
        ) : (
          <Image accessibilityLabel="" source={uri} style={StyleSheet.absoluteFill} />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    gap: Theme.spacing(0.75),
    padding: Theme.spacing(1.25),
    borderRadius: Theme.spacing(1.25),
    backgroundColor: Theme.palette.color.lightBuff,
  },
  media: { alignSelf: 'center' },
});
