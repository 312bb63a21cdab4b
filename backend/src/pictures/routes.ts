import type { FastifyInstance, FastifyReply } from 'fastify';

import { notFound } from '../refusal';
import { EUploadToDirectory, FamilyMemberType } from '../records';
import { mediaRoot } from '../world/files';
import type { Household, StoredFile, World } from '../world/world';
import { byteRange } from './byteRange';
import { cutEnding, cutToHexagon, drawnType } from './hexagon';
import { familyPortrait, portrait, type Person } from './people';
import { scenes } from './scenes';

const drawnName = /^(\w+)\/drawn-(\w+)(?:-(\d))?\.svg$/;

const draw = (world: World, path: string): string | undefined => {
  const [, folder, name = '', tone] = drawnName.exec(path) ?? [];
  if (folder === EUploadToDirectory.POSTS) return Object.hasOwn(scenes, name) ? scenes[name] : undefined;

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

const isPicture = (type: string) => /^image\/(png|jpeg|gif|webp|heic|heif)$/.test(type);

/** What a browser may show by itself; anything else could run as a page of the app's own. */
const isShown = (type: string) =>
  isPicture(type) || /^(video\/[\w-]+|audio\/[\w-]+|application\/pdf)$/.test(type);

/** A form, also one in a frame, could ask for the sign-in code within the app, where no address is seen. */
const pagePolicy = "form-action 'none'; frame-src 'none'";

/** iOS plays a video only from a server that hands it out in parts. */
const send = (reply: FastifyReply, { type, bytes }: StoredFile, rangeHeader: string | undefined) => {
  const range = byteRange(rangeHeader, bytes.length);
  if (range === 'unsatisfiable')
    return reply.code(416).header('content-range', `bytes */${bytes.length}`).send();

  reply
    .headers({
      'accept-ranges': 'bytes',
      'cache-control': 'max-age=3600',
      'content-security-policy': pagePolicy,
      'x-content-type-options': 'nosniff',
    })
    .type(type);
  if (!range) return reply.send(bytes);
  return reply
    .code(206)
    .header('content-range', `bytes ${range.start}-${range.end}/${bytes.length}`)
    .send(bytes.subarray(range.start, range.end + 1));
};

export const pictureRoutes = (site: FastifyInstance, world: World) => {
  const find = (path: string): StoredFile | undefined => {
    const drawing = draw(world, path);
    return drawing ? { type: drawnType, bytes: Buffer.from(drawing), isOwn: true } : world.files.get(path);
  };

  site.get<{ Params: { '*': string } }>(`${mediaRoot}/*`, async (request, reply) => {
    const path = request.params['*'];
    const file = find(path);
    if (file) {
      if (!file.isOwn && !isShown(file.type)) reply.header('content-disposition', 'attachment');
      return send(reply, file, request.headers.range);
    }
    const original = find(path.replace(cutEnding, ''));
    // The type is written into the cut picture, and an uploader chooses it freely.
    if (!original || !(original.isOwn || isPicture(original.type))) throw notFound('file');
    return reply
      .header('cache-control', 'max-age=3600')
      .type(drawnType)
      .send(cutToHexagon(original.type, original.bytes));
  });
};
