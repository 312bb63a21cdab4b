import { JPEG_QUALITY, type MediaKind, type MediaPicker, type Medium } from './contract';

class Cancellation extends Error {}

const accepted: Record<MediaKind, string> = { photo: 'image/*', video: 'video/*' };

const chooseFiles = (kind: MediaKind, multiple = false) =>
  new Promise<[File, ...File[]]>((resolve, reject) => {
    const input = Object.assign(document.createElement('input'), {
      type: 'file',
      accept: accepted[kind],
      multiple,
      hidden: true,
    });
    const finish = () => {
      const [first, ...others] = Array.from(input.files ?? []);
      input.remove();
      if (first) resolve([first, ...others]);
      else reject(new Cancellation('No file was chosen'));
    };

    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    // A field outside the page may be collected while its chooser is open.
    document.body.append(input);
    input.click();
  });

const loadPhoto = async (path: string) => {
  const image = Object.assign(new Image(), { src: path });
  await image.decode();

  return image;
};

const measurePhoto = async (path: string) => {
  const { naturalWidth: width, naturalHeight: height } = await loadPhoto(path);

  return { width, height };
};

const measureVideo = (path: string) =>
  new Promise<Omit<Medium, 'path' | 'mime'>>((resolve, reject) => {
    const video = Object.assign(document.createElement('video'), { preload: 'metadata', src: path });

    video.onloadedmetadata = () =>
      resolve({
        width: video.videoWidth,
        height: video.videoHeight,
        duration: Number.isFinite(video.duration) ? Math.round(video.duration * 1000) : null,
      });
    video.onerror = () => reject(new Error('The video cannot be read'));
  });

const toMedium = async (file: Blob): Promise<Medium> => {
  const path = URL.createObjectURL(file);
  const measure = file.type.startsWith('video') ? measureVideo : measurePhoto;

  return { path, mime: file.type, ...(await measure(path)) };
};

const chooseOne = async (kind: MediaKind) => toMedium((await chooseFiles(kind))[0]);

const middleSquare = async ({ path, width, height }: Medium, side: number) => {
  const canvas = new OffscreenCanvas(side, side);
  const shortest = Math.min(width, height);
  const [x, y] = [(width - shortest) / 2, (height - shortest) / 2];
  canvas.getContext('2d')?.drawImage(await loadPhoto(path), x, y, shortest, shortest, 0, 0, side, side);

  return toMedium(await canvas.convertToBlob({ type: 'image/jpeg', quality: JPEG_QUALITY }));
};

/** The file chooser stands in for camera and library alike; there is neither cropper nor compressor. */
export const mediaPicker: MediaPicker = {
  capture: chooseOne,
  choose: async (kind, { multiple }) => Promise.all((await chooseFiles(kind, multiple)).map(toMedium)),
  chooseSquare: async ({ side }) => middleSquare(await chooseOne('photo'), side),
  crop: async (photo, { side }) => (side ? middleSquare(photo, side) : photo),
  compressVideo: async video => video,
  clear: async () => {},
  isCancellation: error => error instanceof Cancellation,
};
