/*
 * Checks how a file gets its name and type and how sizes are written, with a mocked `readFile`
 * that supplies the blob or the failure.
 */
import { files } from '../platform/files';
import { FileUtil } from './FileUtil';

// Jest hoists this call above the imports, so `FileUtil` receives the mock too.
jest.mock('../platform/files', () => ({ files: { readFile: jest.fn() } }));
const readFile = jest.mocked(files.readFile);

it.each([
  ['file:///cache/My%20Photo.JPG', '', 'My%20Photo.JPG', 'image/jpeg'],
  ['C:\\docs\\list.pdf', '', 'list.pdf', 'application/pdf'],
  ['/cache/notes.odt', 'application/x-odt', 'notes.odt', 'application/x-odt'],
  ['/cache/unknown', '', 'unknown', 'application/octet-stream'],
  ['data:image/png;base64,ab/cd', 'image/png', 'file.png', 'image/png'],
])('names and types %s', async (uri, type, fileName, mimeType) => {
  const imageData = new Blob(['x'], { type });
  readFile.mockResolvedValue(imageData);

  await expect(FileUtil.getFileInfo(uri)).resolves.toEqual({ fileName, mimeType, imageData });
});

it('rejects when the file cannot be read', async () => {
  readFile.mockRejectedValue(new Error('gone'));
  await expect(FileUtil.getFileInfo('/a.jpg')).rejects.toThrow('gone');
});

it('writes sizes in the greatest fitting unit', () => {
  // 1536 / 1024 is 1.5 and rounds to 2. The last size stays at 1024 because no unit follows TB.
  expect([500, 1536, 1024 ** 2, 1024 ** 4].map(FileUtil.formatSize)).toEqual([
    '500 KB',
    '2 MB',
    '1 GB',
    '1024 TB',
  ]);
});
