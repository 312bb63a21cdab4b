import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { ExpandableImageView, Text } from '../../../../components';
import { useMediaSource } from '../../../../hooks';
import { useAppSelector } from '../../../../store';
import type { MultiPhotoItem, PhotoItem } from '../../../../store/model';
import { select } from '../../../../store/selectors';
import { Theme } from '../../../../theme';
import { ReactionsRow, usePostReaction } from '../../Reactions';
import { ReadByLabel } from '../ReadByLabel';
import { MediaCard } from './MediaCard';
import { BusyOverlay } from './MediaOverlays';
import { mediaStyles } from './mediaStyles';

const CELLS = 4;
const GAP = 10;
/** What the sender's face and the margins take of the screen's width. */
const BESIDE = Theme.spacing(13.15);

type CellProps = { post: PhotoItem; index: number; posts: readonly PhotoItem[] };

const Cell = ({ post, index, posts }: CellProps) => {
  const selfId = useAppSelector(select.selfUser.id);
  const { uri, fallBack } = useMediaSource(post.localPhoto, post.photo);
  const [isLoaded, setIsLoaded] = useState(false);
  const side = (useWindowDimensions().width - BESIDE) / 2;
  const hiddenCount = index === CELLS - 1 ? posts.length - CELLS : 0;

  return (
    <ExpandableImageView
      accessibilityLabel={`View photo ${index + 1} of ${posts.length}`}
      posts={posts}
      imageUri={posts.map(({ localPhoto, photo }) => localPhoto ?? photo ?? '')}
      imageIndex={index}
      canDeleteImage={post.sender?.id === selfId}
      chatId={post.chatId}
      style={[mediaStyles.box, { width: side, height: side }]}
    >
      <Image
        accessibilityLabel=""
        source={uri}
        priority="high"
        draggable={false}
        onLoad={() => setIsLoaded(true)}
        onError={fallBack}
        style={StyleSheet.absoluteFill}
      />
      {!isLoaded && <BusyOverlay />}
      {isLoaded && hiddenCount > 0 && (
        <View style={[styles.more, mediaStyles.centred]}>
          <Text weight="Bold" color="lightOrange" style={styles.count}>{`+${hiddenCount}`}</Text>
        </View>
      )}
    </ExpandableImageView>
  );
};

/** Photos that one family posted in quick succession. Their menus are in the viewer. */
export const MultiPhotoChatCard = ({ data: { posts } }: { data: MultiPhotoItem }) => {
  const [first] = posts;
  const last = posts.at(-1);
  const chatId = first?.chatId ?? 0;
  const reactions = posts.flatMap(({ emojiReactions = [] }) => emojiReactions);
  const { openReactionSheet } = usePostReaction(
    chatId,
    posts.map(({ id, photo }) => ({ id: Number(id), photo })),
  );
  if (!first || !last) return null;

  const cells = posts
    .slice(0, CELLS)
    .map((post, index) => <Cell key={post.id} {...{ post, index, posts }} />);

  return (
    <MediaCard post={first}>
      <View style={styles.grid}>
        <View style={styles.row}>{cells.slice(0, 2)}</View>
        {cells.length > 2 && <View style={styles.row}>{cells.slice(2)}</View>}
      </View>
      <ReadByLabel chatId={chatId} postId={last.id} />
      {reactions.length > 0 && <ReactionsRow reactions={reactions} onPress={openReactionSheet} />}
    </MediaCard>
  );
};

const styles = StyleSheet.create({
  grid: { gap: GAP },
  row: { flexDirection: 'row', gap: GAP },
  more: { ...StyleSheet.absoluteFill, backgroundColor: Theme.palette.derivedColor.black(0.5) },
  count: { fontSize: 32, lineHeight: 40 },
});
