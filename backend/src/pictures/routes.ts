import type { FastifyInstance } from 'fastify';

import { notFound } from '../refusal';
import { EUploadToDirectory, FamilyMemberType } from '../records';
import { mediaRoot } from '../world/files';
import type { Household, StoredFile, World } from '../world/world';
import { cutToHexagon } from './hexagon';
import { familyPortrait, portrait, type Person } from './people';
import { scenes } from './scenes';

const drawnType = 'image/svg+xml';
const small = '_small';

const drawnName = /^(\w+)\/drawn-(\w+)(?:-(\d))?\.svg$/;

const draw = (world: World, path: string): string | undefined => {
  const [, folder, name = '', tone] = drawnName.exec(path) ?? [];
  if (folder === EUploadToDirectory.POSTS) return scenes[name];

  const id = Number(name);
  const peopleOf = ({ members }: Household): Person[] =>
    members.map(member => ({ id: member.id, isChild: member.type === FamilyMemberType.CHILD }));
  if (folder === EUploadToDirectory.CORVANE_USER) {
    const household = world.households.get(id);
    return household && familyPortrait(Number(tone), peopleOf(household));
  }
  const person = [...world.households.values()].flatMap(peopleOf).find(candidate => candidate.id === id);
  return person && portrait(Number(tone), person);
};

/** What a browser may show by itself; anything else could run as a page of the app's own. */
const isShown = (type: string) =>
  /^(image\/(png|jpeg|gif|webp|heic|heif)|video\/[\w-]+|audio\/[\w-]+|application\/pdf)$/.test(type);

export const pictureRoutes = (site: FastifyInstance, world: World) => {
  const find = (path: string): (StoredFile & { isOwn?: boolean }) | undefined => {
    const drawing = draw(world, path);
    return drawing ? { type: drawnType, bytes: Buffer.from(drawing), isOwn: true } : world.files.get(path);
  };

  site.get<{ Params: { '*': string } }>(`${mediaRoot}/*`, async (request, reply) => {
    const path = request.params['*'];
    const file = find(path);
    if (file) {
      if (!file.isOwn && !isShown(file.type)) reply.header('content-disposition', 'attachment');
      return reply
        .headers({ 'cache-control': 'max-age=3600', 'x-content-type-options': 'nosniff' })
        .type(file.type)
        .send(file.bytes);
    }
    const original = path.endsWith(small) ? find(path.slice(0, -small.length)) : undefined;
    if (!original) throw notFound('file');
    return reply
      .header('cache-control', 'max-age=3600')
      .type(drawnType)
      .send(cutToHexagon(original.type, original.bytes));
  });
};
