import { files } from '../platform/files';

const mimeTypes: Readonly<Record<string, string>> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  heic: 'image/heic',
  heif: 'image/heif',
  mp4: 'video/mp4',
  m4v: 'video/x-m4v',
  mov: 'video/quicktime',
  webm: 'video/webm',
  '3gp': 'video/3gpp',
  pdf: 'application/pdf',
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  ppt: 'application/vnd.ms-powerpoint',
  pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  csv: 'text/csv',
  txt: 'text/plain',
};

/** What a parent can add as a file. */
const documentExtensions = ['pdf', 'doc', 'docx', 'xls', 'xlsx'];
const documentTypes = documentExtensions.flatMap(extension => mimeTypes[extension] ?? []);

type FileInfo = { fileName: string; mimeType: string; imageData: Blob };

/** A file that was picked in a browser has an address without a name. */
const nameInMemory = (type: string) => {
  const [extension] = Object.entries(mimeTypes).find(([, mimeType]) => mimeType === type) ?? [];
  return extension ? `file.${extension}` : 'file';
};

/** What an upload needs. Rejects when the file cannot be read, so that no empty one is sent in its place. */
const getFileInfo = async (uri: string): Promise<FileInfo> => {
  const imageData = await files.readFile(uri);
  const fileName = /^(blob|data):/.test(uri) ? nameInMemory(imageData.type) : uri.replace(/^.*[\\/]/s, '');
  const extension = getExtension(fileName).toLowerCase();

  return {
    fileName,
    mimeType: mimeTypes[extension] ?? (imageData.type || 'application/octet-stream'),
    imageData,
  };
};

/** What follows the last slash of an address, without its query. */
const getNameOfAddress = (url: string) => {
  const name = url.replace(/[?#].*$/s, '').replace(/^.*\//s, '');
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
};

/** As it is written; the whole name when it has no dot. */
const getExtension = (name: string) => name.replace(/^.*\./s, '');

const isDocument = (url: string) =>
  documentExtensions.includes(getExtension(getNameOfAddress(url)).toLowerCase());

const units = ['KB', 'MB', 'GB', 'TB'];

const formatSize = (kilobytes: number) => {
  let size = kilobytes;
  let unit = 0;
  while (size >= 1024 && unit < units.length - 1) {
    size = Math.round(size / 1024);
    unit++;
  }
  return `${size} ${units[unit]}`;
};

export const FileUtil = {
  documentTypes,
  getFileInfo,
  getImageInfo: getFileInfo,
  getNameOfAddress,
  getExtension,
  isDocument,
  formatSize,
};
