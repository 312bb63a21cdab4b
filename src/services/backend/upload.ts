import { AxiosError, isCancel } from 'axios';

import { FileUtil } from '../../utils';
import { BackendInstance, REQUEST_TIMEOUT_MS } from './client';

/**
 * Sends a local file as it is and answers its stored name. A long video on a slow
 * line may take minutes: the time-out counts only while nothing moves.
 */
export const upload = async (method: 'post' | 'patch', url: string, localPath: string): Promise<string> => {
  const { fileName, mimeType, imageData } = await FileUtil.getFileInfo(localPath);
  const standstill = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;

  const waitForNextMove = () => {
    clearTimeout(timer);
    timer = setTimeout(() => standstill.abort(), REQUEST_TIMEOUT_MS);
  };

  waitForNextMove();

  try {
    const { data } = await BackendInstance.request<string>({
      method,
      url,
      data: imageData,
      headers: { 'Content-Disposition': `attachment; filename=${fileName}`, 'Content-Type': mimeType },
      transformRequest: bytes => bytes,
      timeout: 0,
      signal: standstill.signal,
      onUploadProgress: waitForNextMove,
      'axios-retry': { onRetry: waitForNextMove },
    });

    return data;
  } catch (error) {
    if (isCancel(error) && standstill.signal.aborted) {
      const { config, request } = error as AxiosError;

      throw new AxiosError(
        `timeout of ${REQUEST_TIMEOUT_MS}ms exceeded`,
        AxiosError.ECONNABORTED,
        config,
        request,
      );
    }

    throw error;
  } finally {
    clearTimeout(timer);
  }
};
