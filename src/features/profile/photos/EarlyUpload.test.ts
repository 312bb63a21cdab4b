import { EUploadToDirectory } from '../../../constants';
import { imageEditor } from '../../../platform/imageEditor';
import { BackendService } from '../../../services';
import { CommonUtil } from '../../../utils';
import { EarlyUpload } from './EarlyUpload';

const setUp = () => ({
  fit: jest.spyOn(imageEditor, 'fit').mockImplementation(async (uri, side) => `${uri}@${side}`),
  upload: jest.spyOn(BackendService, 'uploadPhoto').mockImplementation(async uri => `stored ${uri}`),
  pick: () => new EarlyUpload('cat', EUploadToDirectory.FAMILY_MEMBER),
});

afterEach(() => jest.restoreAllMocks());

it('sends the resized photo once, whether a save comes during or after the upload', async () => {
  const { upload, pick } = setUp();
  const early = pick();

  expect([await early.fileName(), await early.fileName()]).toEqual(['stored cat@960', 'stored cat@960']);
  expect(upload).toHaveBeenCalledTimes(1);
});

it.each(['fit', 'upload'] as const)('sends the photo as picked after a failed %s', async step => {
  const steps = setUp();
  steps[step].mockRejectedValueOnce(new Error('failed'));
  const early = steps.pick();
  await CommonUtil.sleep(0);

  expect(await early.fileName()).toBe('stored cat');
});

it('fails the save that was waiting for it, and not the next one', async () => {
  const { upload, pick } = setUp();
  upload.mockRejectedValueOnce(new Error('lost'));
  const early = pick();

  await expect(early.fileName()).rejects.toThrow('lost');
  expect(await early.fileName()).toBe('stored cat');
});
