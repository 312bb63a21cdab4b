import { randomBytes } from 'node:crypto';

import { settings } from '../../../src/config/settings';
import { forbidden, invalid } from '../refusal';
import { EUploadToDirectory } from '../records';
import { sizeOf } from '../pictures/sizeOf';
import { isIn } from './chats';
import { belongsTo, communityOf } from './directories';
import { isAdministrator } from './staff';
import type { Household, World } from './world';

export const mediaRoot = `/media/${settings.mediaBucket}`;
export const mediaAddress = (path: string) => `${mediaRoot}/${path}`;

const mayWriteInto = (
  world: World,
  household: Household,
  folder: EUploadToDirectory,
  part: string | undefined,
): boolean => {
  switch (folder) {
    case EUploadToDirectory.POSTS:
      if (part === 'admin') return isAdministrator(household.id);
      return [...world.chats.values()].some(chat => chat.s3FilesSubpath === part && isIn(chat, household.id));
    case EUploadToDirectory.DIRECTORY:
      return belongsTo(world, household).has(Number(part));
    case EUploadToDirectory.DIRECTORY_PROFILE:
      return [...belongsTo(world, household)].some(id => communityOf(world, id).profile?.id === Number(part));
    default:
      return part === undefined;
  }
};

/** Keeps the file under a name of its own, which nobody can guess, and returns that name. */
export const storeFile = (
  world: World,
  household: Household,
  destination: string,
  { name, type, bytes }: { name: string; type: string; bytes: Buffer },
): string => {
  const [start, part, ...rest] = destination.split('/');
  const folder = Object.values(EUploadToDirectory).find(known => known === start);
  if (!folder || rest.length > 0) throw invalid('Unknown folder.');
  if (!mayWriteInto(world, household, folder, part)) throw forbidden('This folder belongs to others.');
  if (bytes.length === 0) throw invalid('The file is empty.');

  const cleanName = name.replace(/^.*[/\\]/, '').replace(/[^\w.-]+/g, '-');
  const storedName = `${randomBytes(8).toString('hex')}-${cleanName.slice(-80)}`;
  world.files.set([folder, part, storedName].filter(Boolean).join('/'), { type, bytes, ...sizeOf(bytes) });
  return storedName;
};

/** The address of a picture that was uploaded before the record that names it. */
export const uploadedPicture = (world: World, folder: EUploadToDirectory, storedName: string): string => {
  const path = `${folder}/${storedName}`;
  if (!world.files.has(path)) throw invalid('The picture was not uploaded.');
  return mediaAddress(path);
};
