import type { ComponentType, ReactNode } from 'react';
import { View } from 'react-native';

import { useMediaSource } from '../../hooks';
import type { PhotoItem } from '../../store/model';
import { ContextMenuItem, ContextMenuReactionsSurface } from '../ContextMenu';
import { PinchToZoom } from '../PinchToZoom';
import { useMediaMenu } from './useMediaMenu';

/** Shows a post above its menu. The chat knows how, and is handed down by the app. */
export type PostPreview = ComponentType<{ data: PhotoItem }>;

type Props = {
  photo: string;
  /** What a screen reader calls the page. */
  label: string;
  post?: PhotoItem;
  canDeleteImage?: boolean;
  chatId?: number;
  dismissImage: () => void;
  Preview: PostPreview;
};

type MenuProps = Omit<Props, 'photo' | 'label'> & { post: PhotoItem; children: ReactNode };

const WithMenu = ({ post, canDeleteImage, chatId, dismissImage, Preview, children }: MenuProps) => {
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

/** One page of the viewer. */
export const ExpandedPhoto = ({ photo, label, post, ...props }: Props) => {
  const { uri, fallBack } = useMediaSource(photo, post?.photo);
  const picture = (
    <View accessible accessibilityRole="image" accessibilityLabel={label}>
      <PinchToZoom imageSrc={uri} onError={fallBack} onRequestClose={props.dismissImage} />
    </View>
  );

  return post ? (
    <WithMenu {...props} post={post}>
      {picture}
    </WithMenu>
  ) : (
    picture
  );
};
