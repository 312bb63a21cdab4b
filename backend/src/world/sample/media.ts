/*
 * Posts documents, photos and videos in one chat and a single staff photo in another. A file is
 * stored in the folder of its chat first, and the post then carries the address and the measured
 * size that storing gave back.
 */
import { EPostType, EUploadToDirectory } from '../../records';
import { mediaAddress } from '../files';
import { staff } from '../staff';
import type { Chat, World } from '../world';
import { chatNamed, reactTo, say } from './chats';
import { communityChat } from './communities';
import { familyNamed } from './families';
import { addSampleFile } from './sampleFile';
import { minutesAgo } from './times';

const folderOf = (chat: Chat) => `${EUploadToDirectory.POSTS}/${chat.s3FilesSubpath}`;

/**
 * Stores the file as a side effect and returns the fields of a post, ready to be passed to `say`
 * or spread into a larger one.
 */
const photo = (world: World, chat: Chat, name: string) => {
  const { url, width, height } = addSampleFile(world, folderOf(chat), name);
  return { type: EPostType.PHOTO, photoUrl: url, photoWidth: width, photoHeight: height };
};

/** Single photos lie minutes apart: those that a family posts within half a minute make a run. */
const addGardenMedia = (world: World) => {
  const chat = chatNamed(world, 'Garden crew');
  const post = (family: string, minutes: number, content: Parameters<typeof say>[4]) =>
    say(world, chat, familyNamed(world, family).id, minutesAgo(world, minutes), content);
  // `name` is the file on disk, `originalFilename` the name that the post carries.
  const file = (name: string, originalFilename: string) => ({
    type: EPostType.DOCUMENT,
    fileUrl: addSampleFile(world, folderOf(chat), name).url,
    originalFilename,
  });

  post('Osei', 260, file('planting-plan.pdf', 'Planting plan.pdf'));
  post('Okonkwo', 250, file('watering-rota.xlsx', 'Watering rota.xlsx'));
  // No file is stored under this address, so the picture cannot load; its size is written by hand
  // because there is nothing to measure.
  post('Nguyen-Walsh', 240, {
    type: EPostType.PHOTO,
    photoUrl: mediaAddress(`${folderOf(chat)}/gone.jpg`),
    photoWidth: 800,
    photoHeight: 600,
  });
  post('Osei', 230, photo(world, chat, 'sunflower.jpg'));

  const video = addSampleFile(world, folderOf(chat), 'beans.mp4');
  post('Okonkwo', 220, {
    type: EPostType.VIDEO,
    fileUrl: video.url,
    videoWidth: video.width,
    videoHeight: video.height,
  });

  // A sixtieth of a minute is one second, so the photos lie one second apart: week 1 is posted 1
  // second after the mark of 210 minutes ago and week 7 is 7 seconds after it. The whole series
  // spans 6 seconds and stays within one run.
  for (const week of [1, 2, 3, 4, 5, 6, 7]) {
    post('Marchetti', 210 - week / 60, photo(world, chat, `beans-${week}.jpg`));
  }
  reactTo(world, chat, 1, '😮', ['Okonkwo']);
  reactTo(world, chat, 4, '❤️', ['Osei', 'Nguyen-Walsh']);
};

export const addMedia = (world: World) => {
  addGardenMedia(world);

  const sunflowers = communityChat(world, 'Sunflowers');
  // Sent by the staff persona, not by a family, so it names no family member and is marked as
  // coming from an admin.
  say(world, sunflowers, staff.persona, minutesAgo(world, 190), {
    ...photo(world, sunflowers, 'rainbow.jpg'),
    fromFamilyMember: undefined,
    byAdmin: true,
  });
};
