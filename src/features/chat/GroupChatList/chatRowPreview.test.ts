import { EReactionType, EToolType } from '../../../constants';
import type { ChatItem, ResolvedChat } from '../../../store/model';
import { makeFamilyMember, makeGroupChat, makeUser } from '../../../store/testing/factories';
import { ChatType } from '../../../types';
import { getChatRowPreview } from './chatRowPreview';

const ada = makeFamilyMember({ id: 11, name: 'Ada' });
const ben = makeFamilyMember({ id: 12, name: 'Ben' });
const eve = makeFamilyMember({ id: 21, name: 'Eve' });
const own = makeUser({ id: 1, familyName: 'Rivera', familyMembers: [ada, ben] });
const other = makeUser({ id: 2, familyName: 'Okafor', familyMembers: [eve] });
const self = { id: own.id, memberId: ada.id };

const noon = '2026-03-02T12:00:00.000000Z';
const said = (sender?: typeof own, senderFamilyMember?: number) =>
  ({ sender, senderFamilyMember, label: 'Hello', sentAt: noon }) as ChatItem;

const preview = (item?: ChatItem, fields: object = {}) => {
  const chat = { ...makeGroupChat(), creator: other, creatorFamilyMember: eve.id, ...fields };
  const { sender, isOwn, text } = getChatRowPreview(
    chat as unknown as ResolvedChat,
    { isEntireGroupChat: false, isInstigator: chat.creator === own },
    item,
    self,
  );

  return [sender, text, isOwn];
};

it.each([
  ['the adult who holds the phone', said(own, ada.id), 'You:', true],
  ['the other adult of the household', said(own, ben.id), 'Ben:', true],
  ['a member of another family', said(other, eve.id), 'Eve:', false],
  ['a member who has left that family', said(other, 99), 'Okafor:', false],
  ['an unknown household', said(), undefined, false],
])('names %s', (_, item, sender, isOwn) => {
  expect(preview(item)).toEqual([sender, 'Hello', isOwn]);
});

it.each([
  ['another family', other, eve.id, 'Eve'],
  ['the adult who holds the phone', own, ada.id, 'You'],
  ['the other adult of the household', own, ben.id, 'Ben'],
  ['somebody of the household', own, undefined, 'You'],
])('tells that %s created a chat in which nobody has written', (_, creator, creatorFamilyMember, name) => {
  const expected = [undefined, `${name} created this chat`, false];
  expect(preview(undefined, { creator, creatorFamilyMember })).toEqual(expected);
});

it.each([
  ['newer than the last message', '2026-03-02T12:00:01.000000Z', said(own), ['Eve', 'is joining', false]],
  ['older', '2026-03-02T11:59:59.000000Z', said(own), ['You:', 'Hello', true]],
  ['the first thing that happens', noon, undefined, ['Eve', 'is joining', false]],
])('previews the last answer to a get-together when it is %s', (_, ts, item, expected) => {
  const reactions = [
    { type: EReactionType.WAVE, fromUser: own, ts: '2026-03-01T08:00:00.000000Z' },
    { type: EReactionType.FINGERS_CROSSED, fromUser: other, fromFamilyMember: eve.id, ts },
  ];
  const event = { type: ChatType.EVENT, parentToolObject: { toolType: EToolType.EVENT, reactions } };

  expect(preview(item, event)).toEqual(expected);
});
