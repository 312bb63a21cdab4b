import { readFileSync } from 'node:fs';
import { extname, join } from 'node:path';

import { sizeOf } from '../../pictures/sizeOf';
import { mediaAddress } from '../files';
import type { World } from '../world';

/** From the repository's root, where everything is started: the benches run a bundled copy of this file. */
const filesFolder = 'backend/src/world/sample/files';

const types: Record<string, string> = {
  '.docx': 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  '.html': 'text/html; charset=utf-8',
  '.jpg': 'image/jpeg',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
  '.xlsx': 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
};

/** Stores one of the files in `files/` as if it had been uploaded into that media folder. */
export const addSampleFile = (world: World, folder: string, name: string) => {
  const bytes = readFileSync(join(filesFolder, name));
  const size = sizeOf(bytes);
  world.files.set(`${folder}/${name}`, {
    type: types[extname(name)] ?? 'application/octet-stream',
    bytes,
    isOwn: extname(name) === '.html',
    ...size,
  });

  return { url: mediaAddress(`${folder}/${name}`), ...size };
};
