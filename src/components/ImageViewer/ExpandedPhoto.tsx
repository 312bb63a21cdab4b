import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useMediaSource } from '../../hooks';
import { getCardComponent } from '../../routing';
import type { PhotoItem } from '../../store/model';
import { ContextMenuItem, ContextMenuReactionsSurface } from '../ContextMenu';
import { PinchToZoom } from '../PinchToZoom';
import { useExpandableImage } from './ExpandableImageContext';
import { useMediaMenu } from './useMediaMenu';

const Preview = getCardComponent('PhotoPreview');

const WithMenu = ({ post, children }: { post: PhotoItem; children: ReactNode }) => {
  const { canDeleteImage, chatId, dismissImage } = useExpandableImage();
  const items = useMediaMenu(post, { canDelete: canDeleteImage, chatId, onDelete: dismissImage });

  return (
    <ContextMenuItem
      items={items}
      author={post.sender?.familyName}
      blurredViewComponent={
        <>
          <ContextMenuReactionsSurface
            reactions={post.emojiReactions}
            groupChatId={post.chatId ?? 0}
            postId={Number(post.id)}
          />
          <Preview data={post} />
        </>
      }
    >
      {children}
    </ContextMenuItem>
  );
};

type Props = {
  photo: string;
  /** What a screen reader calls the page. */
  label: string;
  post?: PhotoItem;
};

/** One page of the viewer. */
export const ExpandedPhoto = ({ photo, label, post }: Props) => {
  const { dismissImage } = useExpandableImage();
  const { uri, fallBack } = useMediaSource(photo, post?.photo);
  const picture = (
    <View accessible accessibilityRole="image" accessibilityLabel={label}>
      <PinchToZoom imageSrc={uri} onError={fallBack} onRequestClose={dismissImage} />
    </View>
  );

  return post ? <WithMenu post={post}>{picture}</WithMenu> : picture;
};
