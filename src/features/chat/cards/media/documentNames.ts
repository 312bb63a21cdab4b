import type { DocumentItem } from '../../../../store/model';
import { FileUtil } from '../../../../utils';

type Names = Pick<DocumentItem, 'fileUrl' | 'localFileName' | 'originalFilename'>;

/** The device's copy tells nothing: in a browser its address has no name. */
export const getDocumentNames = ({ fileUrl, localFileName, originalFilename }: Names) => {
  const storedName = fileUrl ? FileUtil.getNameOfAddress(fileUrl) : (localFileName ?? '');

  return {
    extension: FileUtil.getExtension(storedName),
    displayName: localFileName || originalFilename || storedName,
  };
};
