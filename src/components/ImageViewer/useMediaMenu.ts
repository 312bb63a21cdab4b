import { Platform } from 'react-native';

import { useAppDispatch, useAppSelector, useSaving } from '../../store';
import { ImageCachingAction, showInfo } from '../../store/actions';
import type { PhotoItem, VideoItem } from '../../store/model';
import { select } from '../../store/selectors';
import { ChatItemType } from '../../types';
import { copyPhoto } from '../../utils';
import type { ContextMenuEntry } from '../ContextMenu';
import { Dialogs } from '../Dialogs';
import { useOpenOverlay } from '../Overlays';

type Deletion = { canDelete?: boolean; chatId?: number; onDelete?: () => void };

/** The long-press menu of a photo or video that the backend has, in a chat and in the viewer. */
export const useMediaMenu = (post: PhotoItem | VideoItem, deletion: Deletion): ContextMenuEntry[] => {
  const dispatch = useAppDispatch();
  const selfId = useAppSelector(select.selfUser.id);
  const { save, saveUnderSpinner } = useSaving();
  const openOverlay = useOpenOverlay();
  const { canDelete, chatId = post.chatId ?? 0, onDelete } = deletion;
  const isVideo = post.type === ChatItemType.VIDEO;
  // Never the device's copy, which may be gone.
  const url = (isVideo ? post.file : post.photo) ?? '';
  const groupChatPostId = Number(post.id);

  const saveToAlbum: ContextMenuEntry = {
    key: 'save',
    text: 'Save',
    onPress: () =>
      save(() => dispatch(ImageCachingAction.savePhotoToCameraRoll(url, isVideo ? 'video' : 'photo'))),
  };
  const copy: ContextMenuEntry = {
    key: 'copy',
    text: 'Copy',
    onPress: async () => {
      if (await saveUnderSpinner(() => copyPhoto(url))) dispatch(showInfo('Copied to clipboard'));
    },
  };
  const report: ContextMenuEntry = {
    key: 'report-post',
    text: 'Report...',
    onPress: () => openOverlay(Dialogs.ReportPost, { groupChatPostId }),
  };
  const remove: ContextMenuEntry = {
    key: 'delete',
    text: 'Delete',
    onPress: () => openOverlay(Dialogs.DeletePost, { groupChatId: chatId, groupChatPostId, onDelete }),
  };

  return [
    saveToAlbum,
    ...(Platform.OS === 'ios' && !isVideo ? [copy] : []),
    ...(post.sender?.id === selfId || post.extraData.byAdmin ? [] : [report]),
    ...(canDelete ? [remove] : []),
  ];
};
