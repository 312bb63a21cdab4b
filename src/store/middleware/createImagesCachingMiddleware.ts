import { isAnyOf, type Middleware } from '@reduxjs/toolkit';

import { imageCache } from '../../platform/imageCache';
import { FileUtil, UrlUtil } from '../../utils';
import { friendSlice, userSlice } from '../slices';

const bringsPictures = isAnyOf(
  userSlice.actions.fetchFamilyMembers,
  userSlice.actions.addOrUpdateFamilyMember,
  userSlice.actions.updateLocalUser,
  friendSlice.actions.fetchAllFriends,
  friendSlice.actions.updateFriend,
);

const collectImageUrls = (value: unknown, found: string[] = []): string[] => {
  if (typeof value === 'string') {
    // Documents lie in the same bucket, can be of any size, and are fetched when they are opened.
    if (UrlUtil.isValidImageUrl(value) && !FileUtil.isDocument(value)) found.push(value);
  } else if (typeof value === 'object' && value !== null) {
    for (const field of Object.values(value)) collectImageUrls(field, found);
  }

  return found;
};

const prefetchImages = async (brought: unknown) => {
  try {
    await imageCache.prefetch(collectImageUrls(brought));
  } catch (error) {
    console.warn('Unable to load pictures ahead', error);
  }
};

/** Loads the pictures of families before anybody looks at them. */
export const createImagesCachingMiddleware = (): Middleware => () => next => action => {
  // The screens come first: to search a whole community takes longer than to merge it.
  if (bringsPictures(action)) setTimeout(prefetchImages, 0, action.payload);

  return next(action);
};
