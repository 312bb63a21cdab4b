import { useParameterizedSelector } from '../../../store';
import { getReadByLabel } from './readByLabel';

export const useReadBy = (chatId: number | undefined, postId: number | string) => ({
  readByLabel: useParameterizedSelector(getReadByLabel, chatId, postId),
});
