import { EPostType } from '../../records';
import { addChat, membershipIn, ownChats, writePost } from '../chats';
import type { World } from '../world';
import { addFamily, familyNamed } from './families';
import { addFyi } from './fyis';
import { classTalk } from './talk';
import { dateIn, daysAgo, minutesAgo } from './times';

const size = { families: 300, chats: 200, postsInChat: 20, familiesInChat: 10, fyis: 1000 };

const classes = ['Sunflowers', 'Ladybugs', 'Room 4', 'Room 5', 'Room 9'];
const nameStarts = 'Ash Birch Clay Dun Elm Fair Gold Hart Kings Lang Marsh North Oak Pem Red'.split(' ');
const nameEnds =
  'berg bourne bridge by cott croft dale field ford gate ham hurst land ley low more stead ton wick wood'.split(
    ' ',
  );
const firstNames = 'Ada Ben Cleo Dev Emi Finn Gia Hugo Ines Jon Kira Leo Mira'.split(' ');

const nth = <Entry>(entries: Entry[], index: number) => entries[index % entries.length]!;

const addFamilies = (world: World) => {
  let lastPhone = 12003001999;

  return Array.from({ length: size.families }, (_, index) => {
    const name = nth(nameStarts, Math.floor(index / nameEnds.length)) + nth(nameEnds, index);
    const adults = [nth(firstNames, index), nth(firstNames, index + 4)];
    const children = [{ name: nth(firstNames, index + 8), born: '2019-05', in: [nth(classes, index)] }];
    addFamily(world, { name, adults, children, tone: index % 6 }, () => `+${(lastPhone += 1)}`);

    return familyNamed(world, name);
  });
};

/**
 * Makes Maplewood a school of more than 300 families, in which the Marchettis,
 * (200) 300-0001, have 200 chats and 1,000 FYIs. The new adults have the numbers from (200) 300-2000.
 */
export const enlarge = (world: World) => {
  const families = addFamilies(world);
  const reader = familyNamed(world, 'Marchetti');

  for (let index = ownChats(world, reader).memberships.length; index < size.chats; index += 1) {
    const others = Array.from({ length: size.familiesInChat - 1 }, (_, n) => nth(families, index * 7 + n));
    const chat = addChat(
      world,
      { topic: `Group ${index + 1}`, creator: others[0]?.id, createdTs: daysAgo(world, 60) },
      [reader, ...others].map(({ id }) => id),
    );
    for (let place = 0; place < size.postsInChat; place += 1) {
      const author = nth(others, place);
      writePost(world, chat, {
        type: EPostType.MESSAGE,
        fromUser: author.id,
        fromFamilyMember: author.members[0]?.id,
        text: nth(classTalk, index + place),
        createdTs: minutesAgo(world, 600 + index * 200 - place * 5),
      });
    }
    membershipIn(chat, reader).lastReadTs = world.clock.stamp();
  }

  for (let index = 0; index < size.fyis; index += 1) {
    // Each by a family of that class; one in five is past.
    addFyi(world, 'Sunflowers', nth(families, index * classes.length).familyName, {
      title: `Notice ${index + 1}`,
      descriptionV2: nth(classTalk, index),
      startDate: dateIn(world, Math.floor(index / 4) - 50),
    });
  }

  return world;
};
