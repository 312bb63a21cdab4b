import type { Page } from '@playwright/test';

type PickedFile = { name: string; mimeType: string; buffer: Buffer };

/** A JPEG whose colour follows from its width. */
export const photo = async (page: Page, width = 400, height = 300): Promise<PickedFile> => {
  const address = await page.evaluate(
    size => {
      const canvas = Object.assign(document.createElement('canvas'), size);
      const context = canvas.getContext('2d')!;
      context.fillStyle = `hsl(${size.width * 47} 70% 60%)`;
      context.fillRect(0, 0, size.width, size.height);

      return canvas.toDataURL('image/jpeg');
    },
    { width, height },
  );

  return {
    name: `${width}.jpg`,
    mimeType: 'image/jpeg',
    buffer: Buffer.from(address.split(',')[1]!, 'base64'),
  };
};

/** 400, 401, … pixels wide, so that a post tells which of them it holds. */
export const photos = (page: Page, count: number) =>
  Promise.all(Array.from({ length: count }, (_, index) => photo(page, 400 + index)));

/** Presses a choice of the open photo picker, and answers the file chooser that stands in for the phone's. */
export const pick = async (page: Page, choice: string, files: PickedFile | PickedFile[]) => {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: choice }).click();
  await (await chooser).setFiles(files);
};
