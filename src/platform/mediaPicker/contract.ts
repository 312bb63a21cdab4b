export type MediaKind = 'photo' | 'video';

/** A photo or video in a local file. */
export type Medium = {
  path: string;
  mime: string;
  /** In pixels, as the picture is seen. */
  width: number;
  height: number;
  /** In milliseconds; only of a video, and not of every one. */
  duration?: number | null;
};

export type CropOptions = {
  /** The result is a square of so many pixels; without it, the person draws any shape. */
  side?: number;
  /** The label of the button that confirms, where the system lets it be changed. */
  chooseText?: string;
};

/** Whatever the person can back out of then rejects with an error that `isCancellation` knows. */
export type MediaPicker = {
  /** Needs the permission "camera". */
  capture(kind: MediaKind, options: { useFrontCamera: boolean }): Promise<Medium>;
  /** Needs the permission "photoLibrary". Not every system keeps to `maxFiles`. */
  choose(kind: MediaKind, options: { multiple: boolean; maxFiles: number }): Promise<Medium[]>;
  /** One photo from the library, cut to a square. */
  chooseSquare(options: CropOptions & { side: number }): Promise<Medium>;
  crop(photo: Medium, options: CropOptions): Promise<Medium>;
  /** Only where `choose` hands photos over as they are stored. */
  compressPhoto?(photo: Medium): Promise<Medium>;
  compressVideo(video: Medium): Promise<Medium>;
  /** Removes the copies that it has made of all these. */
  clear(): Promise<void>;
  isCancellation(error: unknown): boolean;
};

export const JPEG_QUALITY = 0.8;
