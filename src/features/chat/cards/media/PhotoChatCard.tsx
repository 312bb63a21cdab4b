import { Image } from 'expo-image';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  ContextMenuItem,
  ContextMenuReactionsSurface,
  ExpandableImageView,
  Text,
  useMediaMenu,
  Video,
} from '../../../../components';
import { logError } from '../../../../errors';
import { imageCache } from '../../../../platform/imageCache';
import { useAppDispatch, useAppSelector } from '../../../../store';
import { isPendingItem } from '../../../../store/model';
import { select } from '../../../../store/selectors';
import { Theme } from '../../../../theme';
import { ChatItemType } from '../../../../types';
import { UrlUtil } from '../../../../utils';
import { sendAgain } from '../../sendMedia';
import { PostReactions } from '../PostReactions';
import { ReadByLabel } from '../ReadByLabel';
import { ContextMenuPhotoChatCardPreview } from './ContextMenuPhotoChatCardPreview';
import { MediaCard } from './MediaCard';
import { BusyOverlay, RetryOverlay } from './MediaOverlays';
import { getDisplaySize, type MediaPost } from './mediaPost';
import { mediaStyles } from './mediaStyles';
import { useMediaLoad } from './useMediaLoad';

type Props = { data: MediaPost };

/** The menu around the photo takes the long press. */
const leaveToMenu = () => {};

const Media = ({ data }: Props) => {
  const { id, chatId = 0, sender, failedToSend, emojiReactions } = data;
  const dispatch = useAppDispatch();
  const selfId = useAppSelector(select.selfUser.id);
  const items = useMediaMenu(data, { canDelete: sender?.id === selfId });
  const { uri, state, attempt, onLoad, onError, retry } = useMediaLoad(data);
  const isPending = isPendingItem(data);
  const size = getDisplaySize(data);

  if (!uri) return null;
  if (state === 'deleted') {
    return (
      <View style={[mediaStyles.box, mediaStyles.framed, mediaStyles.centred, styles.notice]}>
        <Text variant="smallMedium" color="lightBrown">
          This photo has been deleted
        </Text>
      </View>
    );
  }

  const overlay = () => {
    if (failedToSend) {
      return <RetryOverlay label="Send again" onPress={() => dispatch(sendAgain(chatId, Number(id)))} />;
    }
    if (isPending || state === 'loading') return <BusyOverlay />;

    return state === 'failed' && <RetryOverlay label="Load again" onPress={retry} />;
  };

  return (
    <ContextMenuItem
      // Nothing can be done before the backend knows the post.
      disabled={isPending}
      items={items}
      author={sender?.familyName}
      blurredViewComponent={
        <>
          <ContextMenuReactionsSurface reactions={emojiReactions} groupChatId={chatId} postId={Number(id)} />
          <ContextMenuPhotoChatCardPreview data={data} />
        </>
      }
    >
      <View style={[mediaStyles.box, size]}>
        {data.type === ChatItemType.VIDEO ? (
          <Video
            key={attempt}
            videoSource={{ uri }}
            videoDimensions={size}
            handleLoad={onLoad}
            handleLoadError={onError}
            hidePlayButton={isPending}
          />
        ) : (
          <ExpandableImageView imageUri={uri} handleLongPress={leaveToMenu} style={StyleSheet.absoluteFill}>
            <Image
              key={attempt}
              accessibilityLabel=""
              source={uri}
              priority="high"
              draggable={false}
              onLoad={onLoad}
              onError={onError}
              style={StyleSheet.absoluteFill}
            />
          </ExpandableImageView>
        )}
        {overlay()}
      </View>
    </ContextMenuItem>
  );
};

/** A post of one photo or video. */
export const PhotoChatCard = ({ data }: Props) => {
  const { id, chatId = 0, emojiReactions = [], extraData } = data;
  const dispatch = useAppDispatch();
  const photo = data.type === ChatItemType.PHOTO ? data.photo : undefined;

  // Also while the device's copy shows, so that the photo is at hand once that is gone.
  useEffect(() => {
    if (!photo || !UrlUtil.isValidImageUrl(photo)) return;
    imageCache.prefetch([photo]).catch((error: unknown) => dispatch(logError(error)));
  }, [dispatch, photo]);

  return (
    <MediaCard post={data} isFramed={extraData.byAdmin}>
      <Media data={data} />
      {!isPendingItem(data) && (
        <>
          <ReadByLabel chatId={chatId} postId={id} />
          <PostReactions reactions={emojiReactions} groupChatId={chatId} postId={Number(id)} />
        </>
      )}
    </MediaCard>
  );
};

const styles = StyleSheet.create({ notice: { padding: Theme.spacing(3) } });
