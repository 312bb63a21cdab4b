import { AxiosError, isCancel } from 'axios';

import { ERROR_CODES } from '../../constants';
import { CorvaneError } from '../../errors';
import { FileUtil } from '../../utils';
import { BackendInstance, connection, REQUEST_TIMEOUT_MS } from './client';

/**
 * Android has five requests to one host under way at a time. A file that waited there would count as standing
 * still, all other requests would wait behind the files, and thirty photos would not fit into the memory.
 */
const MOST_AT_A_TIME = 3;

/** A timer that fires so late was held still with the app, and tells nothing of the file. */
const LATE_MS = 1000;

let underWay = 0;
const waiting: (() => void)[] = [];

const takeTurn = async () => {
  if (underWay < MOST_AT_A_TIME) underWay += 1;
  else await new Promise<void>(resolve => waiting.push(resolve));
};

const passTurnOn = () => {
  const next = waiting.shift();
  if (next) next();
  else underWay -= 1;
};

const send = async (method: 'post' | 'patch', url: string, localPath: string): Promise<string> => {
  const { fileName, mimeType, imageData } = await FileUtil.getFileInfo(localPath);
  const standstill = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;

  const waitForNextMove = () => {
    clearTimeout(timer);
    const due = Date.now() + REQUEST_TIMEOUT_MS;
    timer = setTimeout(() => {
      if (Date.now() > due + LATE_MS) waitForNextMove();
      else standstill.abort();
    }, REQUEST_TIMEOUT_MS);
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

/**
 * Sends a local file as it is and answers its stored name. A long video on a slow
 * line may take minutes: the time-out counts only while nothing moves.
 */
export const upload: typeof send = async (...file) => {
  const token = connection.getAccessToken();
  await takeTurn();

  try {
    // Nothing of a family that has signed out meanwhile may go out in the name of the next one.
    if (connection.getAccessToken() !== token) throw new CorvaneError(ERROR_CODES.MISMATCHED_TOKEN);

    return await send(...file);
  } finally {
    passTurnOn();
  }
};
