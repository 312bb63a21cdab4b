type Size = { width: number; height: number };

const pngSize = (bytes: Buffer): Size => ({ width: bytes.readUInt32BE(16), height: bytes.readUInt32BE(20) });

/** Walks the segments up to the first frame header. */
const jpegSize = (bytes: Buffer): Size | undefined => {
  let at = 2;
  while (at + 9 < bytes.length && bytes[at] === 0xff) {
    const marker = bytes[at + 1]!;
    const isFrame = marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker);
    if (isFrame) return { width: bytes.readUInt16BE(at + 7), height: bytes.readUInt16BE(at + 5) };
    at += 2 + bytes.readUInt16BE(at + 2);
  }
  return undefined;
};

/** From the header of the first track that has a picture, turned as it is shown. */
const mp4Size = (bytes: Buffer): Size | undefined => {
  for (let at = bytes.indexOf('tkhd', 4); at > 0; at = bytes.indexOf('tkhd', at + 4)) {
    const length = bytes.readUInt32BE(at - 4);
    const end = at - 4 + length;
    if (length < 92 || end > bytes.length) continue;
    // The header ends with a matrix of nine numbers, the width and the height.
    const [width, height] = [bytes.readUInt16BE(end - 8), bytes.readUInt16BE(end - 4)];
    const isTurned = bytes.readInt32BE(end - 44) === 0;
    if (width && height) return isTurned ? { width: height, height: width } : { width, height };
  }
  return undefined;
};

/** The size of a PNG or JPEG picture or an MP4 video; nothing for any other file. */
export const sizeOf = (bytes: Buffer): Size | undefined => {
  if (bytes.length > 24 && bytes.readUInt32BE(0) === 0x89504e47) return pngSize(bytes);
  if (bytes.length > 4 && bytes.readUInt16BE(0) === 0xffd8) return jpegSize(bytes);
  if (bytes.toString('latin1', 4, 8) === 'ftyp') return mp4Size(bytes);
  return undefined;
};
