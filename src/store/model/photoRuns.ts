import { ChatItemType } from '../../types';
import { ArrayUtil } from '../../utils';
import {
  isPendingItem,
  PENDING_LEAD_MS,
  type ChatItem,
  type MultiPhotoItem,
  type PhotoItem,
} from './chatItems';

const RUN_LENGTH_SECONDS = 30;

const takenAt = (photo: PhotoItem) => Date.parse(photo.sentAt) - (isPendingItem(photo) ? PENDING_LEAD_MS : 0);

/** By its first photo, so that a run is drawn anew only when it has changed. */
const runs = new WeakMap<PhotoItem, MultiPhotoItem>();

const closeRun = (posts: PhotoItem[]): ChatItem[] => {
  const [first] = posts;
  if (!first || posts.length === 1 || posts.some(isPendingItem)) return posts;

  const known = runs.get(first);
  if (known && ArrayUtil.isSame(known.posts, posts)) return [known];

  const id = posts.map(photo => photo.id).join();
  const run: MultiPhotoItem = {
    id,
    key: `multi-photo-${id}`,
    type: ChatItemType.MULTI_PHOTO,
    sentAt: first.sentAt,
    posts,
  };
  runs.set(first, run);

  return [run];
};

/** Puts the photos that one family sent within half a minute into one entry. */
export const groupConsecutivePhotoPostsFromSameUser = (items: readonly ChatItem[]): ChatItem[] => {
  const grouped: ChatItem[] = [];
  let run: PhotoItem[] = [];

  const belongsToRun = (photo: PhotoItem) => {
    const [first] = run;
    if (!first?.sender || first.sender.id !== photo.sender?.id) return false;
    return Math.trunc((takenAt(photo) - takenAt(first)) / 1000) <= RUN_LENGTH_SECONDS;
  };

  for (const item of items) {
    const isPhoto = item.type === ChatItemType.PHOTO;
    if (run.length > 0 && !(isPhoto && belongsToRun(item))) {
      grouped.push(...closeRun(run));
      run = [];
    }
    if (isPhoto) run.push(item);
    else grouped.push(item);
  }

  return grouped.concat(closeRun(run));
};
