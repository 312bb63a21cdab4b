import { downloads, type DownloadPlace } from '../platform/downloads';
import { FileUtil } from '../utils';

/** File systems take 255 bytes, and a character may need four. */
const LONGEST_NAME = 60;

/** FNV-1a of 64 bits: an address can be longer than a folder's name may be. */
const digest = (text: string) => {
  let hash = 0xcbf29ce484222325n;
  for (let index = 0; index < text.length; index += 1) {
    hash = BigInt.asUintN(64, (hash ^ BigInt(text.charCodeAt(index))) * 0x100000001b3n);
  }

  return hash.toString(16);
};

/** The end stays, as Android tells a file's type by it. */
const clean = (name: string) =>
  [...name.replace(/[^\w. \u00a0-\uffff-]+/g, '_')]
    .slice(-LONGEST_NAME)
    .join('')
    .replace(/^[. ]+/, '') || 'file';

/** Files of one name from different addresses must not open each other. */
const placeOf = (url: string): DownloadPlace => ({
  folder: digest(url),
  name: clean(FileUtil.getNameOfAddress(url)),
});

type OnProgress = (percent: number) => void;

const findOrFetch = async (url: string, onProgress: OnProgress) => {
  const place = placeOf(url);
  const kept = await downloads.find(place).catch(() => undefined);
  if (kept) return kept;

  onProgress(0);
  return downloads.download(url, place, ({ written, total }) => {
    if (total) onProgress(Math.min(100, (written / total) * 100));
  });
};

type Download = { copy: Promise<string>; percent?: number; listeners: Set<OnProgress> };

/** By the address. */
const running = new Map<string, Download>();

const begin = (url: string) => {
  const listeners = new Set<OnProgress>();
  const copy = findOrFetch(url, percent => {
    download.percent = percent;
    listeners.forEach(tell => tell(percent));
  }).finally(() => running.delete(url));
  const download: Download = { copy, listeners };
  running.set(url, download);

  return download;
};

/** Files that the app downloads once and keeps. */
export const DownloadService = {
  /** Whether the server says that it has no such file; false also when it cannot be asked. */
  isGone: (url: string) =>
    fetch(url, { method: 'HEAD' }).then(
      ({ status }) => status === 404,
      () => false,
    ),

  /**
   * Resolves with the address of the device's copy; whoever asks while that is on its way joins the download.
   * It reports 0 percent at its start, and stays there when the server does not tell the size.
   */
  getCopy: (url: string, onProgress: OnProgress): Promise<string> => {
    const { copy, percent, listeners } = running.get(url) ?? begin(url);
    listeners.add(onProgress);
    if (percent !== undefined) onProgress(percent);

    return copy;
  },
};
