import type { DownloadPlace, Downloads } from './contract';

/** The page keeps its downloads as blobs. */
const kept = new Map<string, string>();

const pathOf = ({ folder, name }: DownloadPlace) => `${folder}/${name}`;

export const downloads: Downloads = {
  find: async place => kept.get(pathOf(place)),

  download: async (url, place, onProgress) => {
    const { ok, status, headers, body } = await fetch(url);
    if (!ok || !body) throw new Error(`The download failed with status ${status}`);

    const total = Number(headers.get('content-length')) || undefined;
    let written = 0;
    const counter = new TransformStream<Uint8Array, Uint8Array>({
      transform: (chunk, controller) => {
        written += chunk.length;
        onProgress({ written, total });
        controller.enqueue(chunk);
      },
    });
    const uri = URL.createObjectURL(await new Response(body.pipeThrough(counter), { headers }).blob());
    kept.set(pathOf(place), uri);

    return uri;
  },

  clear: async () => {
    kept.forEach(uri => URL.revokeObjectURL(uri));
    kept.clear();
  },
};
