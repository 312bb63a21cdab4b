import { downloads } from '../platform/downloads';
import { DownloadService } from './DownloadService';

const ignore = () => {};

afterEach(() => jest.restoreAllMocks());

it.each([
  ['https://media.example/a/Snack%20list.xlsx?signed=1/2', 'Snack list.xlsx'],
  ['https://media.example/..%2F..%2Fsecrets.db', '_.._secrets.db'],
  ['https://media.example/%2E%2E', 'file'],
  ['https://media.example/100%', '100_'],
  ['https://media.example/Men%C3%BC.doc', 'Menü.doc'],
  [`https://media.example/${'a'.repeat(300)}.docx`, `${'a'.repeat(55)}.docx`],
])('keeps %s under a name that is safe', async (url, name) => {
  const download = jest.spyOn(downloads, 'download').mockResolvedValue('copy');
  await DownloadService.getCopy(url, ignore);

  expect(download.mock.calls[0]?.[1]).toEqual({ folder: expect.stringMatching(/^\w+$/), name });
});

it('keeps equal names apart, keeps nothing of a broken download, and downloads once', async () => {
  const broken = new ReadableStream({
    start: stream => stream.enqueue(new Uint8Array(1)),
    pull: stream => stream.error(new Error('cut off')),
  });
  const request = jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValueOnce(new Response(broken))
    .mockImplementation(async () => new Response('rota', { headers: { 'content-length': '4' } }));
  const [one, other] = ['https://media.example/1/rota.xlsx', 'https://media.example/2/rota.xlsx'];
  const onProgress = jest.fn();
  const onProgressToo = jest.fn();

  await expect(DownloadService.getCopy(one, ignore)).rejects.toThrow('cut off');
  const [copy, meanwhile] = await Promise.all(
    [onProgress, onProgressToo].map(each => DownloadService.getCopy(one, each)),
  );

  expect(meanwhile).toBe(copy);
  for (const { mock } of [onProgress, onProgressToo]) expect(mock.calls).toEqual([[0], [100]]);
  expect(await DownloadService.getCopy(one, ignore)).toBe(copy);
  expect(await DownloadService.getCopy(other, ignore)).not.toBe(copy);
  expect(request).toHaveBeenCalledTimes(3);
});
