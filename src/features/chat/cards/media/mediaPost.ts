import type { PhotoItem, VideoItem } from '../../../../store/model';
import { ChatItemType } from '../../../../types';
import { getPhotoDimensionsForPhotoCard } from '../../../../utils';

export type MediaPost = PhotoItem | VideoItem;

export const getServerUrl = (post: MediaPost) =>
  (post.type === ChatItemType.VIDEO ? post.file : post.photo) ?? undefined;

export const getDisplaySize = (post: MediaPost) => {
  const [width, height] =
    post.type === ChatItemType.VIDEO
      ? [post.videoWidth, post.videoHeight]
      : [post.photoWidth, post.photoHeight];

  return getPhotoDimensionsForPhotoCard(
    post.localPhotoWidth ?? width ?? 0,
    post.localPhotoHeight ?? height ?? 0,
  );
};
