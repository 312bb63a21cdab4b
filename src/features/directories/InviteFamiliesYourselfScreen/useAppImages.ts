import { useEffect, useRef, useState, type RefObject } from 'react';

import { photoAlbum } from '../../../platform/photoAlbum';
import { PermissionService } from '../../../services';
import { useAppDispatch, useSaving } from '../../../store';
import { reportQuietly, showAlert } from '../../../store/actions';
import { toastMs } from '../../../utils';
import type { ShotHandle } from '../ScreenShot';

const ALBUM = 'Tandrel';

const usePreview = (shot: RefObject<ShotHandle | null>) => {
  const dispatch = useAppDispatch();
  const [picture, setPicture] = useState<string>();

  useEffect(() => {
    let isOpen = true;
    shot.current?.capture().then(setPicture, error => (isOpen ? reportQuietly(dispatch)(error) : undefined));

    return () => {
      isOpen = false;
    };
  }, [dispatch, shot]);

  return picture;
};

/** The pictures of the grid and the feed that an invitation can take along. */
export const useAppImages = () => {
  const dispatch = useAppDispatch();
  const gridShot = useRef<ShotHandle>(null);
  const feedShot = useRef<ShotHandle>(null);
  const saving = useRef<Promise<boolean>>(undefined);
  const { saveUnderSpinner } = useSaving(() => 'Failed to save screenshots. Please try again');
  const previews = { grid: usePreview(gridShot), feed: usePreview(feedShot) };

  const save = async () => {
    const [feed, grid] = await Promise.all([feedShot.current?.capture(), gridShot.current?.capture()]);
    if (!feed || !grid) return false;

    const { isGranted } = await PermissionService.requestPhotoLibraryPermission();
    if (!isGranted) throw new Error('No access to the photo album');
    await photoAlbum.save(feed, 'photo', ALBUM);
    await photoAlbum.save(grid, 'photo', ALBUM);

    const message = 'Screenshots saved. Be sure to include them in your invite!';
    dispatch(showAlert({ type: 'info', duration: toastMs.long, message }));

    return true;
  };

  /**
   * Resolves with whether the pictures are in the album, and never rejects: the invitation goes on without them. A
   * second press waits for the first one's saving.
   */
  const saveScreenshots = () => {
    let areSaved = false;
    saving.current ??= saveUnderSpinner(async () => (areSaved = await save()))
      .then(() => areSaved)
      .finally(() => (saving.current = undefined));

    return saving.current;
  };

  return { gridShot, feedShot, previews, saveScreenshots };
};
