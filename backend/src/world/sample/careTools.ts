import { CareSwapSlotType, EWhenType } from '../../records';
import { acceptCareTool, addCareTool, careKinds, type CareKind, type Terms } from '../care';
import type { Chat, World } from '../world';
import { chatNamed } from './chats';
import { communityChat } from './communities';
import { actorOf, familyNamed } from './families';
import { dateIn, daysAgo } from './times';

const { AFTERNOON, DINNER, LUNCH, MORNING } = EWhenType;
const { OFFER, REQUEST } = CareSwapSlotType;

export const addCareTools = (world: World) => {
  const garden = chatNamed(world, 'Garden crew');
  const actor = (family: string) => actorOf(familyNamed(world, family));
  const slot = (days: number, slotInDay: EWhenType, optionType?: CareSwapSlotType) => ({
    slotDate: dateIn(world, days),
    slotInDay,
    optionType,
  });
  const add = (family: string, kind: CareKind, chat: Chat, terms: Terms, age = 0) => {
    const { tool } = addCareTool(world, actor(family), kind, chat, terms);
    if (age > 0) {
      tool.createdTs = daysAgo(world, age);
      Object.assign(chat.posts.at(-1)!, { createdTs: tool.createdTs, updatedTs: tool.createdTs });
    }
    return tool;
  };

  add(
    'Okonkwo',
    careKinds.ask,
    garden,
    { details: 'A trip to the dentist', slotOptions: [slot(-4, MORNING)] },
    6,
  );

  const gift = add(
    'Nguyen-Walsh',
    careKinds.swap,
    garden,
    {
      details: 'Only Maeve, the others are at camp',
      slotOptions: [slot(9, LUNCH, REQUEST), slot(10, LUNCH, OFFER)],
    },
    1,
  );
  acceptCareTool(world, actor('Okonkwo'), careKinds.swap, gift.id, [
    { slotDate: dateIn(world, 9), slotStartTime: '11:30:00', slotEndTime: '14:00:00' },
  ]);

  add(
    'Castillo',
    careKinds.offer,
    communityChat(world, 'Sunflowers'),
    { details: 'We are baking, and have aprons for two', slotOptions: [slot(4, MORNING), slot(11, MORNING)] },
    2,
  );

  add('Osei', careKinds.ask, garden, {
    details: 'Nia naps until three',
    slotOptions: [slot(-1, AFTERNOON), slot(3, AFTERNOON), slot(5, MORNING)],
  });
  add('Okonkwo', careKinds.offer, garden, {
    details: 'Two more fit at our table',
    slotOptions: [slot(6, DINNER)],
  });
  add('Marchetti', careKinds.swap, garden, {
    details: 'We live next to the park',
    slotOptions: [
      slot(7, MORNING, REQUEST),
      slot(9, AFTERNOON, REQUEST),
      slot(8, MORNING, OFFER),
      slot(12, DINNER, OFFER),
    ],
  });
};
