import { CareSwapSlotType, ChatType, EPostType, EWhenType } from '../../records';
import { addChat } from '../chats';
import type { World } from '../world';
import { familyNamed } from './families';
import { dateIn } from './times';
import { announce, parent } from './toolPosts';

export const addCareTools = (world: World) => {
  const chat = [...world.chats.values()].find(({ topic }) => topic === 'Garden crew')!;
  const add = (family: string, type: ChatType, post: EPostType, details: string, days: number) => {
    const household = familyNamed(world, family);
    const id = world.nextId();
    const toolChat = addChat(
      world,
      { type, parentTool: id, topic: '', creator: household.id },
      chat.memberships.map(({ user }) => user),
    );
    announce(world, chat, household, post, id, details, dateIn(world, days));
    return {
      id,
      creator: household.id,
      creatorFamilyMember: parent(household),
      details,
      parentGroupChat: chat.id,
      toolChat: toolChat.id,
      createdTs: world.clock.stamp(),
      _nsVersion: world.versions.next(),
    };
  };
  const slot = (days: number, slotInDay: EWhenType) => ({
    id: world.nextId(),
    slotDate: dateIn(world, days),
    slotInDay,
  });

  const ask = add('Osei', ChatType.CARE_ASK, EPostType.CARE_ASK, 'Nia naps until three', 3);
  world.careAsks.set(ask.id, { ...ask, slotOptions: [slot(3, EWhenType.AFTERNOON)] });

  const offer = add('Okonkwo', ChatType.CARE_OFFER, EPostType.CARE_OFFER, 'Two more fit at our table', 6);
  world.careOffers.set(offer.id, { ...offer, slotOptions: [slot(6, EWhenType.DINNER)] });

  const swap = add('Marchetti', ChatType.CARE_SWAP, EPostType.CARE_SWAP, 'We live next to the park', 8);
  world.careSwaps.set(swap.id, {
    ...swap,
    slotOptions: [
      { ...slot(7, EWhenType.MORNING), optionType: CareSwapSlotType.REQUEST },
      { ...slot(8, EWhenType.MORNING), optionType: CareSwapSlotType.OFFER },
    ],
  });
};
