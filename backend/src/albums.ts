/** The page with a chat's photos, open to whoever was given its address. */
import type { FastifyInstance } from 'fastify';

import { render } from './pages';
import { notFound } from './refusal';
import type { World } from './world/world';

const asText = (text: string) => text.replace(/[&<>"']/g, character => `&#${character.charCodeAt(0)};`);

export const albumRoutes = (site: FastifyInstance, world: World) => {
  site.get<{ Params: { name: string } }>('/albums/:name', async (request, reply) => {
    const address = `/albums/${request.params.name}`;
    const chat = [...world.chats.values()].find(({ shareableAlbumUrl }) => shareableAlbumUrl === address);
    if (!chat) throw notFound('album');

    const photos = chat.posts.flatMap(({ photoUrl }) =>
      photoUrl ? `<img src="${asText(photoUrl)}" alt="" width="100%">` : [],
    );
    return reply.type('text/html').send(
      render({
        title: asText(chat.topic ?? ''),
        lead: 'The photos that were shared in this chat.',
        sections: [{ heading: 'Photos', paragraphs: photos.length > 0 ? photos : ['None yet.'] }],
      }),
    );
  });
};
