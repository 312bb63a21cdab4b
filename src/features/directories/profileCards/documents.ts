import { fileViewer } from '../../../platform/fileViewer';
import { DownloadService } from '../../../services';
import { FileUtil, GlobalSpinner } from '../../../utils';

/** The address of a copy that was just picked may tell nothing of the document. */
export const getStoredName = (url: string, filename: string) => {
  const name = FileUtil.getNameOfAddress(url);

  return name.includes('.') ? name : filename;
};

/** The spinner is gone before the viewer opens: iOS closes with a modal whatever was presented over it. */
export const openDocument = async (url: string, displayName: string) => {
  let copy: string | undefined = url;

  if (/^https?:/.test(url)) {
    await GlobalSpinner.wrap(async () => {
      copy = await DownloadService.getCopy(url, () => {});
    });
  }
  if (copy) await fileViewer.open(copy, displayName);
};
